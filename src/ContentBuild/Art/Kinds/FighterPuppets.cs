using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>The figures that stand in rooms and stories: template "z2e" in the bundle "char/p2d" + skin, and its atlas. A new fighter is text only.</summary>
public sealed class FighterPuppets() : Painting("Art/Puppets")
{
    /// <summary>One animator serves everybody.</summary>
    private const string Motions = "FigureMotions";

    public override IEnumerable<Unit> Units(string content) => new ArtBook(content).Fighters.Keys.Select(name => new Unit("puppet " + name));

    public override void Build(string content, Unit unit, Pack pack)
    {
        var book = new ArtBook(content);
        var fighter = book.Fighters[unit.Name.Split(' ')[1]];
        var (bundle, atlas) = ($"char/p2d{fighter.Skin:D9}", $"p2d{fighter.Skin:D9}");
        var sheets = PuppetSheets.Of(fighter).ToArray();
        pack.SoftAtlas(bundle, atlas, [.. sheets.SelectMany(s => new[] { s.Picture, s.Edge }), .. PuppetDots.All(fighter)]);

        pack.Uses(bundle, Motions);

        // All edges first, so that only the outline of the whole shows.
        var lines = sheets.Select(s => Line(s, atlas, "_edge")).Concat(sheets.Select(s => Line(s, atlas, ""))).ToList();
        // The raised arm lies over the body once it is up.
        var raised = sheets.Where(s => s.Part.EndsWith("Behind", StringComparison.Ordinal))
            .Select(s => Line(s with { Part = s.Part.Replace("Behind", "") }, atlas, "", "_over"));
        lines.InsertRange(lines.FindIndex(l => l.Contains("@body ")) + 1, raised);
        var colours = $"skin={Text(fighter.Colour('s'))} hair={Text(fighter.Colour('h'))}";
        var dots = string.Join(' ', PuppetDots.Names.Select(n => $"{n}={atlas}@{n}"));
        lines.Insert(lines.FindIndex(l => l.Contains("@front ")), $"    Face node:PuppetFace c 0 0 {colours} {dots}");
        var template = $"""
            z2e template:Puppet2DController+PuppetModel+PuppetMouth+Canvas 640x900 InSpace=on anim={Motions} moods={Moods(book)}
              Drawables node c 0 106
            {string.Join('\n', lines)}

            """;
        pack.Put(bundle, "z2e", "template", Encoding.UTF8.GetBytes(template));
    }

    private static string Line(PuppetSheet s, string atlas, string edge, string copy = "")
    {
        static string Pixels(float units) => (units * PuppetSheets.Unit).ToString("0.##", CultureInfo.InvariantCulture);
        var place = $"{Pixels(s.Box.MidX)} {Pixels(-s.Box.MidY)} {Pixels(s.Box.Width)}x{Pixels(s.Box.Height)}";
        return $"    {s.Name}{edge}{copy} node:PuppetPaper c {place} part={s.Part} sprite={atlas}@{s.Name}{edge} ";
    }

    private static string Text(SKColor c) => $"#{c.Red:x2}{c.Green:x2}{c.Blue:x2}";

    /// <summary>The rows of the art file, without their numbers.</summary>
    private static string Moods(ArtBook book)
    {
        var numbers = book.Expressions.Values.OrderBy(e => e.Number)
            .SelectMany(e => new[] { e.Lift, e.Tilt, e.Open, e.Smile, e.Gape, e.Pupil, e.LookX, e.LookY, e.Blush, e.Sweat });
        return string.Join('|', numbers.Select(n => n.ToString(CultureInfo.InvariantCulture)));
    }
}
