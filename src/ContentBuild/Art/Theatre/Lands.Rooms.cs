using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Indoors. Walls reach up to the ceiling and are open where the light is; everything else in a room stands in front of them.</summary>
public static partial class Lands
{
    private static SKPath Wall(Stage s, Action<SKPathBuilder> openings)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        builder.AddRect(new(-40, -40, s.Width + 40, s.Height + 40));
        openings(builder);
        return builder.Detach();
    }

    private static void AddArch(SKPathBuilder b, float x, float top, float half, float bottom)
    {
        b.MoveTo(x - half, bottom);
        b.LineTo(x - half, top + half);
        b.ArcTo(new SKRect(x - half, top, x + half, top + 2 * half), 180, 180, false);
        b.LineTo(x + half, bottom);
        b.Close();
    }

    /// <summary>A papered wall with one large window, through which the light is seen.</summary>
    private static void Window(Stage s, Ground g)
    {
        var (x, half) = (s.Light.X, s.LightSize * 1.25f);
        var (top, sill) = (MathF.Max(26, s.Light.Y - half * 1.15f), MathF.Min(g.Y + 10, s.Light.Y + half * 1.2f));
        using var wall = Wall(s, b => AddArch(b, x, top, half, sill));
        Paper.Sheet(s.Canvas, wall, g.Colour, 12);
        for (var stripe = -10f; stripe < s.Width; stripe += 44)
            if (stripe + 22 < x - half - 8 || stripe > x + half + 8)
                s.Polygon(g.Colour.Tone(.2f).Alpha(.35f), stripe, -5, stripe + 20, -5, stripe + 20, s.Height, stripe, s.Height);
        var wood = g.Colour.Tone(-.34f);
        using (var frame = Craft.Make(b => AddArch(b, x, top, half, sill))) s.Line(wood, 9, frame);
        s.Line(wood, 6, new(x, top), new(x, sill));
        s.Line(wood, 6, new(x - half, top + half), new(x + half, top + half));
        s.Polygon(wood.Tone(.28f), x - half - 20, sill - 3, x + half + 20, sill - 3, x + half + 14, sill + 12, x - half - 14, sill + 12);
        Skirting(s, g);
    }

    /// <summary>Where wall and floor meet.</summary>
    private static void Skirting(Stage s, Ground g) =>
        s.Polygon(g.Colour.Tone(-.3f), -10, g.Y + 66, s.Width + 10, g.Y + 66, s.Width + 10, g.Y + 80, -10, g.Y + 80);

    /// <summary>A wall of little boxes, most with letters in them, round an opening.</summary>
    private static void Boxes(Stage s, Ground g)
    {
        var (half, bottom) = (s.LightSize * 1.05f, g.Y + 10);
        using var wall = Wall(s, b => AddArch(b, s.Light.X, MathF.Max(20, s.Light.Y - half), half, bottom));
        Paper.Sheet(s.Canvas, wall, g.Colour, 12);
        const float Wide = 52, High = 40;
        for (var y = 8f; y < g.Y + 40; y += High)
            for (var x = 4f; x < s.Width; x += Wide)
            {
                if (x + Wide > s.Light.X - half - 8 && x < s.Light.X + half + 8 && y + High > s.Light.Y - half - 8) continue;
                s.Polygon(g.Colour.Tone(-.5f), x, y, x + Wide - 6, y, x + Wide - 6, y + High - 6, x, y + High - 6);
                var count = s.Dice.Count(0, 3);
                for (var i = 0; i < count; i++)
                {
                    var (lx, lean, foot) = (x + 4 + i * 12 + s.Dice.Between(0, 4), s.Dice.Swing(3), y + High - 7);
                    s.Polygon(Props.White(s).Tone(-.12f * i), lx + lean, y + s.Dice.Between(4, 14), lx + 9 + lean, y + 8, lx + 10, foot, lx, foot);
                }

                s.Line(g.Colour.Tone(.3f), 2, new(x - 2, y + High - 5), new(x + Wide - 4, y + High - 5));
            }
    }

    /// <summary>An open storey high up: pillars and round arches, and the sky behind them.</summary>
    private static void Arches(Stage s, Ground g)
    {
        var (count, foot) = (s.Width > 700 ? 5 : 3, g.Y + 26);
        var step = s.Width / count;
        using var wall = Wall(s, b => { for (var i = 0; i < count; i++) AddArch(b, (i + .5f) * step, s.Height * .10f, step * .41f, foot); });
        Paper.Sheet(s.Canvas, wall, g.Colour, 14);
        var (head, ledge, neck) = (s.Height * .10f + step * .38f, s.Height * .10f + step * .41f, s.Height * .10f + step * .44f);
        for (var i = 0; i <= count; i++)
        {
            var x = i * step;
            s.Polygon(g.Colour.Tone(.16f), x - step * .09f, ledge, x - 2, ledge, x - 2, foot, x - step * .09f, foot);
            s.Polygon(g.Colour.Tone(.3f), x - step * .14f, head, x + step * .14f, head, x + step * .11f, neck, x - step * .11f, neck);
        }

        s.Polygon(g.Colour.Tone(.22f), -10, foot, s.Width + 10, foot, s.Width + 10, foot + 14, -10, foot + 14);
    }

    /// <summary>Boards at both sides, with jars, books and boxes: the middle stays free.</summary>
    private static void Shelves(Stage s, Ground g)
    {
        foreach (var left in new[] { true, false })
            for (var y = g.Y - 210; y < g.Y + 60; y += 74)
            {
                var (from, to) = left ? (-10f, s.Width * .25f) : (s.Width * .75f, s.Width + 10);
                for (var x = MathF.Max(6, from + 8); x < to - 24;) x += Thing(s, x, y);
                s.Polygon(g.Colour.Tone(.25f), from, y, to, y, to, y + 8, from, y + 8);
                s.Polygon(g.Colour.Tone(-.35f), from, y + 8, to, y + 8, to - 4, y + 14, from, y + 14);
            }

        Floor(s, g with { Y = g.Y + 74 });
    }

    /// <summary>A table across the whole room, with things at its ends.</summary>
    private static void Table(Stage s, Ground g)
    {
        foreach (var (from, to) in new[] { (10f, s.Width * .27f), (s.Width * .73f, s.Width - 20) })
            for (var x = from; x < to - 20;) x += Thing(s, x, g.Y + 22) + 4;
        using var top = Craft.Flat(new(-40, g.Y + 18), new(s.Width + 40, g.Y + 18), new(s.Width + 40, s.Height + 40), new(-40, s.Height + 40));
        Paper.Sheet(s.Canvas, top, g.Colour, 12);
        s.Polygon(g.Colour.Tone(.34f), -10, g.Y + 18, s.Width + 10, g.Y + 18, s.Width + 10, g.Y + 27, -10, g.Y + 27);
        for (var x = s.Dice.Between(10, 60); x < s.Width; x += s.Dice.Between(70, 130))
            s.Line(g.Colour.Tone(-.3f).Alpha(.5f), 2, new(x, g.Y + 30), new(x + s.Dice.Swing(6), s.Height));
    }

    /// <summary>Draws a small thing for a shelf or a table, and returns its width.</summary>
    private static float Thing(Stage s, float x, float y)
    {
        var colour = s.Dice.Count(0, 3) switch { 0 => s.Fold.Body, 1 => s.Fold.Accent.Tone(-.25f), 2 => s.Fold.Near.Tone(.35f), _ => s.Fold.Far.Tone(.15f) };
        var (wide, high) = (s.Dice.Between(15, 26), s.Dice.Between(24, 50));
        switch (s.Dice.Count(0, 3))
        {
            case 0: // A jar.
                var (belly, neck, right) = (y - high * .7f, y - high * .84f, x + wide);
                s.Polygon(colour, x, y, x - 2, belly, x + 4, neck, right - 4, neck, right + 2, belly, right, y);
                s.Polygon(colour.Tone(.4f), x + 3, y - 3, x + 2, y - high * .66f, x + 7, belly, x + 7, y - 3);
                s.Polygon(s.Fold.Dark.Tone(.2f), x + 3, neck, right - 3, neck, right - 3, y - high, x + 3, y - high);
                break;
            case 1: // Books.
                for (var i = 0; i < 3; i++)
                {
                    var book = i == 1 ? colour.Tone(-.25f) : colour.Tone(i * .12f);
                    s.Polygon(book, x + i * 9, y, x + i * 9, y - high + i * 5, x + i * 9 + 8, y - high + i * 5, x + i * 9 + 8, y);
                    s.Line(s.Fold.Glow.Alpha(.5f), 1.4f, new(x + i * 9 + 1, y - high * .7f), new(x + i * 9 + 7, y - high * .7f));
                }

                return 32;
            case 2: // A cup.
                s.Polygon(colour.Tone(.2f), x, y - high * .45f, x + wide, y - high * .45f, x + wide * .8f, y, x + wide * .2f, y);
                s.Polygon(colour.Tone(-.2f), x + wide * .5f, y - high * .45f, x + wide, y - high * .45f, x + wide * .8f, y, x + wide * .5f, y);
                break;
            default: // A candle.
                s.Polygon(s.Fold.Accent.Tone(.2f), x + 4, y, x + 4, y - high * .6f, x + 13, y - high * .6f, x + 13, y);
                Lights.Glow(s.Canvas, x + 8.5f, y - high * .78f, 34, s.Fold.Glow.Alpha(.7f), SKBlendMode.Plus);
                s.Polygon(s.Fold.Glow.Tone(.4f), x + 8.5f, y - high, x + 4, y - high * .72f, x + 8.5f, y - high * .62f, x + 13, y - high * .72f);
                break;
        }

        return wide + s.Dice.Between(4, 12);
    }

    /// <summary>Boards that run away from us.</summary>
    private static void Floor(Stage s, Ground g)
    {
        using var floor = Craft.Make(b => b.AddRect(new(-40, g.Y, s.Width + 40, s.Height + 40)));
        Paper.Sheet(s.Canvas, floor, g.Colour, 8);
        for (var i = -6; i <= 6; i++)
            s.Line(g.Colour.Tone(-.34f).Alpha(.6f), 2, new(s.Width / 2 + i * s.Width * .11f, g.Y + 1), new(s.Width / 2 + i * s.Width * .2f, s.Height));
        s.Line(g.Colour.Tone(.4f).Alpha(.5f), 1.6f, new(0, g.Y + 2), new(s.Width, g.Y + 2));
    }

    /// <summary>Market stalls: striped roofs over dark counters, each with its lamp.</summary>
    private static void Stalls(Stage s, Ground g)
    {
        for (var x = s.Dice.Between(-70, -20); x < s.Width + 20;)
        {
            var (wide, y) = (s.Dice.Between(120, 170), g.Y + s.Dice.Swing(14));
            using (var stall = Craft.Make(b => b.AddRect(new(x + 8, y, x + wide - 8, s.Height + 40)))) Paper.Sheet(s.Canvas, stall, g.Colour.Tone(-.25f), 8);
            Lights.Glow(s.Canvas, x + wide / 2, y + 34, 60, s.Fold.Glow.Alpha(.55f), SKBlendMode.Plus);
            s.Disc(s.Fold.Glow.Tone(.2f), x + wide / 2, y + 30, 6);
            for (var i = 0; i < 6; i++)
            {
                var colour = (i % 2 == 0 ? s.Fold.Body : s.Fold.Accent).Tone(-.12f * (1 - g.Near));
                float a = x + i * wide / 6, b = x + (i + 1) * wide / 6, left = x + wide * (.12f + i * .127f), right = x + wide * (.12f + (i + 1) * .127f);
                s.Polygon(colour, left, y - 36, right, y - 36, b, y + 4, (a + b) / 2, y + 16, a, y + 4);
            }

            s.Polygon(g.Colour.Tone(.2f), x, y + 62, x + wide, y + 62, x + wide, y + 72, x, y + 72);
            x += wide + s.Dice.Between(10, 40);
        }

        Hills(s, g with { Y = g.Y + 96 });
    }
}
