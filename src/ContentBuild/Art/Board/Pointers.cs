using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What guides a new player: a paper hand, the way it goes, and the holes through which the board is seen.</summary>
public static class Pointers
{
    private const int Hole = 256, Density = 2;

    private static readonly (SKColor Colour, float[] Corners)[] Facets =
    [
        (new(247, 185, 72), [-8, 84, 25, 84, 27, 100, -10, 100]),
        (new(255, 244, 222), [-8, 40, 10, 40, 32, 48, 31, 70, 25, 86, -8, 86, -15, 68]),
        (new(226, 200, 182), [10, 60, 32, 52, 31, 70, 25, 86, 6, 86]),
        (new(244, 226, 204), [-8, 52, -21, 40, -27, 49, -17, 66, -9, 76]),
        (new(240, 219, 198), [9, 27, 21, 31, 21, 53, 9, 50]),
        (new(224, 198, 180), [21, 33, 32, 39, 32, 56, 21, 53]),
        (new(255, 250, 236), [0, 0, -8, 7, -8, 46, 1, 46]),
        (new(236, 212, 192), [0, 0, 9, 7, 9, 48, 1, 46]),
    ];

    public static IEnumerable<Drawing> Pictures()
    {
        yield return Hand("guide_hand");
        yield return Way("guide_way") with { Border = new(12, 0, 40, 0) };
        yield return Opening("guide_round", (box, grow) => Path(p => p.AddOval(SKRect.Inflate(box, grow, grow))));
        yield return Opening("guide_square", (box, grow) => Path(p => p.AddRoundRect(SKRect.Inflate(box, grow, grow), 26 + grow, 26 + grow)));
    }

    /// <summary>A hand whose tip lies 24 pixels from the left and 12 from the top.</summary>
    private static Drawing Hand(string name) => Easel.Draw(name, 112 * Density, 124 * Density, c =>
    {
        c.Scale(Density);
        c.Translate(24, 12);
        c.RotateDegrees(-24);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5))
        using (var shadow = Outline(16, Tint.Dark.Alpha(.55f), blur)) Draw(c, shadow);
        using (var edge = Outline(7, Tint.Dark, null)) Draw(c, edge);
        foreach (var (colour, corners) in Facets) Paper.Polygon(c, colour, corners);
    });

    /// <summary>An arrow to the right; its head keeps its shape.</summary>
    private static Drawing Way(string name) => Easel.Draw(name, 96 * Density, 52 * Density, c =>
    {
        c.Scale(Density);
        float[] arrow = [8, 21, 60, 17, 58, 6, 90, 26, 58, 46, 60, 35, 8, 31];
        using (var edge = Outline(7, Tint.Dark.Alpha(.8f), null))
        using (var path = Polygon(arrow)) c.DrawPath(path, edge);
        using (var path = Polygon(arrow))
        using (var fill = new Brush { Shader = Tint.Down(6, 46, new(255, 238, 170), new(247, 160, 52)) }) c.DrawPath(path, fill);
    });

    /// <summary>Green lets the board through, red is the light round it.</summary>
    private static Drawing Opening(string name, Func<SKRect, float, SKPath> shape) => Easel.Draw(name, Hole, Hole, c =>
    {
        c.Clear(SKColors.Black);
        var box = new SKRect(22, 22, Hole - 22, Hole - 22);
        using (var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2))
        using (var hole = new Brush(new(0, 255, 0)) { MaskFilter = soft })
        using (var path = shape(box, 0)) c.DrawPath(path, hole);
        foreach (var (width, blurred, light) in new[] { (14f, 6f, (byte)120), (4f, .8f, (byte)255) })
        {
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blurred);
            using var rim = new Pen(width, new(light, 0, 0)) { BlendMode = SKBlendMode.Plus, MaskFilter = soft };
            using var path = shape(box, 2);
            c.DrawPath(path, rim);
        }
    });

    private static void Draw(SKCanvas c, SKPaint paint)
    {
        foreach (var (_, corners) in Facets)
        {
            using var path = Polygon(corners);
            c.DrawPath(path, paint);
        }
    }

    private static SKPaint Outline(float width, SKColor colour, SKMaskFilter? blur) =>
        new Pen(width, colour) { Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round, MaskFilter = blur };

    private static SKPath Polygon(float[] corners) => Path(p => p.AddPoly([.. corners.Chunk(2).Select(xy => new SKPoint(xy[0], xy[1]))], true));

    private static SKPath Path(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }
}
