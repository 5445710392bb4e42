using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>The atlas "ui": a panel for each line of the style file, the icons, words and digits, and lights and scraps of paper to tint.</summary>
public sealed class UiAtlas() : Painting("../Engine/Layout/StyleFile.cs")
{
    private const string Styles = "ui/styles.ui", IconFile = "art/icons.art", WordFile = "art/words.art", MarkFile = "art/marks.art";
    private const int IconTexels = 96, MarkTexels = 192, WordTexels = 68;
    /// <summary>Signs that fly out of cards.</summary>
    private static readonly string[] Marks = ["critical", "draw", "stand", "heal", "sentinel"];

    public override IEnumerable<Unit> Units(string content) => [new("ui atlas")];

    public override void Build(string content, Unit unit, Pack pack) => pack.Atlas("boot", "ui", [.. Sprites(content)]);

    public static IEnumerable<Drawing> Sprites(string content)
    {
        using var letters = new Letters(content);
        return
        [
            .. StyleFile.Read(File.ReadAllText(Reads.PathOf(content, Styles))).Where(s => s.Kind == "panel").Select(Panels.Draw),
            .. ArtFile.Read(content, IconFile).Select(i => Icons.Draw(i.Name, i, IconTexels)),
            .. ArtFile.Read(content, WordFile).Select(w => letters.Plate(w.Name, w.Rest, WordTexels, SKColors.White, new(255, 216, 130))),
            .. ArtFile.Read(content, MarkFile).Where(m => Marks.Contains(m.Name)).Select(m => Icons.Draw("mark_" + m.Name, m, MarkTexels)),
            .. Lights.All(),
            .. Scraps.All(),
        ];
    }
}
