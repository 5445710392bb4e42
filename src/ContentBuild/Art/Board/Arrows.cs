using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Arrows over the board, in white: the game tints them. They point up and are stretched lengthwise, so their heads are drawn flat.</summary>
public static class Arrows
{
    private const int Width = 96, Length = 384;

    /// <summary>A band of light that grows towards its head.</summary>
    public static Drawing Band(string name) => Easel.Draw(name, Width, Length, c =>
    {
        Soft(c, 10, .45f);
        Soft(c, 1, 1);
    });

    /// <summary>The sling at a pulled unit: a fan of three directions.</summary>
    public static Drawing Sling(string name, int reach) => Easel.Draw(name, 2 * reach, 2 * reach, c =>
    {
        c.Translate(reach, reach);
        for (var i = 0; i < 3; i++)
        {
            using var builder = new SKPathBuilder();
            var ring = new SKRect(-reach + 6, -reach + 6, reach - 6, reach - 6);
            builder.MoveTo(0, 0);
            builder.ArcTo(ring, -178 + i * 60, 56, false);
            builder.Close();
            using var sector = builder.Detach();
            // Light on the ground, not a shape of its own: it has an edge only where it ends.
            var dark = SKColors.White.Alpha(0);
            using var light = SKShader.CreateRadialGradient(default, reach, [dark, dark, SKColors.White.Alpha(.3f)], [0, .45f, 1], SKShaderTileMode.Clamp);
            using var paint = new Brush { Shader = light };
            using var rim = new Pen(4, SKColors.White) { StrokeCap = SKStrokeCap.Round };
            c.DrawPath(sector, paint);
            c.DrawArc(ring, -176 + i * 60, 52, false, rim);
        }
    });

    private static void Soft(SKCanvas c, float blurred, float alpha)
    {
        const float middle = Width / 2f, head = 70;
        using var shape = Craft.Flat(
            new(middle, 12), new(Width - 12, head), new(middle + 17, head - 8), new(middle + 6, Length - 14),
            new(middle - 6, Length - 14), new(middle - 17, head - 8), new(12, head));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blurred);
        using var fade = Tint.Down(0, Length, SKColors.White.Alpha(alpha), SKColors.White.Alpha(alpha * .12f));
        using var paint = new Brush { Shader = fade, MaskFilter = blur };
        c.DrawPath(shape, paint);
    }
}
