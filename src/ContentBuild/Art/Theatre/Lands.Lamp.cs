using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>The town of the lamps.</summary>
public static partial class Lands
{
    private static void Roofs(Stage s, Ground g)
    {
        var x = -30f;
        var windows = new List<SKPoint>();
        Sheet(s, g, g.Y + 20, b =>
        {
            while (x < s.Width + 30)
            {
                var (wide, high, wall) = (s.Dice.Between(58, 112), s.Dice.Between(24, 52), g.Y + s.Dice.Swing(20));
                b.LineTo(x, wall);
                // Eaves reach out and curl up a little.
                b.LineTo(x - 7, wall - 2);
                b.QuadTo(x + wide * .3f, wall - high * .35f, x + wide * .5f, wall - high);
                if (s.Dice.Happens(.4f))
                {
                    b.LineTo(x + wide * .62f, wall - high * .72f);
                    b.LineTo(x + wide * .62f, wall - high * 1.15f);
                    b.LineTo(x + wide * .74f, wall - high * 1.15f);
                    b.LineTo(x + wide * .74f, wall - high * .42f);
                }

                b.QuadTo(x + wide * .75f, wall - high * .35f, x + wide + 7, wall - 2);
                b.LineTo(x + wide, wall);
                for (var w = x + 14; w < x + wide - 20; w += 24) if (s.Dice.Happens(.55f)) windows.Add(new(w, wall + 14));
                x += wide;
            }
        });
        foreach (var w in windows) Window(s, w.X, w.Y, 11, 15, g.Near);
    }

    private static void Towers(Stage s, Ground g)
    {
        var x = -30f;
        var windows = new List<SKPoint>();
        Sheet(s, g, g.Y + 30, b =>
        {
            while (x < s.Width + 30)
            {
                var (wide, high) = (s.Dice.Between(30, 54), s.Dice.Between(10, 130) * (1.1f - g.Near * .5f));
                var top = g.Y - high;
                b.LineTo(x, top);
                b.LineTo(x - 6, top);
                b.LineTo(x + wide / 2, top - s.Dice.Between(34, 60));
                b.LineTo(x + wide + 6, top);
                b.LineTo(x + wide, top);
                for (var y = top + 16; y < g.Y; y += 32) if (s.Dice.Happens(.7f)) windows.Add(new(x + wide / 2 - 5, y));
                x += wide;
                b.LineTo(x, g.Y + 12);
                b.LineTo(x += s.Dice.Between(10, 60), g.Y + 12);
            }
        });
        foreach (var w in windows) Window(s, w.X, w.Y, 10, 17, g.Near);
    }

    /// <summary>A street that climbs in soft bends from one level stretch to the next, with a lamp on each. Steps would look like a broken picture.</summary>
    private static void Lanes(Stage s, Ground g)
    {
        const float Reach = 54;
        var (x, y) = (-30f, g.Y + 36);
        var way = s.Dice.Happens(.5f) ? -1 : 1;
        var lamps = new List<SKPoint>();
        Sheet(s, g, y, b =>
        {
            while (x < s.Width + 30)
            {
                var level = s.Dice.Between(70, 130);
                lamps.Add(new(x + level / 2, y));
                b.LineTo(x += level, y);
                if (MathF.Abs(y + way * 24 - g.Y) > Reach) way = -way;
                var (next, run) = (Math.Clamp(y + way * s.Dice.Between(32, 64), g.Y - Reach, g.Y + Reach), s.Dice.Between(70, 110));
                b.CubicTo(x + run * .45f, y, x + run * .55f, next, x += run, y = next);
            }
        });
        foreach (var lamp in lamps)
        {
            s.Polygon(g.Colour, lamp.X - 2, lamp.Y + 2, lamp.X - 2, lamp.Y - 34, lamp.X + 2, lamp.Y - 34, lamp.X + 2, lamp.Y + 2);
            Window(s, lamp.X - 5, lamp.Y - 48, 10, 14, g.Near);
        }
    }

    /// <summary>Somebody is at home.</summary>
    private static void Window(Stage s, float x, float y, float w, float h, float near)
    {
        var light = s.Fold.Glow.Mix(s.Fold.Accent, .3f);
        s.Disc(light.Alpha(.28f), x + w / 2, y + h / 2, w * 1.3f, 7, SKBlendMode.Plus);
        using var paint = new Brush(light.Tone(-.1f - .15f * (1 - near)));
        s.Canvas.DrawRoundRect(x, y, w, h, 2, 2, paint);
        s.Polygon(s.Fold.Dark.Alpha(.6f), x + w / 2 - .8f, y, x + w / 2 + .8f, y, x + w / 2 + .8f, y + h, x + w / 2 - .8f, y + h);
    }
}
