using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>The small theatre of a chapter, and the letters that episodes come as.</summary>
public static partial class TheatreArt
{
    public static IEnumerable<Drawing> Things(Workshop w) =>
    [
        Sheet("shells", 640, 100, Shells),
        Sheet("arch", 616, 400, Arch),
        Sheet("letterNew", 608, 248, c => Letter(c, 608, 248, new(255, 242, 214), true)),
        Sheet("letterGlow", 660, 300, c =>
        {
            foreach (var (blur, alpha) in new[] { (15f, .8f), (6f, .7f) })
            {
                using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
                using var glow = new SKPaint { Color = new SKColor(255, 200, 100).Alpha(alpha), MaskFilter = soft };
                using var sheet = Flat(new(34, 34), new(592, 34), new(626, 68), new(626, 262), new(34, 262));
                c.DrawPath(sheet, glow);
            }
        }),
        Sheet("letterRead", 608, 116, c => Letter(c, 608, 116, new(112, 74, 132), false)),
        Sheet("letterShut", 608, 92, c => Letter(c, 608, 92, new(66, 36, 88), false)),
        Sheet("stampLarge", 164, 148, c => Stamp(c, 164, 148)),
        Sheet("stampSmall", 104, 92, c => Stamp(c, 104, 92)),
        Sheet("postmark", 132, 72, Postmark),
        Sheet("turn", 48, 48, Turn),
    ];

    /// <summary>A theatre that stands on a table: curtains, a hanging edge, boards with lamps. The middle is open.</summary>
    private static void Arch(SKCanvas c)
    {
        using var outer = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(8, 8, 608, 388), 20)));
        using var hole = Make(b =>
        {
            b.MoveTo(40, 348);
            b.LineTo(40, 96);
            b.CubicTo(40, 52, 150, 40, 308, 40);
            b.CubicTo(466, 40, 576, 52, 576, 96);
            b.LineTo(576, 348);
            b.Close();
        });
        using var frame = outer.Op(hole, SKPathOp.Difference);
        c.Save();
        c.ClipPath(outer, antialias: true);
        foreach (var side in new[] { 1, -1 })
        {
            c.Save();
            if (side < 0)
            {
                c.Translate(616, 0);
                c.Scale(-1, 1);
            }

            for (var i = 2; i >= 0; i--)
            {
                var (reach, waist) = (76 + i * 24f, 52 + i * 9f);
                using var pleat = Make(b =>
                {
                    b.MoveTo(20, 30);
                    b.LineTo(reach, 30);
                    b.CubicTo(reach + 2, 130, waist + 14, 190, waist, 236);
                    b.CubicTo(waist + 5, 280, waist + 12, 320, waist + 10, 352);
                    b.LineTo(20, 352);
                    b.Close();
                });
                Paper.Sheet(c, pleat, new[] { new SKColor(150, 42, 74), new(180, 54, 78), new(206, 74, 80) }[i], 6);
            }

            Paper.Polygon(c, Gold.Tone(-.1f), 34, 230, 56, 238, 74, 232, 73, 240, 56, 247, 34, 240);
            c.Restore();
        }

        c.Restore();
        Paper.Sheet(c, frame, new(84, 38, 104), 7);
        using (var rim = new Pen(2.6f) { Shader = Tint.Down(8, 388, Light, Gold, Gold.Tone(-.2f)) })
        {
            c.DrawPath(outer, rim);
            c.DrawPath(hole, rim);
        }

        // The hanging edge.
        using var cloth = Make(b =>
        {
            b.MoveTo(40, 30);
            b.LineTo(40, 80);
            for (var i = 0; i < 8; i++)
                b.QuadTo(40 + (i + .5f) * 67, 104 - 22 * MathF.Sin((i + .5f) / 8 * MathF.PI), 40 + (i + 1) * 67, 80 - 22 * MathF.Sin((i + 1) / 8f * MathF.PI));
            b.LineTo(576, 30);
            b.Close();
        });
        Paper.Sheet(c, cloth, new(168, 50, 78), 7);
        using (var thread = new Pen(2, Gold)) c.DrawPath(cloth, thread);
        for (var i = 0; i < 9; i++)
        {
            var x = 308 + (i - 4) * 62f;
            Paper.Polygon(c, Gold.Alpha(.75f), x, 16, x + 6, 24, x, 32, x - 6, 24);
        }

        // Boards and lamps.
        using (var board = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(4, 344, 612, 394), 12)))) Paper.Sheet(c, board, new(96, 44, 100), 7);
        Paper.Polygon(c, Gold, 12, 345, 604, 345, 604, 347.4f, 12, 347.4f);
        for (var i = 0; i < 7; i++)
        {
            var x = 308 + (i - 3) * 76f;
            Lights.Glow(c, x, 340, 46, new SKColor(255, 200, 110).Alpha(.75f));
            using var shell = Make(b => { b.MoveTo(x - 11, 348); b.ArcTo(new SKRect(x - 11, 336, x + 11, 360), 180, 180, false); b.Close(); });
            Paper.Sheet(c, shell, Gold, 2);
        }
    }

    /// <summary>A sheet folded in three; its corners still remember the envelope.</summary>
    private static void Letter(SKCanvas c, float width, float height, SKColor paper, bool fresh)
    {
        var (l, t, r, b) = (8f, 8f, width - 8, height - 12);
        var cut = fresh ? 34f : 24f;
        using var sheet = Flat(new(l + 5, t), new(r - cut, t), new(r, t + cut), new(r, b - 5), new(r - 5, b), new(l + 5, b), new(l, b - 5), new(l, t + 5));
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5))
        using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.65f), MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 5);
            c.DrawPath(sheet, shadow);
            c.Restore();
        }

        using (var fill = new Brush { Shader = Tint.Down(t, b, paper.Tone(.06f), paper, paper.Tone(-.1f)) }) c.DrawPath(sheet, fill);
        c.Save();
        c.ClipPath(sheet, antialias: true);
        // Two creases; the middle third leans towards the light.
        var (one, two) = (t + (b - t) / 3, t + (b - t) * 2 / 3);
        using (var lit = new SKPaint { Shader = Tint.Down(one, two, SKColors.White.Alpha(fresh ? .4f : .13f), SKColors.White.Alpha(0)) })
            c.DrawRect(l, one, r - l, two - one, lit);
        using (var shade = new SKPaint { Shader = Tint.Down(two, b, Tint.Dark.Alpha(fresh ? .10f : .2f), Tint.Dark.Alpha(0)) })
            c.DrawRect(l, two, r - l, b - two, shade);
        // Postal stripes below.
        if (fresh)
            for (var x = l - 10; x < r; x += 36)
            {
                Paper.Polygon(c, Ember, x, b, x + 7, b - 8, x + 21, b - 8, x + 14, b);
                Paper.Polygon(c, new(122, 78, 178), x + 18, b, x + 25, b - 8, x + 39, b - 8, x + 32, b);
            }

        c.Restore();
        Paper.Polygon(c, paper.Tone(fresh ? -.16f : -.3f), r - cut, t, r, t + cut, r - cut, t + cut);
        using var edge = new Pen(fresh ? 2.4f : 1.4f, fresh ? Light : paper.Tone(.4f).Alpha(.8f));
        c.DrawPath(sheet, edge);
    }

    /// <summary>The rim of a stamp; the episode's picture lies below it.</summary>
    private static void Stamp(SKCanvas c, float width, float height)
    {
        const float tooth = 8;
        using var body = Make(b => b.AddRect(new(6, 6, width - 6, height - 6)));
        using var holes = Make(b =>
        {
            for (var x = 6 + tooth / 2; x < width - 4; x += tooth)
                foreach (var y in new[] { 6, height - 6 }) b.AddCircle(x, y, tooth * .31f);
            for (var y = 6 + tooth / 2; y < height - 4; y += tooth)
                foreach (var x in new[] { 6, width - 6 }) b.AddCircle(x, y, tooth * .31f);
            b.AddRect(new(14, 14, width - 14, height - 14));
        });
        using var rim = body.Op(holes, SKPathOp.Difference);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.4f))
        using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.5f), MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 2);
            c.DrawPath(rim, shadow);
            c.Restore();
        }

        using var fill = new Brush(new(255, 250, 238));
        c.DrawPath(rim, fill);
    }

    private static void Postmark(SKCanvas c)
    {
        using var ink = new Pen(2.6f, Light.Alpha(.92f));
        c.DrawCircle(36, 36, 30, ink);
        ink.StrokeWidth = 1.6f;
        c.DrawCircle(36, 36, 24, ink);
        ink.StrokeWidth = 4;
        ink.StrokeCap = SKStrokeCap.Round;
        using (var check = Make(b => { b.MoveTo(25, 37); b.LineTo(33, 45); b.LineTo(48, 27); })) c.DrawPath(check, ink);
        ink.StrokeWidth = 2.4f;
        for (var i = 0; i < 4; i++)
        {
            using var wave = Make(b =>
            {
                b.MoveTo(70, 18 + i * 12);
                for (var k = 0; k < 3; k++) b.CubicTo(76 + k * 18, 10 + i * 12, 82 + k * 18, 26 + i * 12, 88 + k * 18, 18 + i * 12);
            });
            c.DrawPath(wave, ink);
        }
    }

    /// <summary>The page can be turned: a dart that bobs.</summary>
    private static void Turn(SKCanvas c)
    {
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4))
        using (var glow = new SKPaint { Color = Gold.Alpha(.55f), MaskFilter = blur })
        using (var dart = Flat(new(8, 14), new(24, 20), new(40, 14), new(24, 38))) c.DrawPath(dart, glow);
        Paper.Polygon(c, Light, 8, 14, 24, 20, 24, 38);
        Paper.Polygon(c, Gold.Tone(-.12f), 40, 14, 24, 20, 24, 38);
    }
}
