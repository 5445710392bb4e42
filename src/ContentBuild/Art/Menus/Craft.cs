using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What the painters of the menus share: the palette of the style file, sheets twice as fine as the screen, cut shapes and their shadows.</summary>
public static class Craft
{
    public static readonly SKColor Gold = new(247, 185, 72), Light = new(255, 233, 176), Plum = new(61, 28, 82), Dusk = new(93, 45, 107),
        Night = new(36, 16, 54);

    /// <summary>Measured in pixels of the screen.</summary>
    public static Drawing Sheet(string name, int width, int height, Action<SKCanvas> paint) => Easel.Draw(name, width, height, 2, paint);

    public static SKPath Make(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }

    public static SKPath Flat(params ReadOnlySpan<SKPoint> corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners.ToArray(), true);
        return builder.Detach();
    }

    public static void Shadow(SKCanvas c, SKPath shape, float down, float soft, float alpha, float aside = 0)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft);
        using var paint = new Brush(Tint.Dark.Alpha(alpha)) { MaskFilter = blur };
        c.Save();
        c.Translate(aside, down);
        c.DrawPath(shape, paint);
        c.Restore();
    }

    /// <summary>A board or a wall that casts a shadow.</summary>
    public static void Box(SKCanvas c, float left, float top, float right, float bottom, SKColor colour, float depth)
    {
        using var path = Make(b => b.AddRect(new(left, top, right, bottom)));
        Paper.Sheet(c, path, colour, depth);
    }

    /// <summary>The golden edge of a stage's front, from side to side of the screen.</summary>
    public static void GoldenEdge(SKCanvas c, float top, float height)
    {
        using var gold = new SKPaint { Shader = Tint.Right(0, 640, Gold.Tone(-.3f), Light, Gold.Tone(-.3f)) };
        c.DrawRect(0, top, 640, height, gold);
    }

    /// <summary>A town whose sun is exactly here: a trial drawing shows first where it would be.</summary>
    public static void Town(SKCanvas c, Scene scene, string seed, float x, float y, float scale)
    {
        SKPoint sun;
        using (var trial = new Easel(8, 8))
        {
            var first = scene.Open(trial.Canvas, 504, 560, seed);
            scene.Back(first);
            sun = first.Light;
        }

        c.Save();
        c.Translate(x - sun.X * scale, y - sun.Y * scale);
        c.Scale(scale);
        scene.Back(scene.Open(c, 504, 560, seed));
        c.Restore();
    }
}
