using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>The small things that lie on the stage of stories, each in "thing/NAME": one of content/art/things.art, or a figure of any Fold.</summary>
public sealed class StoryThings : Painting
{
    private const int Texels = 208;
    private const float Edge = 3.6f;

    /// <summary>Only things that some story shows.</summary>
    public override IEnumerable<Unit> Units(string content) =>
        Find(content, "story", "*.story").SelectMany(file => File.ReadLines(Path.Combine(content, file)))
            .Where(line => line.StartsWith("@thing ", StringComparison.Ordinal))
            .Select(line => line.Split(' ')[1]).Where(name => name != "off").Distinct().Select(name => new Unit("thing " + name));

    public override void Build(string content, Unit unit, Pack pack)
    {
        var name = unit.Name.Split(' ')[1];
        using var sheet = Paint(new ArtBook(content), name);
        pack.SoftTexture("thing/" + name, sheet.Finish(name) with { Density = 1 });
    }

    /// <summary>A thing is cut out of paper like the people beside it, and stands on the lower edge.</summary>
    public static Easel Paint(ArtBook book, string name)
    {
        using var inner = new Easel(Texels, Texels);
        var thing = book.Of("thing").GetValueOrDefault(name);
        var shines = thing != null && new Traits(thing).Has("shines");
        if (thing != null)
        {
            var margin = shines ? Texels * .1f : Edge * 2;
            inner.Canvas.Translate(margin, margin);
            inner.Canvas.Scale((Texels - 2 * margin) / Icons.Grid);
            foreach (var f in Facet.ReadAll(thing)) Paper.Facet(inner.Canvas, f.Path, Icons.Colour(thing, f).Tone(f.Tone), f.Stroke, .08f);
        }
        else
        {
            var figure = book.Figures[name];
            var box = figure.Box;
            var scale = (Texels - 4 * Edge) / MathF.Max(box.Width, box.Height);
            inner.Canvas.Translate(Texels / 2f, Texels - 2 * Edge - box.Bottom * scale);
            inner.Canvas.Scale(scale);
            figure.Paint(inner.Canvas, figure.Home, true);
        }

        using var picture = inner.Picture();
        var sheet = new Easel(Texels, Texels);
        if (shines) Lights.Glow(sheet.Canvas, Texels / 2f, Texels / 2f, Texels / 2f, new SKColor(255, 226, 140));
        using var cream = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new(255, 244, 224), SKBlendMode.SrcIn) };
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            sheet.Canvas.DrawImage(picture, cos * Edge, sin * Edge, SKSamplingOptions.Default, cream);
        }

        sheet.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
        return sheet;
    }
}
