using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Small signs of a few facets each, readable on any ground.</summary>
public static class Icons
{
    public const float Grid = 24;

    public static readonly IReadOnlyDictionary<char, SKColor> Colours = new Dictionary<char, SKColor>
    {
        ['w'] = new(255, 246, 227),
        ['g'] = new(247, 185, 72),
        ['e'] = new(240, 96, 58),
        ['d'] = new(52, 22, 66),
        ['t'] = new(42, 157, 184),
        ['l'] = new(107, 165, 58),
        ['v'] = new(122, 86, 216),
    };

    public static Drawing Draw(string name, Block icon, int texels) => Easel.Draw(name, texels, texels, c =>
    {
        // A little room for outline and shadow.
        c.Translate(texels * .06f, texels * .05f);
        c.Scale(texels * .88f / Grid);
        Paint(c, icon);
    });

    /// <summary>Paints an icon into the square from 0,0 to 24,24 of the canvas.</summary>
    public static void Paint(SKCanvas c, Block icon)
    {
        var facets = Facet.ReadAll(icon);
        using (var blur = SKImageFilter.CreateBlur(.5f, .5f))
        using (var shadow = new SKPaint { ImageFilter = blur, Color = SKColors.White.Alpha(.75f) })
        {
            c.Save();
            c.Translate(0, .7f);
            c.SaveLayer(shadow);
            Outline(c, facets, 1.6f);
            c.Restore();
            c.Restore();
        }

        Outline(c, facets, 1.5f);
        foreach (var f in facets) Paper.Facet(c, f.Path, Colour(icon, f).Tone(f.Tone), f.Stroke, .1f);
    }

    public static SKColor Colour(Block icon, Facet f) =>
        Colours.TryGetValue(f.Colour, out var c) ? c : throw icon.Wrong($"'{f.Colour}' is no colour of an icon");

    private static void Outline(SKCanvas c, Facet[] facets, float width)
    {
        using var paint = new Brush(Tint.Dark) { StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        foreach (var f in facets)
        {
            (paint.Style, paint.StrokeWidth) = f.Stroke > 0 ? (SKPaintStyle.Stroke, f.Stroke + width) : (SKPaintStyle.StrokeAndFill, width);
            c.DrawPath(f.Path, paint);
        }
    }
}
