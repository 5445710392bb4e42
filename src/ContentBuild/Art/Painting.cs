namespace Sixfold.ContentBuild.Art;

/// <summary>
/// Pictures drawn by code. They are drawn again when the painter's folders or their own file change, but not when another painting does.
/// Whatever else they use in src/ContentBuild is passed as <c>others</c>.
/// </summary>
public abstract class Painting(params string[] others) : Kind
{
    public sealed override string[] Code =>
    [
        $"Art/Kinds/{GetType().Name}.cs", "Art/Kinds/Backdrop.cs", "Art/ArtBook.cs", "Art/Workshop.cs", "Art/Menus/Craft.cs", "Build/SoftPicture.cs",
        "Art/Paper", "Art/Theatre", "Art/Figures", "Art/Cards", "Art/Small", "Art/Board", .. others,
    ];
}
