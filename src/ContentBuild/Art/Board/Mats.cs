using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Play mats: a large sheet of lit paper, creased towards the lead circle, with a place pressed in for each pile.</summary>
public static class Mats
{
    // The margin is as wide as half the gap between the mats, which the seam closes.
    private const float Margin = 35, Density = 1.1f, Corner = 70;
    private static readonly SKColor Gold = new(247, 190, 92);

    public static Drawing Draw(string name, BoardPlan plan) => Easel.Draw(name, BoardPlan.Width + 2 * Margin, BoardPlan.Height + 2 * Margin, Density, c =>
    {
        c.Translate(BoardPlan.Width / 2 + Margin, BoardPlan.Height / 2 + Margin);
        using var sheet = Sheet(0);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 10))
        using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.7f), MaskFilter = blur })
            c.DrawPath(sheet, shadow);
        Seam(c, plan.Enemy ? 1 : -1);

        c.Save();
        c.ClipPath(sheet, SKClipOperation.Intersect, true);
        Ground(c, plan);
        Creases(c, plan);
        Columns(c, plan);
        foreach (var pile in new[] { BoardPlan.Deck, BoardPlan.Drop })
        {
            var at = plan.At(pile);
            Well(c, SKRect.Create(at.X - 73, at.Y - 93, 146, 186), 16, plan);
        }

        Well(c, plan.At(BoardPlan.Damage), 18, plan);
        c.Restore();
        Rim(c, plan);
    });

    /// <summary>A rectangle whose corners are cut off, as though folded under.</summary>
    private static SKPath Sheet(float inset)
    {
        var (x, y, cut) = (BoardPlan.Width / 2 - inset, BoardPlan.Height / 2 - inset, Corner - inset * .4f);
        return Craft.Flat(
            new(-x + cut, -y), new(x - cut, -y), new(x, -y + cut), new(x, y - cut),
            new(x - cut, y), new(-x + cut, y), new(-x, y - cut), new(-x, -y + cut));
    }

    /// <summary>Dark ribbon towards the other mat, whose half lies against this one's.</summary>
    private static void Seam(SKCanvas c, int side)
    {
        var (x, edge) = (BoardPlan.Width / 2 - Corner, side * BoardPlan.Height / 2);
        var middle = edge + side * Margin;
        Paper.Polygon(c, Tint.Dark.Alpha(.86f), -x - Margin, middle, -x, edge, x, edge, x + Margin, middle);
        Paper.Polygon(c, Gold.Alpha(.5f), -x - Margin, middle, -x - Margin, middle - side * 1.5f, x + Margin, middle - side * 1.5f, x + Margin, middle);
    }

    private static void Ground(SKCanvas c, BoardPlan plan)
    {
        var lead = plan.At(BoardPlan.Circles[0]);
        using var fill = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                lead, 860,
                [plan.Fold.Far.Tone(plan.Enemy ? -.05f : .10f).Alpha(.90f), plan.Fold.Near.Tone(plan.Enemy ? 0 : .10f).Alpha(.92f), plan.Fold.Dark.Alpha(.94f)],
                [0, .5f, 1], SKShaderTileMode.Clamp),
        };
        c.DrawRect(-BoardPlan.Width / 2, -BoardPlan.Height / 2, BoardPlan.Width, BoardPlan.Height, fill);
        Lights.Glow(c, lead.X, lead.Y, 620, plan.Fold.Glow.Alpha(.26f), SKBlendMode.Plus);
    }

    /// <summary>Folds run from the lead circle outwards; every second one lies in the light.</summary>
    private static void Creases(SKCanvas c, BoardPlan plan)
    {
        const int Folds = 28;
        var lead = plan.At(BoardPlan.Circles[0]);
        var dice = new Dice("mat " + plan.Fold.Name);
        SKPoint Ray(float i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Folds);
            return new(lead.X + 1500 * cos, lead.Y + 1500 * sin);
        }

        for (var i = 0; i < Folds; i++)
        {
            SKPoint a = Ray(i), b = Ray(i + 1);
            var light = i % 2 == 0;
            Paper.Polygon(c, (light ? SKColors.White : Tint.Dark).Alpha((light ? .030f : .10f) + dice.Next() * .03f), lead.X, lead.Y, a.X, a.Y, b.X, b.Y);
        }

        // Rings of the same sheet, folded over once more.
        foreach (var (radius, alpha) in new[] { (330f, .05f), (560f, .04f), (800f, .035f) })
        {
            using var line = new Pen(2, plan.Fold.Accent.Alpha(alpha * 3));
            using var builder = new SKPathBuilder();
            builder.AddPoly([.. Enumerable.Range(0, Folds / 2).Select(i => Towards(lead, Ray(2 * i), radius))], true);
            using var path = builder.Detach();
            c.DrawPath(path, line);
        }
    }

    private static SKPoint Towards(SKPoint from, SKPoint to, float distance)
    {
        var way = to - from;
        var length = way.Length;
        return new(from.X + way.X / length * distance, from.Y + way.Y / length * distance);
    }

    /// <summary>A strip of brighter paper joins the two circles of a column.</summary>
    private static void Columns(SKCanvas c, BoardPlan plan)
    {
        for (var i = 0; i < 3; i++)
        {
            SKPoint front = plan.At(BoardPlan.Circles[i]), back = plan.At(BoardPlan.Circles[i + 3]);
            var (top, bottom) = (MathF.Min(front.Y, back.Y), MathF.Max(front.Y, back.Y));
            var (above, below) = plan.Enemy ? (.05f, .20f) : (.20f, .05f);
            using var strip = new SKPaint { Shader = Tint.Down(top, bottom, plan.Fold.Glow.Alpha(above), plan.Fold.Glow.Alpha(below)) };
            c.DrawRect(front.X - 26, top, 52, bottom - top, strip);
            // Chevrons point at the enemy: the card behind helps the one in front.
            var way = plan.Enemy ? 1 : -1;
            for (var k = -1; k <= 1; k++)
            {
                var (x, y) = (front.X, (top + bottom) / 2 + k * 24);
                Paper.Polygon(c, plan.Fold.Accent.Alpha(.34f), x - 17, y, x, y + way * 13, x + 17, y, x + 17, y - way * 7, x, y + way * 6, x - 17, y - way * 7);
            }
        }
    }

    /// <summary>A place pressed into the sheet.</summary>
    private static void Well(SKCanvas c, SKRect box, float radius, BoardPlan plan)
    {
        var shape = new SKRoundRect(box, radius);
        using (var fill = new Brush { Shader = Tint.Down(box.Top, box.Bottom, plan.Fold.Dark.Tone(-.3f).Alpha(.62f), plan.Fold.Dark.Alpha(.36f)) })
            c.DrawRoundRect(shape, fill);
        c.Save();
        c.ClipRoundRect(shape, SKClipOperation.Intersect, true);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8))
        using (var shade = new Pen(16, Tint.Dark.Alpha(.75f)) { MaskFilter = blur })
        {
            c.Translate(2, 5);
            c.DrawRoundRect(shape, shade);
        }

        c.Restore();
        using var line = new Pen(2.4f) { Shader = Tint.Down(box.Top, box.Bottom, plan.Fold.Accent.Alpha(.25f), plan.Fold.Accent.Alpha(.70f)) };
        c.DrawRoundRect(shape, line);
    }

    private static void Rim(SKCanvas c, BoardPlan plan)
    {
        foreach (var (inset, width, colour) in new[] { (0f, 5f, plan.Fold.Accent.Mix(Gold, .4f)), (11f, 1.6f, plan.Fold.Accent.Alpha(.5f)) })
        {
            using var path = Sheet(inset + width / 2);
            using var shine = Tint.Down(-BoardPlan.Height / 2, BoardPlan.Height / 2, colour.Tone(.2f), colour.Tone(-.25f));
            using var line = new Pen(width) { StrokeJoin = SKStrokeJoin.Round, Shader = shine };
            c.DrawPath(path, line);
        }
    }
}
