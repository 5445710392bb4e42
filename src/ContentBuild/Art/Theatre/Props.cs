using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Things that make a place: they hang, stand and fly between the land and the figure.</summary>
public static partial class Props
{
    public static readonly IReadOnlyDictionary<string, Action<Stage>> All = new Dictionary<string, Action<Stage>>
    {
        ["lamps"] = LampString,
        ["smoke"] = Smoke,
        ["kites"] = s => Scatter(s, 3, .08f, .34f, SmallKite),
        ["flags"] = Flags,
        ["rockets"] = s => Scatter(s, 4, .05f, .40f, Rocket),
        ["bells"] = Bells,
        ["fish"] = s => Scatter(s, 9, .12f, .62f, Fish),
        ["boats"] = s => Scatter(s, 3, .50f, .60f, Boat),
        ["beams"] = Beams,
        ["vines"] = Vines,
        ["mushrooms"] = s => Scatter(s, 6, .74f, .84f, Mushroom),
        ["birds"] = s => Scatter(s, 7, .06f, .36f, Bird),
        ["letters"] = s => Scatter(s, 7, .05f, .62f, Letter),
        ["stars"] = s => Scatter(s, 26, .01f, .42f, Twinkle),
        ["threads"] = Threads,
        ["eyes"] = s => Scatter(s, 7, .42f, .74f, Eyes),
        ["pans"] = Pans,
        ["tools"] = Tools,
        ["greatbell"] = GreatBell,
        ["ink"] = s => Scatter(s, 12, .04f, .64f, Blot),
    };

    /// <summary>Scatters things at the edges rather than where the figure stands.</summary>
    private static void Scatter(Stage s, int count, float top, float bottom, Action<Stage> draw)
    {
        for (var i = 0; i < count; i++)
        {
            var x = s.Dice.Next();
            x = i % 2 == 0 ? x * .34f : 1 - x * .34f;
            s.Canvas.Save();
            s.Canvas.Translate(s.Width * x, s.Height * s.Dice.Between(top, bottom));
            s.Canvas.Scale(s.Dice.Between(.75f, 1.35f));
            draw(s);
            s.Canvas.Restore();
        }
    }

    /// <summary>A slack line from edge to edge, with things at even steps.</summary>
    private static void Hang(Stage s, float left, float right, float slack, int count, Action<int> draw)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(-10, left);
        builder.QuadTo(s.Width / 2, (left + right) / 2 + slack * 2, s.Width + 10, right);
        using var path = builder.Detach();
        s.Line(s.Fold.Dark.Alpha(.85f), 2.4f, path);
        for (var i = 0; i < count; i++)
        {
            var t = (i + .5f) / count;
            s.Canvas.Save();
            s.Canvas.Translate(-10 + t * (s.Width + 20), (1 - t) * (1 - t) * left + 2 * t * (1 - t) * ((left + right) / 2 + slack * 2) + t * t * right);
            draw(i);
            s.Canvas.Restore();
        }
    }

    private static void LampString(Stage s)
    {
        var (left, right) = (s.Dice.Between(30, 110), s.Dice.Between(30, 110));
        Hang(s, left, right, 26, 6, i =>
        {
            var (r, colour) = (s.Dice.Between(12, 17), i % 2 == 0 ? s.Fold.Body.Tone(.2f) : s.Fold.Accent);
            s.Line(s.Fold.Dark, 1.6f, new(0, 0), new(0, 9));
            Lights.Glow(s.Canvas, 0, 9 + r, r * 3.2f, s.Fold.Glow.Alpha(.6f), SKBlendMode.Plus);
            s.Polygon(colour, -r, 9 + r, -r * .6f, 9, r * .6f, 9, r, 9 + r, r * .6f, 9 + r * 2, -r * .6f, 9 + r * 2);
            s.Polygon(colour.Tone(.45f), -r * .35f, 9 + r, 0, 9, r * .35f, 9 + r, 0, 9 + r * 2);
            s.Line(s.Fold.Accent, 1.4f, new(0, 9 + r * 2), new(0, 17 + r * 2));
        });
    }

    private static void Flags(Stage s)
    {
        foreach (var row in new[] { 0, 1 })
            Hang(s, s.Dice.Between(24, 60) + row * 60, s.Dice.Between(24, 60) + row * 60, 20, 11, i =>
            {
                var colour = (i % 3) switch { 0 => s.Fold.Body, 1 => s.Fold.Accent, _ => s.Fold.Near.Tone(.3f) };
                s.Polygon(colour, -14, 0, 14, 0, 0, 30);
                s.Polygon(colour.Tone(-.2f), 0, 0, 14, 0, 0, 30);
            });
    }

    private static void Bells(Stage s)
    {
        for (var i = 0; i < 4; i++)
        {
            var x = s.Width * (i + .5f) / 4 + s.Dice.Swing(20);
            var (y, r) = (s.Dice.Between(24, 96) + (i is 1 or 2 ? -10 : 50), s.Dice.Between(17, 26));
            s.Line(s.Fold.Dark.Alpha(.8f), 2.2f, new(x, -5), new(x, y));
            using var builder = new SKPathBuilder();
            builder.MoveTo(x - r * 1.15f, y + r * 1.9f);
            builder.CubicTo(x - r * .7f, y + r * 1.3f, x - r * .95f, y, x, y);
            builder.CubicTo(x + r * .95f, y, x + r * .7f, y + r * 1.3f, x + r * 1.15f, y + r * 1.9f);
            builder.Close();
            using var path = builder.Detach();
            s.Disc(s.Fold.Dark, x, y + r * 2, r * .26f);
            Paper.Sheet(s.Canvas, path, s.Fold.Near.Tone(.34f), 5);
            var (band, hem) = (y + r * 1.5f, y + r * 1.66f);
            s.Polygon(s.Fold.Accent.Alpha(.55f), x - r * .9f, band, x + r * .9f, band, x + r * .96f, hem, x - r * .96f, hem);
        }
    }

    /// <summary>One bell for a whole town, above everything.</summary>
    private static void GreatBell(Stage s)
    {
        var (x, y, r) = (s.Width / 2, s.Height * .04f, s.Width * .17f);
        s.Line(s.Fold.Dark, 14, new(-10, y), new(s.Width + 10, y));
        s.Disc(s.Fold.Dark, x, y + r * 2.02f, r * .2f);
        using var bell = Craft.Make(b =>
        {
            b.MoveTo(x - r * 1.1f, y + r * 1.9f);
            b.CubicTo(x - r * .68f, y + r * 1.3f, x - r * .9f, y + r * .1f, x, y + r * .06f);
            b.CubicTo(x + r * .9f, y + r * .1f, x + r * .68f, y + r * 1.3f, x + r * 1.1f, y + r * 1.9f);
            b.Close();
        });
        Paper.Sheet(s.Canvas, bell, s.Fold.Accent.Mix(s.Fold.Glow, .4f).Tone(-.3f), 12);
        s.Polygon(s.Fold.Glow.Alpha(.45f), x - r * .62f, y + r * .6f, x - r * .4f, y + r * .34f, x - r * .46f, y + r * 1.7f, x - r * .78f, y + r * 1.74f);
        foreach (var at in new[] { 1.5f, 1.66f }) s.Line(s.Fold.Dark.Alpha(.5f), 3, new(x - r * .84f, y + r * at), new(x + r * .84f, y + r * at));
    }

    /// <summary>A rail with what a kitchen needs.</summary>
    private static void Pans(Stage s) => Rail(s, 7, i =>
    {
        var (r, metal) = (s.Dice.Between(13, 22), (i % 3 == 0 ? s.Fold.Accent : s.Fold.Near.Tone(.3f)).Tone(-.2f));
        s.Line(s.Fold.Dark, 4, new(0, 0), new(0, 26));
        if (i % 2 == 0)
        {
            s.Disc(metal, 0, 26 + r, r);
            s.Disc(metal.Tone(.3f), -r * .15f, 26 + r * .85f, r * .66f);
        }
        else
        {
            s.Polygon(metal, -r, 26, r, 26, r * .8f, 26 + r * 1.3f, -r * .8f, 26 + r * 1.3f);
            s.Polygon(metal.Tone(.35f), -r * .8f, 29, -r * .3f, 29, -r * .3f, 24 + r * 1.2f, -r * .66f, 24 + r * 1.2f);
        }
    });

    /// <summary>Scissors, rulers and folding bones on their nails.</summary>
    private static void Tools(Stage s) => Rail(s, 8, i =>
    {
        var (steel, wood) = (s.Fold.Glow.Mix(s.Fold.Near, .45f), s.Fold.Body.Tone(-.2f));
        s.Canvas.RotateDegrees(s.Dice.Swing(5));
        switch (i % 3)
        {
            case 0:
                s.Polygon(steel, 0, 24, -9, 66, -4, 66, 3, 28);
                s.Polygon(steel.Tone(-.25f), 0, 24, 9, 66, 4, 66, -3, 28);
                foreach (var x in new[] { -7, 7 })
                {
                    using var ring = Craft.Make(b => b.AddCircle(x, 14, 7));
                    s.Line(wood, 4, ring);
                }

                break;
            case 1:
                s.Polygon(wood.Tone(.25f), -6, 4, 6, 4, 6, 74, -6, 74);
                for (var y = 12; y < 72; y += 8) s.Line(s.Fold.Dark.Alpha(.6f), 1.4f, new(-6, y), new(y % 16 == 4 ? 1 : -2, y));
                break;
            default:
                s.Polygon(wood, -4, 4, 4, 4, 5, 34, -5, 34);
                s.Polygon(steel, -9, 34, 9, 34, 7, 58, 0, 64, -7, 58);
                break;
        }
    });

    /// <summary>Things on nails at both sides; the middle belongs to whoever stands there.</summary>
    private static void Rail(Stage s, int count, Action<int> draw)
    {
        var y = s.Height * .07f;
        s.Line(s.Fold.Dark.Mix(s.Fold.Near, .4f), 5, new(-10, y), new(s.Width + 10, y));
        for (var i = 0; i < count; i++)
        {
            var t = (i + .5f) / count;
            s.Canvas.Save();
            s.Canvas.Translate(s.Width * t, y);
            s.Canvas.Scale(MathF.Abs(t - .5f) < .2f ? .8f : 1.15f);
            draw(i);
            s.Canvas.Restore();
        }
    }

    private static void Threads(Stage s)
    {
        for (var x = s.Dice.Between(14, 40); x < s.Width; x += s.Dice.Between(44, 76))
        {
            var length = s.Dice.Between(30, 180) * (.4f + 1.2f * MathF.Abs(x / s.Width - .5f));
            s.Line(s.Fold.Accent.Alpha(.45f), 1.3f, new(x, -5), new(x, length));
            s.Canvas.Save();
            s.Canvas.Translate(x, length + 8);
            s.Canvas.RotateDegrees(s.Dice.Swing(20));
            s.Polygon(s.Fold.Accent.Tone(.2f), 0, -11, 8, 0, 0, 11, 0, -11);
            s.Polygon(s.Fold.Accent.Tone(-.15f), 0, -11, -8, 0, 0, 11, 0, -11);
            s.Canvas.Restore();
        }
    }

    private static void Beams(Stage s)
    {
        for (var i = 0; i < 4; i++)
        {
            var (x, wide) = (s.Width * (.1f + i * .26f) + s.Dice.Swing(30), s.Dice.Between(16, 46));
            using var paint = new Brush { BlendMode = SKBlendMode.Plus, Shader = Tint.Down(0, s.Height * .8f, s.Fold.Glow.Alpha(.34f), s.Fold.Glow.Alpha(0)) };
            using var builder = new SKPathBuilder();
            builder.AddPoly([new(x, -5), new(x + wide, -5), new(x + wide * 2.6f - 90, s.Height * .8f), new(x - wide - 90, s.Height * .8f)]);
            using var path = builder.Detach();
            s.Canvas.DrawPath(path, paint);
        }
    }

    private static void Vines(Stage s)
    {
        for (var x = s.Dice.Between(0, 30); x < s.Width; x += s.Dice.Between(26, 60))
        {
            var length = s.Dice.Between(40, 200) * (.25f + 1.5f * MathF.Abs(x / s.Width - .5f));
            s.Line(s.Fold.Dark.Mix(s.Fold.Near, .5f), 2.4f, new(x, -5), new(x + 5, length));
            for (var y = 8f; y < length; y += 15)
            {
                var (side, colour) = ((int)(y / 15) % 2 == 0 ? 1 : -1, s.Fold.Near.Tone(s.Dice.Between(0, .28f)));
                s.Polygon(colour, x + 3, y, x + 3 + side * 13, y - 3, x + 3 + side * 17, y + 9, x + 3 + side * 6, y + 9);
            }
        }
    }

    private static void Smoke(Stage s)
    {
        foreach (var side in new[] { .16f, .84f })
        {
            var (x, y) = (s.Width * side + s.Dice.Swing(24), s.Height * .56f);
            for (var i = 0; i < 9; i++)
            {
                s.Disc(s.Fold.Sky[1].Tone(.3f).Alpha(.24f), x, y, 9 + i * 4.2f, 5 + i);
                x += s.Dice.Swing(10) + 5;
                y -= 20 + i * 2.4f;
            }
        }
    }
}
