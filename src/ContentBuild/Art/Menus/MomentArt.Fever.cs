using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;
using static Sixfold.ContentBuild.Art.SeasonBoard;

namespace Sixfold.ContentBuild.Art;

/// <summary>The wheel of lanterns, and the street that stays awake for it.</summary>
public static partial class MomentArt
{
    public static IEnumerable<Drawing> Fever(Workshop w) =>
    [
        Sheet("wheel", 560, 560, Wheel),
        Sheet("stand", 480, 462, Stand),
        Sheet("street", 640, 220, Street),
        Sheet("pointer", 90, 100, Pointer),
    ];

    /// <summary>What hangs on the wheel.</summary>
    public static IEnumerable<Drawing> Rates(Workshop w) => Lamps.Select(l => Rate(w, l.Rate));

    private static readonly (int Rate, SKColor Paper, SKColor Light)[] Lamps =
    [
        (1, new(62, 40, 84), default), (2, new(236, 122, 30), new(255, 206, 92)),
        (3, new(226, 66, 40), new(255, 176, 76)), (4, new(214, 44, 62), new(255, 166, 84)),
        (5, new(206, 28, 92), new(255, 150, 92)), (6, new(172, 40, 140), new(255, 160, 120)),
        (7, new(232, 96, 30), new(255, 200, 100)), (8, new(255, 146, 24), new(255, 226, 104)),
    ];

    private static Drawing Rate(Workshop w, int rate) => Sheet($"seasonevent@feverroulette_{rate:D2}", 300, 320, c =>
    {
        var (_, paper, light) = Lamps.First(l => l.Rate == rate);
        c.Translate(150, 70);
        Lantern(c, 126, 160, paper, light, rate == 1 ? new(48, 28, 68) : new(120, 34, 72), rate > 1);
        if (rate > 1) w.Letters.Draw(c, "×" + rate, 0, 101, 53, SKColors.White, new(255, 246, 214), 7);
    });

    private static SKPoint Turn(float eighth, float radius) => new(radius * MathF.Sin(eighth * MathF.Tau / 8), -radius * MathF.Cos(eighth * MathF.Tau / 8));

    /// <summary>Eight equal sails of paper between gold spokes. The lanterns hang from their ends.</summary>
    private static void Wheel(SKCanvas c)
    {
        const float R = 240;
        c.Translate(280, 280);
        using (var all = Flat([.. Enumerable.Range(0, 8).Select(i => Turn(i, R))])) Shadow(c, all, 10, 12, .8f);
        for (var i = 0; i < 8; i++)
        {
            var colour = (i % 2 == 0 ? new SKColor(128, 38, 84) : new SKColor(84, 36, 102)).Tone(-.05f * MathF.Cos(i * MathF.Tau / 8));
            var middle = Turn(i + .5f, R * .9239f);
            Face(c, colour.Tone(.1f), default, Turn(i, R), middle);
            Face(c, colour.Tone(-.12f), default, middle, Turn(i + 1, R));
        }

        Lights.Glow(c, 0, 0, 200, new SKColor(255, 170, 80).Alpha(.55f), SKBlendMode.Plus);
        SKPoint[] rim = [.. Enumerable.Range(0, 8).Select(i => Turn(i, R))];
        Stroke(c, new(120, 58, 30), 13, rim);
        Stroke(c, Gold, 9, rim);
        Stroke(c, Light, 2.5f, [.. Enumerable.Range(0, 8).Select(i => Turn(i, R + 2.5f))]);
        for (var i = 0; i < 8; i++)
        {
            Stroke(c, new(120, 58, 30), 11, default, Turn(i, R));
            Stroke(c, Gold, 7, default, Turn(i, R));
            Stroke(c, Light, 2, Turn(i - .06f, 30), Turn(i - .008f, R));
            foreach (var t in new[] { .25f, .5f, .75f })
            {
                var (a, b) = (Turn(i, R), Turn(i + 1, R));
                var (x, y) = (a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t);
                Lights.Glow(c, x, y, 16, new SKColor(255, 220, 130).Alpha(.9f), SKBlendMode.Plus);
                Paper.Polygon(c, new(255, 250, 224), x, y - 6, x + 5, y, x, y + 6, x - 5, y);
            }
        }

        // The hub is a token.
        foreach (var (size, down, colour) in new[] { (58f, 4, new SKColor(110, 40, 40)), (54f, 0, Gold) })
        {
            var corners = Enumerable.Range(0, 6).Select(i => i * MathF.Tau / 6).Select(a => new SKPoint(size * MathF.Sin(a), -size * MathF.Cos(a) + down));
            using var six = Flat([.. corners]);
            Paper.Facet(c, six, colour, 0, 1);
        }

        c.Translate(-56, -56);
        c.Scale(112 / 24f);
        Token(c, Core);
    }

    private static void Stand(SKCanvas c)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var (x, y) = (240f, 20f);
            Face(c, new SKColor(140, 66, 110), new(x - 12, y), new(x + 12, y), new(x + side * 200 + 18, 510), new(x + side * 200 - 18, 510));
            Stroke(c, Gold.Tone(-.1f), 2.5f, new(x + side * 12, y), new(x + side * 200 + side * 18, 510));
        }

        Face(c, new SKColor(150, 70, 112), new(92, 360), new(388, 360), new(394, 380), new(86, 380));
        Stroke(c, Gold.Tone(-.1f), 2, new(92, 360), new(388, 360));
    }

    /// <summary>Two rows of roofs. Nobody is asleep.</summary>
    private static void Street(SKCanvas c)
    {
        var dice = new Dice("fever street");
        foreach (var (ground, colour, window, most) in new[]
        {
            (150f, new SKColor(92, 38, 92), new SKColor(255, 150, 80), 74f), (220, new(58, 24, 74), new(255, 196, 96), 92),
        })
        {
            Lights.Glow(c, 320, ground - 20, 330, new SKColor(255, 140, 80).Alpha(.16f));
            for (var x = -20f; x < 660;)
            {
                var wide = 54 + 34 * dice.Next();
                var (high, roof) = (most * (.55f + .45f * dice.Next()), 26 + 16 * dice.Next());
                var (l, r, top, mid) = (x, x + wide, ground - high, x + wide / 2);
                using (var all = Flat(new(l, 222), new(l, top), new(mid, top - roof), new(r, top), new(r, 222))) Shadow(c, all, 0, 5, .55f);
                Face(c, colour.Tone(-.06f), new(l, 222), new(l, top), new(r, top), new(r, 222));
                Face(c, colour.Tone(.26f), new(l - 5, top + 5), new(mid, top - roof), new(mid, top + 5));
                Face(c, colour.Tone(.06f), new(r + 5, top + 5), new(mid, top - roof), new(mid, top + 5));
                Stroke(c, new SKColor(255, 196, 130).Alpha(.55f), 1.4f, new(l - 5, top + 5), new(mid, top - roof), new(r + 5, top + 5));
                for (var wx = l + 11; wx < r - 12; wx += 18)
                    for (var wy = top + 16; wy < ground - 8; wy += 24)
                    {
                        if (dice.Next() < .2f) continue;
                        Lights.Glow(c, wx + 4, wy + 5, 13, window.Alpha(.5f));
                        Paper.Polygon(c, window, wx, wy + 11, wx, wy + 2, wx + 4, wy - 2, wx + 8, wy + 2, wx + 8, wy + 11);
                    }

                x += wide + 1;
            }
        }

        using var fade = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = Tint.Down(168, 218, SKColors.White, SKColor.Empty) };
        c.DrawRect(-20, 0, 680, 230, fade);
    }

    private static void Pointer(SKCanvas c)
    {
        Lights.Glow(c, 45, 44, 44, new SKColor(255, 190, 90).Alpha(.9f), SKBlendMode.Plus);
        using (var all = Flat(new(45, 94), new(14, 34), new(45, 8), new(76, 34))) Shadow(c, all, 4, 4, .8f);
        Face(c, Cream, new(45, 94), new(14, 34), new(45, 8));
        Face(c, Gold, new(45, 94), new(76, 34), new(45, 8));
        Face(c, Ember, new(45, 66), new(30, 36), new(45, 22));
        Face(c, Ember.Tone(-.25f), new(45, 66), new(60, 36), new(45, 22));
        Stroke(c, new(255, 250, 230), 2.5f, new(45, 94), new(14, 34), new(45, 8), new(76, 34), new(45, 94));
    }
}
