using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Where coins of the market are spent.</summary>
public static partial class PostArt
{
    /// <summary>Striped cloth over a stall, lamplight below it.</summary>
    private static void Awning(SKCanvas c)
    {
        const int strips = 8;
        const float wide = 640f / strips;
        using (var whole = Make(b => b.AddRect(new(-10, -10, 650, 96)))) Shadow(c, whole, 14, 10, .7f);
        for (var i = 0; i < strips; i++)
        {
            var colour = i % 2 == 0 ? new SKColor(214, 72, 72) : new SKColor(255, 240, 212);
            using var strip = Make(b =>
            {
                b.MoveTo(i * wide, -10);
                b.LineTo(i * wide, 88);
                b.CubicTo(i * wide + 6, 120, (i + 1) * wide - 6, 120, (i + 1) * wide, 88);
                b.LineTo((i + 1) * wide, -10);
                b.Close();
            });
            using var fill = new Brush { Shader = Tint.Down(0, 112, colour.Tone(-.32f), colour.Tone(-.04f), colour.Tone(.06f), colour.Tone(-.2f)) };
            c.DrawPath(strip, fill);
            using var crease = Tint.Right(i * wide, (i + 1) * wide, Tint.Dark.Alpha(.26f), SKColors.White.Alpha(.10f), Tint.Dark.Alpha(.10f));
            using var fold = new SKPaint { Shader = crease };
            c.Save();
            c.ClipPath(strip, antialias: true);
            c.DrawRect(i * wide, -10, wide, 140, fold);
            using (var thread = new SKPaint { Color = Gold.Alpha(.8f) }) c.DrawRect(i * wide, 78, wide, 2, thread);
            c.Restore();
            using var edge = new Pen(2, Gold.Alpha(.75f));
            using var hem = Make(b =>
            {
                b.MoveTo(i * wide, 88);
                b.CubicTo(i * wide + 6, 120, (i + 1) * wide - 6, 120, (i + 1) * wide, 88);
            });
            c.DrawPath(hem, edge);
        }
    }

    private static void Shelf(SKCanvas c)
    {
        using (var plank = Make(b => b.AddRect(new(-10, 4, 650, 26)))) Shadow(c, plank, 10, 8, .8f);
        using (var top = new SKPaint { Shader = Tint.Down(2, 12, new(244, 170, 104), new(206, 116, 84)) }) c.DrawRect(0, 2, 640, 10, top);
        using (var front = new SKPaint { Shader = Tint.Down(12, 28, new(150, 70, 76), new(104, 44, 72)) }) c.DrawRect(0, 12, 640, 16, front);
        using var edge = new SKPaint { Color = Light.Alpha(.8f) };
        c.DrawRect(0, 2, 640, 1.6f, edge);
    }

    /// <summary>A price on a piece of paper with a hole for its string.</summary>
    private static void Tag(SKCanvas c)
    {
        using var outline = Flat(new(18, 4), new(126, 4), new(126, 44), new(18, 44), new(5, 32), new(5, 16));
        using var hole = Make(b => b.AddCircle(17, 24, 4));
        using var tag = outline.Op(hole, SKPathOp.Difference);
        Shadow(c, tag, 3, 3, .6f);
        using var fill = new Brush { Shader = Tint.Down(4, 44, new(255, 250, 236), new(240, 214, 172)) };
        c.DrawPath(tag, fill);
    }
}
