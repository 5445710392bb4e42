using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>A sheet with a lace edge, and an arch cut out of it.</summary>
public static partial class AwardArt
{
    /// <summary>A sheet whose edge is cut in scallops.</summary>
    private static SKPath Lace(SKRect box, float wish) => Make(b =>
    {
        var (nx, ny) = ((int)MathF.Round(box.Width / wish), (int)MathF.Round(box.Height / wish));
        var (dx, dy) = (box.Width / nx, box.Height / ny);
        b.MoveTo(box.Left, box.Top);
        for (var i = 0; i < nx; i++)
            b.ArcTo(new SKPoint(dx / 2, dx / 2), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, new SKPoint(box.Left + (i + 1) * dx, box.Top));
        for (var i = 0; i < ny; i++)
            b.ArcTo(new SKPoint(dy / 2, dy / 2), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, new SKPoint(box.Right, box.Top + (i + 1) * dy));
        for (var i = 0; i < nx; i++)
            b.ArcTo(new SKPoint(dx / 2, dx / 2), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, new SKPoint(box.Right - (i + 1) * dx, box.Bottom));
        for (var i = 0; i < ny; i++)
            b.ArcTo(new SKPoint(dy / 2, dy / 2), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, new SKPoint(box.Left, box.Bottom - (i + 1) * dy));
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
        using (var fill = new Brush { Shader = Tint.Down(20, 850, new(255, 226, 150), Gold, new(214, 120, 48)) }) c.DrawPath(lace, fill);
        using (var hole = new Brush(new(132, 44, 62)))
        {
            for (var i = 0; i < 17; i++)
                foreach (var y in new[] { box.Top - 2, box.Bottom + 2 }) c.DrawCircle(box.Left + (i + .5f) * box.Width / 17, y, 4.2f, hole);
            for (var i = 0; i < 25; i++)
                foreach (var side in new[] { box.Left - 2, box.Right + 2 }) c.DrawCircle(side, box.Top + (i + .5f) * box.Height / 25, 4.2f, hole);
        }

        using var inner = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(40, 36, 568, 828), 10)));
        using var red = inner.Op(window, SKPathOp.Difference);
        Shadow(c, red, 3, 3, .5f);
        using (var fill = new Brush { Shader = Tint.Down(30, 830, new(196, 62, 78), Wine, new(104, 30, 72)) }) c.DrawPath(red, fill);

        using var sheet = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(50, 46, 558, 818), 6)));
        using var page = sheet.Op(window, SKPathOp.Difference);
        Shadow(c, page, 3, 4, .6f);
        using (var fill = new Brush { Shader = Tint.Down(40, 820, new(255, 252, 240), Cream, new(250, 226, 184)) }) c.DrawPath(page, fill);
        c.Save();
        c.ClipPath(page, antialias: true);

        // Rays pressed into the paper, and its folds.
        for (var i = 0; i < 36; i++)
        {
            var (a, b) = (i * MathF.PI / 18, (i + .5f) * MathF.PI / 18);
            Paper.Ray(c, new SKColor(232, 164, 88).Alpha(.15f), x, 290, 900, a, b);
        }

        Paper.Polygon(c, SKColors.White.Alpha(.45f), 50, 494, 360, 494, 130, 820, 50, 820);
        Paper.Polygon(c, new SKColor(206, 128, 70).Alpha(.14f), 558, 610, 558, 820, 330, 820);

        // A twig of gold leaves follows the arch in both upper corners.
        foreach (var side in new[] { 1f, -1 })
        {
            c.Save();
            c.Translate(x, 0);
            c.Scale(side, 1);
            using (var stem = new Pen(2.6f, new(206, 122, 50)) { StrokeCap = SKStrokeCap.Round })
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
        using (var line = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(59, 55, 549, 809), 4))))
            Stroke(c, line, 1.6f, new(214, 142, 62), new(190, 108, 50));

        // The arch: a rim of gold, and the shadow that the sheet casts into it.
        c.Save();
        c.ClipPath(window, antialias: true);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9))
        using (var paint = new Pen(20, Tint.Dark.Alpha(.6f)) { MaskFilter = blur }) c.DrawPath(window, paint);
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
        using (var fill = new Brush { Shader = Tint.Around(46, 38, 76, wax.Tone(.3f), wax, wax.Tone(-.4f)) }) c.DrawPath(blob, fill);
        Stroke(c, blob, 1.8f, wax.Tone(.6f), wax.Tone(-.3f));
        using (var dip = new Brush { Shader = Tint.Down(24, 92, wax.Tone(-.38f), wax.Tone(-.05f)) }) c.DrawCircle(60, 58, 34, dip);
        using (var ring = new Pen(2.4f) { Shader = Tint.Down(24, 92, wax.Tone(-.5f), wax.Tone(.55f)) }) c.DrawCircle(60, 58, 34, ring);
        Paper.Polygon(c, wax.Tone(.42f), 60, 30, 44, 62, 50, 78, 60, 84);
        Paper.Polygon(c, wax.Tone(.12f), 60, 30, 76, 62, 70, 78, 60, 84);
        Paper.Polygon(c, wax.Tone(-.3f), 60, 56, 52, 70, 60, 80, 68, 70);
    }
}
