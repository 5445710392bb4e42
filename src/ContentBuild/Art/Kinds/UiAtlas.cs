using Sixfold.Engine;

namespace Sixfold.ContentBuild.Art;

/// <summary>The atlas "ui": a panel for each line of the style file, the icons, and lights to tint.</summary>
public sealed class UiAtlas : Kind
{
    private const string Styles = "ui/styles.ui", IconFile = "art/icons.art";
    private const int IconTexels = 96;

    public override string[] Code => ["Art", "../Engine/Layout/StyleFile.cs"];

    public override IEnumerable<Unit> Units(string content) => [new("ui atlas", Styles, IconFile)];

    public override void Build(string content, Unit unit, Pack pack) => pack.Atlas("boot", "ui", [.. Sprites(content)]);

    public static IEnumerable<Drawing> Sprites(string content) =>
        StyleFile.Read(File.ReadAllText(Path.Combine(content, Styles))).Where(s => s.Kind == "panel").Select(Panels.Draw)
            .Concat(ArtFile.Read(content, IconFile).Select(i => Icons.Draw(i.Name, i, IconTexels)))
            .Concat(Lights.All());
}
