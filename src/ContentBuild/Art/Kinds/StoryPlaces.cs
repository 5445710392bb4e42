using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// The stage on which stories are told. Each scene of content/art is stored as sheets in "place/NAME", "0" the sky, "1" the farthest land;
/// the stage itself is "stage_boards" and "stage_wings".
/// </summary>
public sealed class StoryPlaces() : Painting("Art/Stories", "Art/Menus/StageThings.cs")
{
    private const string Frame = "stage frame";

    /// <summary>Only the scenes that some story shows, so that nobody downloads the others.</summary>
    public override IEnumerable<Unit> Units(string content)
    {
        var shown = Find(content, "story", "*.story").SelectMany(file => File.ReadLines(Path.Combine(content, file)))
            .Where(line => line.StartsWith("@place ", StringComparison.Ordinal))
            .Select(line => line.Split(' ')[1]).ToHashSet();
        return new ArtBook(content).Scenes.Keys.Where(shown.Contains).Select(name => new Unit("place " + name)).Append(new(Frame));
    }

    public override void Build(string content, Unit unit, Pack pack)
    {
        var book = new ArtBook(content);
        if (unit.Name == Frame)
        {
            Put("stage_boards", StageFrame.Boards);
            Put("stage_rim", StageFrame.Rim);
            Put("stage_wings", StageFrame.Wings);
            return;
        }

        var scene = book.Scenes[unit.Name.Split(' ')[1]];
        foreach (var (name, sheet) in new PlaceSheets(scene).Paint())
            using (sheet)
            {
                if (name == "0") pack.Jpeg("place/" + scene.Name, name, sheet.Jpeg(), 1);
                else pack.SoftTexture("place/" + scene.Name, sheet.Finish(name) with { Density = 1 });
            }

        void Put(string name, Action<SKCanvas, Stage> paint)
        {
            const int Width = StageFrame.Width, Height = StageFrame.Height;
            var drawing = Easel.Draw(name, Width, Height, c => paint(c, book.Scenes["rooftops"].Open(c, Width, Height, name)));
            pack.Texture("menus/storystage", drawing with { Density = 1 });
        }
    }
}
