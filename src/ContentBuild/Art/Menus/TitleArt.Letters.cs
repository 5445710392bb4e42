using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>The page to agree to, a sheet that was folded into six, and the letter without a name.</summary>
public static partial class TitleArt
{
    private static void Page(SKCanvas c) => Creased(c, SKRect.Create(8, 8, 592, 676), 2, 3);

    private static void Creased(SKCanvas c, SKRect box, int columns, int rows)
    {
        using var whole = Flat(new(box.Left, box.Top), new(box.Right, box.Top + 2), new(box.Right - 2, box.Bottom), new(box.Left + 2, box.Bottom - 2));
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7))
        using (var shadow = new Brush(Tint.Dark.Alpha(.8f)) { MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 6);
            c.DrawPath(whole, shadow);
            c.Restore();
        }

        using (var fill = new Brush(Cream)) c.DrawPath(whole, fill);
        c.Save();
        c.ClipPath(whole, antialias: true);
        var (wide, high) = (box.Width / columns, box.Height / rows);
        for (var y = 0; y < rows; y++)
            for (var x = 0; x < columns; x++)
            {
                var field = SKRect.Create(box.Left + x * wide, box.Top + y * high, wide, high);
                var dark = y == 0 ? .02f : (x + y) % 2 == 0 ? .0f : .10f;
                using var shader = SKShader.CreateLinearGradient(
                    new(field.Left, field.Top), new(field.Right, field.Bottom),
                    [new SKColor(214, 160, 110).Alpha(dark), new SKColor(214, 150, 100).Alpha(dark + .16f)], SKShaderTileMode.Clamp);
                using var shade = new SKPaint { Shader = shader };
                c.DrawRect(field, shade);
            }

        for (var x = 1; x < columns; x++) Crease(box.Left + x * wide, box.Top + high, box.Left + x * wide, box.Bottom);
        for (var y = 1; y < rows; y++) Crease(box.Left, box.Top + y * high, box.Right, box.Top + y * high);
        c.Restore();

        void Crease(float x0, float y0, float x1, float y1)
        {
            using var dark = new Pen(1.5f, new SKColor(190, 130, 90).Alpha(.42f));
            using var light = new Pen(1.5f, SKColors.White.Alpha(.9f));
            c.DrawLine(x0, y0, x1, y1, dark);
            c.DrawLine(x0 + 1.5f, y0 + 1.5f, x1 + 1.5f, y1 + 1.5f, light);
        }
    }

    /// <summary>Two hands that hold a sheet's upper edge from behind.</summary>
    private static void Hands(SKCanvas c)
    {
        foreach (var side in new[] { -1, 1 })
        {
            c.Save();
            c.Translate(200 + side * 158, 6);
            c.Scale(side, 1);
            for (var i = 0; i < 4; i++)
            {
                var (x, foot) = (-34f + i * 17, 33f - MathF.Abs(i - 1.3f) * 4);
                Finger(x - 1.5f, -2, 18, foot + 5, Tint.Dark.Alpha(.28f));
                Finger(x, -6, 15.5f, foot, new(255, 243, 220));
                Finger(x + 1.2f, -6, 13, foot - 1.4f, new(255, 214, 176));
                Paper.Polygon(c, new(240, 184, 146), x + 8.5f, 0, x + 14, 0, x + 14, foot - 9, x + 8.5f, foot - 3);
            }

            c.Restore();
        }

        void Finger(float x, float top, float wide, float foot, SKColor colour)
        {
            using var paint = new Brush(colour);
            c.DrawRoundRect(SKRect.Create(x, top, wide, foot - top), wide * .46f, wide * .46f, paint);
        }
    }

    private static void Letter(SKCanvas c)
    {
        var box = SKRect.Create(8, 10, 592, 300);
        using var whole = Flat(new(box.Left, box.Top), new(box.Right, box.Top), new(box.Right, box.Bottom), new(box.Left, box.Bottom));
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8))
        using (var shadow = new Brush(Tint.Dark.Alpha(.85f)) { MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 7);
            c.DrawPath(whole, shadow);
            c.Restore();
        }

        c.Save();
        c.ClipPath(whole, antialias: true);
        using (var fill = new SKPaint { Shader = Tint.Down(box.Top, box.Bottom, new(255, 250, 236), new(248, 230, 198)) }) c.DrawRect(box, fill);
        // Striped edge.
        for (var x = -40f; x < 660; x += 44)
        {
            foreach (var (y, high) in new[] { (box.Top, 12f), (box.Bottom - 12, 12f) })
            {
                Paper.Polygon(c, new(226, 92, 66), x, y + high, x + 8, y, x + 26, y, x + 18, y + high);
                Paper.Polygon(c, new(104, 66, 158), x + 22, y + high, x + 30, y, x + 48, y, x + 40, y + high);
            }
        }

        // The folds of the other side shine through.
        using (var fold = new Pen(1.5f, new SKColor(200, 150, 104).Alpha(.17f)))
        {
            c.DrawLine(box.Left, box.Top + 12, box.MidX, box.MidY + 34, fold);
            c.DrawLine(box.Right, box.Top + 12, box.MidX, box.MidY + 34, fold);
        }

        c.Restore();

        // The stamp: six flaps and a light.
        c.Save();
        c.Translate(526, 84);
        c.RotateDegrees(4);
        using (var stamp = new Brush(SKColors.White))
        using (var shade = new Brush(new SKColor(150, 90, 70).Alpha(.35f)))
        {
            c.DrawRect(-42, -46, 86, 98, shade);
            c.DrawRect(-44, -50, 88, 98, stamp);
        }

        using (var ground = new SKPaint { Shader = Tint.Down(-44, 44, new(92, 44, 124), new(216, 88, 76)) }) c.DrawRect(-38, -44, 76, 86, ground);
        for (var i = 0; i < 6; i++)
        {
            var (a, m, b) = (i * MathF.Tau / 6, (i + .5f) * MathF.Tau / 6, (i + 1) * MathF.Tau / 6);
            SKPoint At(float angle, float radius) => new(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius - 1);
            using var one = Flat(At(a, 18), At(m, 33), At(m, 15.6f));
            using var two = Flat(At(b, 18), At(m, 33), At(m, 15.6f));
            using var bright = new Brush(new(255, 226, 150));
            using var dim = new Brush(new(244, 160, 80));
            c.DrawPath(one, bright);
            c.DrawPath(two, dim);
        }

        Lights.Glow(c, 0, -1, 17, new(255, 250, 220));
        c.Restore();

        // A postmark, half on the stamp.
        using var mark = new Pen(2.4f, new SKColor(92, 44, 124).Alpha(.5f));
        c.DrawCircle(444, 84, 33, mark);
        c.DrawCircle(444, 84, 25, mark);
        for (var i = 0; i < 4; i++)
        {
            using var wave = new SKPathBuilder();
            wave.MoveTo(352, 66 + i * 12);
            for (var k = 0; k < 3; k++) wave.QuadTo(352 + k * 20 + 5, 60 + i * 12 + (k % 2) * 12, 352 + (k + 1) * 20, 66 + i * 12);
            using var line = wave.Detach();
            c.DrawPath(line, mark);
        }
    }
}
