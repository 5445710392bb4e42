using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What all pictures are made of: sheets and facets of paper, lit from above left.</summary>
public static class Paper
{
    public static void Polygon(SKCanvas c, SKColor colour, params ReadOnlySpan<float> numbers)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(numbers[0], numbers[1]);
        for (var i = 2; i < numbers.Length; i += 2) builder.LineTo(numbers[i], numbers[i + 1]);
        builder.Close();
        using var path = builder.Detach();
        using var paint = new Brush(colour);
        c.DrawPath(path, paint);
    }

    /// <summary>A wedge that leaves a point between two angles.</summary>
    public static void Ray(SKCanvas c, SKColor colour, float x, float y, float reach, float from, float to) => Polygon(
        c, colour, x, y, x + reach * MathF.Cos(from), y + reach * MathF.Sin(from), x + reach * MathF.Cos(to), y + reach * MathF.Sin(to));

    /// <summary>A star with four points.</summary>
    public static void Star(SKCanvas c, SKColor colour, float x, float y, float reach, float waist) => Polygon(
        c, colour, x, y - reach, x + waist, y - waist, x + reach, y, x + waist, y + waist,
        x, y + reach, x - waist, y + waist, x - reach, y, x - waist, y - waist);

    /// <summary>A large cut sheet: its shadow falls softly on what lies behind.</summary>
    public static void Sheet(SKCanvas c, SKPath path, SKColor colour, float depth)
    {
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, depth))
        using (var shadow = new Brush(Tint.Dark.Alpha(.5f)) { MaskFilter = blur })
        {
            c.Save();
            c.Translate(depth * .2f, -depth * .45f);
            c.DrawPath(path, shadow);
            c.Restore();
        }

        var box = path.Bounds;
        using var fill = new Brush { Shader = Tint.Down(box.Top, box.Bottom, colour.Tone(.12f), colour.Tone(-.22f)) };
        c.DrawPath(path, fill);
        // In large pictures the edge stays thin.
        var width = 1.6f / MathF.Sqrt(MathF.Max(1, c.TotalMatrix.MapRadius(1)));
        using var edge = new Pen(width, colour.Tone(.5f).Alpha(.5f));
        c.DrawPath(path, edge);
    }

    /// <summary>
    /// One facet: a slight gradient and a thin light edge. <paramref name="unit"/> is a pixel in the canvas's own measure, 0 leaves the edge out.
    /// </summary>
    public static void Facet(SKCanvas c, SKPath path, SKColor colour, float stroke, float unit)
    {
        var box = path.Bounds;
        using var fill = new Brush { Shader = Tint.Across(box, colour.Tone(.12f), colour.Tone(-.14f)) };
        if (stroke > 0)
        {
            (fill.Style, fill.StrokeWidth, fill.StrokeCap, fill.StrokeJoin) = (SKPaintStyle.Stroke, stroke, SKStrokeCap.Round, SKStrokeJoin.Round);
            c.DrawPath(path, fill);
            return;
        }

        c.DrawPath(path, fill);
        if (unit <= 0) return;
        using var edge = new Pen(1.2f * unit, colour.Tone(.5f).Alpha(.65f)) { StrokeJoin = SKStrokeJoin.Round };
        c.DrawPath(path, edge);
    }
}
