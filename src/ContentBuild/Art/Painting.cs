namespace Sixfold.ContentBuild.Art;

/// <summary>
/// Pictures drawn by code. They are drawn again when the painter's folders or their own file change, not for the sake of each other.
/// What else they use in src/ContentBuild, they name.
/// </summary>
public abstract class Painting(params string[] others) : Kind
{
    public sealed override string[] Code =>
    [
        $"Art/Kinds/{GetType().Name}.cs", "Art/Kinds/Backdrop.cs", "Art/ArtBook.cs", "Art/Workshop.cs", "Art/Menus/Craft.cs", "Build/SoftPicture.cs",
        "Art/Paper", "Art/Theatre", "Art/Figures", "Art/Cards", "Art/Small", "Art/Board", .. others,
    ];
}
