using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>White shapes that the game tints: glow, spark, rays, disc, ring.</summary>
public static class Lights
{
    public static IEnumerable<Drawing> All() =>
    [
        Easel.Draw("glow", 256, 256, c => Glow(c, 128, 128, 126, SKColors.White)),
        Easel.Draw("spark", 128, 128, c => Spark(c, 64, 64, 60)),
        Easel.Draw("rays", 512, 512, 2, Rays),
        Easel.Draw("disc", 128, 128, c => { using var p = new Brush(SKColors.White); c.DrawCircle(64, 64, 62, p); }),
        Easel.Draw("ring", 256, 256, Ring),
        Easel.Draw("rule", 1000, 20, Rule),
        Easel.Draw("white", 8, 8, c => c.Clear(SKColors.White)),
    ];

    /// <summary>Light that fades without an edge.</summary>
    public static void Glow(SKCanvas c, float x, float y, float radius, SKColor colour, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        var steps = Enumerable.Range(0, 9).Select(i => i / 8f).ToArray();
        using var shader = SKShader.CreateRadialGradient(
            new(x, y), radius, [.. steps.Select(t => colour.Alpha(colour.Alpha / 255f * MathF.Pow(1 - t, 2.2f)))], steps, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = mode };
        c.DrawCircle(x, y, radius, paint);
    }

    /// <summary>Thins out what a layer holds so far: as much of it stays as these colours cover.</summary>
    public static void Fade(SKCanvas c, SKShader cover)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = cover };
        c.DrawPaint(paint);
    }

    /// <summary>A star of four thin rays.</summary>
    public static void Spark(SKCanvas c, float x, float y, float radius)
    {
        Glow(c, x, y, radius * .6f, SKColors.White.Alpha(.8f));
        using var builder = new SKPathBuilder();
        builder.MoveTo(x, y - radius);
        foreach (var (ex, ey) in new[] { (1, 0), (0, 1), (-1, 0), (0, -1) })
            builder.QuadTo(x, y, x + ex * radius, y + ey * radius);
        using var path = builder.Detach();
        using var paint = new Brush(SKColors.White);
        c.DrawPath(path, paint);
    }

    private static void Rays(SKCanvas c)
    {
        c.SaveLayer();
        using var paint = new Brush(SKColors.White);
        for (var i = 0; i < 12; i++)
        {
            var (a, b) = (i * MathF.Tau / 12, (i + .45f) * MathF.Tau / 12);
            Paper.Ray(c, SKColors.White, 256, 256, 256, a, b);
        }

        Fade(c, Tint.Around(256, 256, 250, SKColors.White.Alpha(.9f), SKColors.White.Alpha(.35f), SKColors.White.Alpha(0)));
        c.Restore();
    }

    private static void Ring(SKCanvas c)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
        using var soft = new Pen(14, SKColors.White.Alpha(.6f)) { MaskFilter = blur };
        c.DrawCircle(128, 128, 100, soft);
        using var line = new Pen(5, SKColors.White);
        c.DrawCircle(128, 128, 100, line);
    }

    /// <summary>The line below a title, with a folded diamond.</summary>
    private static void Rule(SKCanvas c)
    {
        var gold = new SKColor(247, 185, 72);
        SKColor[] ends = [gold.Alpha(0), gold, gold, gold.Alpha(0)];
        using (var shine = SKShader.CreateLinearGradient(new(0, 0), new(1000, 0), ends, [0, .3f, .7f, 1], SKShaderTileMode.Clamp))
        using (var line = new SKPaint { Shader = shine }) c.DrawRect(0, 8, 1000, 4, line);
        Paper.Polygon(c, gold.Tone(.45f), 478, 10, 500, 0, 500, 10);
        Paper.Polygon(c, gold.Tone(.15f), 522, 10, 500, 0, 500, 10);
        Paper.Polygon(c, gold.Tone(-.05f), 478, 10, 500, 20, 500, 10);
        Paper.Polygon(c, gold.Tone(-.35f), 522, 10, 500, 20, 500, 10);
    }
}
