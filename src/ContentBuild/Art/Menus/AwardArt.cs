using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What a season leaves: the certificate of cut paper, the three steps for the best, and a tournament's ladder with its lanterns.</summary>
public static class AwardArt
{
    private static readonly SKColor Cream = new(255, 246, 226), Wine = new(142, 42, 74), Wood = new(176, 92, 62);

    public static IEnumerable<Drawing> Awards(Workshop w) =>
    [
        Sheet("certificate", 608, 872, Certificate),
        Sheet("steps", 600, 210, Steps),
        Sheet("crown", 96, 72, Crown),
        Sheet("seal", 120, 120, Seal),
    ];

    public static IEnumerable<Drawing> Ladder(Workshop w) =>
    [
        Sheet("ladder", 560, 780, Ladder),
        Sheet("lit", 120, 150, c => Lantern(c, 1)),
        Sheet("torn", 120, 150, c => Lantern(c, -1)),
        Sheet("dark", 120, 150, c => Lantern(c, 0)),
    ];

    private static void Stroke(SKCanvas c, SKPath path, float width, params SKColor[] colours)
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Shader = Tint.Down(path.Bounds.Top, path.Bounds.Bottom, colours) };
        c.DrawPath(path, paint);
    }

    // --- The certificate: a sheet with a lace edge, and an arch cut out of it ---

    /// <summary>A sheet whose edge is cut in scallops.</summary>
    private static SKPath Lace(SKRect box, float wish) => Make(b =>
    {
        var (nx, ny) = ((int)MathF.Round(box.Width / wish), (int)MathF.Round(box.Height / wish));
        var (dx, dy) = (box.Width / nx, box.Height / ny);
        b.MoveTo(box.Left, box.Top);
        for (var i = 0; i < nx; i++) b.ArcTo(new SKPoint(dx / 2, dx / 2), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, new SKPoint(box.Left + (i + 1) * dx, box.Top));
        for (var i = 0; i < ny; i++) b.ArcTo(new SKPoint(dy / 2, dy / 2), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, new SKPoint(box.Right, box.Top + (i + 1) * dy));
        for (var i = 0; i < nx; i++) b.ArcTo(new SKPoint(dx / 2, dx / 2), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, new SKPoint(box.Right - (i + 1) * dx, box.Bottom));
        for (var i = 0; i < ny; i++) b.ArcTo(new SKPoint(dy / 2, dy / 2), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, new SKPoint(box.Left, box.Bottom - (i + 1) * dy));
        b.Close();
    });

    private static SKPath Arch(float left, float top, float right, float bottom) => Make(b =>
    {
        var r = (right - left) / 2;
        b.MoveTo(left, bottom);
        b.LineTo(left, top + r);
        b.ArcTo(new SKRect(left, top, right, top + r * 2), 180, 180, false);
        b.LineTo(right, bottom);
        b.Close();
    });

    private static void Certificate(SKCanvas c)
    {
        const float x = 304;
        var box = new SKRect(32, 28, 576, 836);
        using var edge = Lace(box, 32);
        using var window = Arch(84, 70, 524, 494);

        // Between the lace and the sheet lies the fold's colour.
        using var lace = edge.Op(window, SKPathOp.Difference);
        Shadow(c, lace, 10, 10, .75f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(20, 850, new(255, 226, 150), Gold, new(214, 120, 48)) }) c.DrawPath(lace, fill);
        using (var hole = new SKPaint { IsAntialias = true, Color = new(132, 44, 62) })
        {
            for (var i = 0; i < 17; i++)
                foreach (var y in new[] { box.Top - 2, box.Bottom + 2 }) c.DrawCircle(box.Left + (i + .5f) * box.Width / 17, y, 4.2f, hole);
            for (var i = 0; i < 25; i++)
                foreach (var side in new[] { box.Left - 2, box.Right + 2 }) c.DrawCircle(side, box.Top + (i + .5f) * box.Height / 25, 4.2f, hole);
        }

        using var inner = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(40, 36, 568, 828), 10)));
        using var red = inner.Op(window, SKPathOp.Difference);
        Shadow(c, red, 3, 3, .5f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(30, 830, new(196, 62, 78), Wine, new(104, 30, 72)) }) c.DrawPath(red, fill);

        using var sheet = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(50, 46, 558, 818), 6)));
        using var page = sheet.Op(window, SKPathOp.Difference);
        Shadow(c, page, 3, 4, .6f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(40, 820, new(255, 252, 240), Cream, new(250, 226, 184)) }) c.DrawPath(page, fill);
        c.Save();
        c.ClipPath(page, antialias: true);

        // Rays pressed into the paper, and its folds.
        for (var i = 0; i < 36; i++)
        {
            var (a, b) = (i * MathF.PI / 18, (i + .5f) * MathF.PI / 18);
            Paper.Polygon(c, new SKColor(232, 164, 88).Alpha(.15f), x, 290, x + 900 * MathF.Cos(a), 290 + 900 * MathF.Sin(a), x + 900 * MathF.Cos(b), 290 + 900 * MathF.Sin(b));
        }

        Paper.Polygon(c, SKColors.White.Alpha(.45f), 50, 494, 360, 494, 130, 820, 50, 820);
        Paper.Polygon(c, new SKColor(206, 128, 70).Alpha(.14f), 558, 610, 558, 820, 330, 820);

        // A twig of gold leaves follows the arch in both upper corners.
        foreach (var side in new[] { 1f, -1 })
        {
            c.Save();
            c.Translate(x, 0);
            c.Scale(side, 1);
            using (var stem = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.6f, StrokeCap = SKStrokeCap.Round, Color = new(206, 122, 50) })
            using (var path = Make(b => b.AddArc(new SKRect(-254, 36, 254, 544), 205, 38))) c.DrawPath(path, stem);
            for (var i = 0; i < 8; i++)
            {
                var angle = (207 + i * 4.9f) * MathF.PI / 180;
                for (var leaf = -1; leaf < 2; leaf += 2)
                {
                    c.Save();
                    c.Translate(254 * MathF.Cos(angle), 290 + 254 * MathF.Sin(angle));
                    c.RotateRadians(angle + MathF.PI / 2 + leaf * .8f);
                    var size = leaf < 0 ? 20 + 30 * MathF.Sin(i * MathF.PI / 7) : 13;
                    var colour = leaf < 0 ? Gold : new SKColor(222, 84, 72);
                    Paper.Polygon(c, colour.Tone(.15f), 0, 0, size * .5f, -size * .24f, size, 0);
                    Paper.Polygon(c, colour.Tone(-.25f), 0, 0, size * .5f, size * .24f, size, 0);
                    c.Restore();
                }
            }

            c.Restore();
        }

        c.Restore();
        using (var line = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(59, 55, 549, 809), 4)))) Stroke(c, line, 1.6f, new(214, 142, 62), new(190, 108, 50));

        // The arch: a rim of gold, and the shadow that the sheet throws into it.
        c.Save();
        c.ClipPath(window, antialias: true);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9))
        using (var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 20, Color = Tint.Dark.Alpha(.6f), MaskFilter = blur }) c.DrawPath(window, paint);
        c.Restore();
        Stroke(c, window, 9, new(140, 56, 50), new(140, 56, 50));
        Stroke(c, window, 6, new(255, 240, 190), Gold, new(220, 130, 50));
    }

    /// <summary>Red wax, pressed with a flame.</summary>
    private static void Seal(SKCanvas c)
    {
        var wax = new SKColor(204, 46, 62);
        using var blob = Make(b =>
        {
            for (var i = 0; i < 72; i++)
            {
                var (angle, far) = (i * MathF.PI / 36, 47 + 2.6f * MathF.Sin(i * MathF.PI / 4) + 2.2f * MathF.Sin(i * MathF.PI / 12 + 1));
                var at = new SKPoint(60 + far * MathF.Cos(angle), 58 + far * MathF.Sin(angle));
                if (i == 0) b.MoveTo(at);
                else b.LineTo(at);
            }

            b.Close();
        });
        Shadow(c, blob, 5, 5, .6f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Around(46, 38, 76, wax.Tone(.3f), wax, wax.Tone(-.4f)) }) c.DrawPath(blob, fill);
        Stroke(c, blob, 1.8f, wax.Tone(.6f), wax.Tone(-.3f));
        using (var dip = new SKPaint { IsAntialias = true, Shader = Tint.Down(24, 92, wax.Tone(-.38f), wax.Tone(-.05f)) }) c.DrawCircle(60, 58, 34, dip);
        using (var ring = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.4f, Shader = Tint.Down(24, 92, wax.Tone(-.5f), wax.Tone(.55f)) }) c.DrawCircle(60, 58, 34, ring);
        Paper.Polygon(c, wax.Tone(.42f), 60, 30, 44, 62, 50, 78, 60, 84);
        Paper.Polygon(c, wax.Tone(.12f), 60, 30, 76, 62, 70, 78, 60, 84);
        Paper.Polygon(c, wax.Tone(-.3f), 60, 56, 52, 70, 60, 80, 68, 70);
    }

    // --- The three steps ---

    private static void Steps(SKCanvas c)
    {
        foreach (var (left, right, top, colour, n) in new[] { (14f, 212f, 74f, new SKColor(120, 74, 160), 2), (388f, 586f, 100f, new SKColor(170, 74, 70), 3), (196f, 404f, 24f, new SKColor(236, 150, 62), 1) })
        {
            using var front = Make(b => b.AddRect(new(left, top + 16, right, 220)));
            Paper.Sheet(c, front, colour.Tone(-.1f), 9);
            using (var shine = new SKPaint { Shader = Tint.Down(top + 16, 210, colour.Tone(.18f), colour.Tone(-.1f), colour.Tone(-.5f)) }) c.DrawRect(new(left + 1, top + 16, right - 1, 220), shine);
            Paper.Polygon(c, SKColors.White.Alpha(.09f), left, top + 16, left + 70, top + 16, left, 200);
            Paper.Polygon(c, colour.Tone(.45f), left - 8, top + 18, left + 10, top, right - 10, top, right + 8, top + 18);
            using var edge = new SKPaint { Shader = SKShader.CreateLinearGradient(new(left, 0), new(right, 0), [Gold, Light, SKColors.White, Light, Gold], SKShaderTileMode.Clamp) };
            c.DrawRect(left - 8, top + 17, right - left + 16, 4, edge);
        }
    }

    private static void Crown(SKCanvas c)
    {
        Lights.Glow(c, 48, 40, 46, new SKColor(255, 206, 110).Alpha(.7f));
        float[] tips = [12, 30, 48, 66, 84];
        for (var i = 0; i < 3; i++)
        {
            var (x, high) = (24f + i * 24, i == 1 ? 8f : 18f);
            Paper.Polygon(c, Gold.Tone(.35f), x - 15, 58, x + (i - 1) * 6, high, x, 58);
            Paper.Polygon(c, Gold.Tone(-.12f), x, 58, x + (i - 1) * 6, high, x + 15, 58);
        }

        Paper.Polygon(c, Gold.Tone(.1f), 9, 50, 87, 50, 84, 64, 12, 64);
        Paper.Polygon(c, Light, 9, 50, 87, 50, 86, 53, 10, 53);
        foreach (var x in tips[1..4]) Paper.Polygon(c, new(214, 60, 72), x, 54, x + 4, 58, x, 62, x - 4, 58);
    }

    // --- The ladder: seven rungs, nearer below ---

    /// <summary>Where a rung lies, and half its length.</summary>
    private static (float Y, float Half) Rung(float i) => (610 - i * 104 + i * i * 3.1f, 226 - i * 17.5f);

    private static void Ladder(SKCanvas c)
    {
        const float x = 280;
        for (var i = 6; i >= 0; i--)
        {
            var (y, half) = Rung(i);
            var thick = 15 - i;
            using var bar = Make(b => b.AddRect(new(x - half - 4, y - thick / 2f, x + half + 4, y + thick / 2f)));
            Paper.Sheet(c, bar, i < 3 ? new SKColor(232, 150, 78) : new SKColor(140, 74, 84), 6);
            using var lit = new SKPaint { Color = (i < 4 ? Light : new SKColor(220, 160, 150)).Alpha(i < 4 ? .95f : .5f) };
            c.DrawRect(x - half, y - thick / 2f, half * 2, 2.4f, lit);
        }

        foreach (var side in new[] { -1f, 1 })
        {
            var (low, high) = (Rung(-1.5f), Rung(6.6f));
            using var rail = Make(b => b.AddPoly([new(x + side * (low.Half - 11), low.Y), new(x + side * (high.Half - 5), high.Y), new(x + side * (high.Half + 6), high.Y), new(x + side * (low.Half + 13), low.Y)]));
            Paper.Sheet(c, rail, Wood, 8);
            using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(high.Y, low.Y, new(120, 62, 92), new(190, 98, 70), new(214, 126, 66)) }) c.DrawPath(rail, fill);
            Paper.Polygon(c, Light.Alpha(.75f), x + side * (low.Half - 11), low.Y, x + side * (high.Half - 5), high.Y, x + side * (high.Half - 3), high.Y, x + side * (low.Half - 7), low.Y);
        }
    }

    /// <summary>A lantern of folded paper: lit 1, waiting 0, torn -1.</summary>
    private static void Lantern(SKCanvas c, int state)
    {
        const float x = 60;
        if (state > 0) Lights.Glow(c, x, 82, 60, new SKColor(255, 184, 84).Alpha(.95f));
        using (var thread = new SKPaint { IsAntialias = true, StrokeWidth = 2.4f, Color = new(255, 214, 150, 220) }) c.DrawLine(x, 0, x, 36, thread);
        if (state < 0)
        {
            c.Translate(x, 30);
            c.RotateDegrees(9);
            c.Translate(-x, -30);
        }

        var paper = state switch { > 0 => new SKColor(255, 206, 112), 0 => new SKColor(158, 104, 100), _ => new SKColor(232, 172, 126) };
        if (state < 0)
        {
            // Bare ribs where the paper is gone; what is left of it hangs from the frame.
            Paper.Polygon(c, new SKColor(44, 16, 54).Alpha(.85f), 40, 44, 80, 44, 98, 80, 82, 120, 38, 120, 22, 80);
            using var rib = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.6f, StrokeJoin = SKStrokeJoin.Round, Color = new(222, 160, 130) };
            using (var ribs = Make(b =>
            {
                b.AddPoly([new(70, 44), new(76, 80), new(70, 120)], false);
                b.AddPoly([new(80, 44), new(98, 80), new(82, 120)], false);
            })) c.DrawPath(ribs, rib);
            using (var rest = Make(b => b.AddPoly([new(40, 44), new(66, 44), new(58, 56), new(69, 64), new(54, 76), new(64, 88), new(48, 98), new(54, 110), new(46, 120), new(38, 120), new(22, 80)]))) Paper.Sheet(c, rest, paper, 5);
            Paper.Polygon(c, paper.Tone(.3f), 50, 44, 66, 44, 58, 56, 69, 64, 54, 76, 64, 88, 48, 98, 46, 80);
            using (var flap = Make(b => b.AddPoly([new(76, 96), new(92, 98), new(106, 122), new(94, 118), new(90, 132), new(80, 116)]))) Paper.Sheet(c, flap, paper.Tone(.2f), 3);
        }
        else
        {
            using (var body = Make(b => b.AddPoly([new(40, 44), new(80, 44), new(98, 80), new(82, 120), new(38, 120), new(22, 80)]))) Paper.Sheet(c, body, paper, 5);
            Paper.Polygon(c, paper.Tone(.12f), 40, 44, 50, 44, 46, 80, 50, 120, 38, 120, 22, 80);
            Paper.Polygon(c, paper.Tone(.34f), 50, 44, 70, 44, 76, 80, 70, 120, 50, 120, 46, 80);
            Paper.Polygon(c, paper.Tone(-.14f), 70, 44, 80, 44, 98, 80, 82, 120, 70, 120, 76, 80);
        }

        if (state > 0)
        {
            Lights.Glow(c, x, 86, 34, new SKColor(255, 255, 236).Alpha(.95f));
            Paper.Polygon(c, new(255, 150, 60), 60, 66, 70, 92, 60, 104, 50, 92);
            Paper.Polygon(c, new(255, 246, 200), 60, 80, 65, 94, 60, 101, 55, 94);
        }

        var cap = state > 0 ? new SKColor(206, 60, 66) : new SKColor(156, 50, 68);
        Paper.Polygon(c, cap.Tone(.1f), 34, 46, 44, 34, 76, 34, 86, 46);
        Paper.Polygon(c, cap.Tone(-.15f), 60, 34, 76, 34, 86, 46, 60, 46);
        Paper.Polygon(c, cap, 36, 118, 84, 118, 78, 127, 42, 127);
        if (state > 0) Paper.Polygon(c, Gold, 57, 127, 63, 127, 65, 146, 55, 146);
    }
}
