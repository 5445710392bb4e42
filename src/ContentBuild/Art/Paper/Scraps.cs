using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What flies when paper meets paper: torn shreds, folded stars, shields and ink. White, for effects to tint.</summary>
public static class Scraps
{
    private static readonly SKColor Sheet = new(255, 250, 240);

    public static IEnumerable<Drawing> All() =>
    [
        Shred("scrap1", [new(8, 14), new(62, 6), new(70, 46), new(22, 66)], new(36, 12), new(46, 58)),
        Shred("scrap2", [new(36, 4), new(72, 58), new(10, 66)], new(36, 4), new(40, 62)),
        Shred("scrap3", [new(4, 30), new(34, 12), new(74, 22), new(68, 44), new(38, 36), new(10, 54)], new(34, 12), new(38, 36)),
        Easel.Draw("strip", 320, 48, Strip),
        // Plate and burst fill the screen now and then.
        Easel.Draw("plate", 320, 48, 3, Strip),
        Easel.Draw("burst", 320, 320, 3, c => Star(c, 160, 13, 150, 66, "burst")),
        // Frames round a circle of the board, and round a card.
        Frame("rim", 280, 330, inside => Hexagon(140, 165, 132 - inside, 156 - inside * 1.18f)),
        Frame("frame", 252, 318, inside => Box(8 + inside, 8 + inside, 244 - inside, 310 - inside)),
        Easel.Draw("blot", 224, 224, 4, Blot),
        Easel.Draw("dart", 96, 192, Dart),
        Easel.Draw("screen", 272, 324, 2, Screen),
        Easel.Draw("leaf", 64, 64, Leaf),
    ];

    /// <summary>A torn piece with one fold: its fibres show white around the printed side.</summary>
    private static Drawing Shred(string name, SKPoint[] corners, SKPoint foldFrom, SKPoint foldTo) => Easel.Draw(name, 78, 72, c =>
    {
        var dice = new Dice(name);
        Fill(c, Ragged(corners, 3.4f, dice), Tint.Dark.Alpha(.55f), 2.2f);
        Fill(c, Ragged(corners, 2.6f, dice), Sheet, 0);
        using var inner = Ragged(Inset(corners, .82f), 2.2f, dice);
        c.Save();
        c.ClipPath(inner, antialias: true);
        c.Clear(Sheet.Tone(-.16f));
        // Beyond the fold the paper turns away from the light.
        var way = foldTo - foldFrom;
        var beyond = new SKPoint(-way.Y * 2, way.X * 2);
        using var turned = Craft.Flat(foldFrom, foldTo, foldTo + beyond, foldFrom + beyond);
        Fill(c, turned, Sheet.Tone(-.42f), 0);
        c.Restore();
    });

    /// <summary>A long shred that runs out to both ends, for cuts and trails.</summary>
    private static void Strip(SKCanvas c)
    {
        var dice = new Dice("strip");
        SKPoint[] corners = [new(2, 26), new(90, 8), new(210, 6), new(318, 20), new(220, 40), new(100, 42)];
        Fill(c, Ragged(corners, 3, dice), Tint.Dark.Alpha(.5f), 2);
        Fill(c, Ragged(corners, 2.6f, dice), Sheet, 0);
        Paper.Polygon(c, Sheet.Tone(-.26f), 30, 27, 100, 26, 210, 24, 290, 22, 212, 34, 104, 36);
    }

    /// <summary>A star of folded points, each with a lit and a shaded half.</summary>
    private static void Star(SKCanvas c, float middle, int points, float reach, float heart, string name)
    {
        var dice = new Dice(name);
        var lengths = Enumerable.Range(0, points).Select(i => reach * (i % 2 == 0 ? 1 : .8f) * dice.Between(.86f, 1)).ToArray();
        foreach (var (grow, shadow) in new[] { (5f, true), (0f, false) })
            for (var i = 0; i < points; i++)
            {
                var (tip, left, right) = (At(i, lengths[i] + grow), At(i - .5f, heart + grow), At(i + .5f, heart + grow));
                if (shadow)
                {
                    Paper.Polygon(c, Tint.Dark.Alpha(.6f), middle, middle, left.X, left.Y, tip.X, tip.Y, right.X, right.Y);
                    continue;
                }

                // Lit from above left, as everything here.
                var light = .5f - .5f * MathF.Sin((i / (float)points) * MathF.Tau + .9f);
                Paper.Polygon(c, Sheet.Tone(-.05f - .12f * light), middle, middle, left.X, left.Y, tip.X, tip.Y);
                Paper.Polygon(c, Sheet.Tone(-.22f - .2f * light), middle, middle, tip.X, tip.Y, right.X, right.Y);
            }

        SKPoint At(float i, float radius)
        {
            var (sin, cos) = MathF.SinCos(i / points * MathF.Tau);
            return new(middle + cos * radius, middle + sin * radius);
        }
    }

    /// <summary>A torn frame. Each side is folded along its middle, so one slope of it catches the light.</summary>
    /// <param name="name">Of the drawing.</param>
    /// <param name="width">Of the drawing.</param>
    /// <param name="height">Of the drawing.</param>
    /// <param name="corners">At this distance inside the outer edge.</param>
    private static Drawing Frame(string name, int width, int height, Func<float, SKPoint[]> corners) => Easel.Draw(name, width, height, 2, c =>
    {
        var dice = new Dice(name);
        using var ring = Ragged(corners(0), 6, dice).Op(Ragged(corners(28), 6, dice), SKPathOp.Difference);
        using var printed = Ragged(corners(5), 3, dice).Op(Ragged(corners(24), 3, dice), SKPathOp.Difference);
        Fill(c, ring, Tint.Dark.Alpha(.6f), 4);
        Fill(c, ring, Sheet, 0);
        c.Save();
        c.ClipPath(printed, antialias: true);
        var (rims, folds, hearts) = (corners(-8), corners(14), corners(36));
        for (var i = 0; i < folds.Length; i++)
        {
            var next = (i + 1) % folds.Length;
            var outwards = new SKPoint(folds[i].X + folds[next].X - width, folds[i].Y + folds[next].Y - height);
            // Lit from above left, as everything here.
            var light = -.7f * (outwards.X + outwards.Y) / outwards.Length;
            Slope(rims, folds, -.24f + .2f * light);
            Slope(folds, hearts, -.3f - .2f * light);

            void Slope(SKPoint[] from, SKPoint[] to, float tone) =>
                Paper.Polygon(c, Sheet.Tone(tone), from[i].X, from[i].Y, from[next].X, from[next].Y, to[next].X, to[next].Y, to[i].X, to[i].Y);
        }

        c.Restore();
    });

    private static void Blot(SKCanvas c)
    {
        var dice = new Dice("blot");
        using var ink = new Brush(SKColors.White);
        using var builder = new SKPathBuilder();
        const int arms = 15;
        SKPoint At(float i, float radius) => new(112 + MathF.Cos(i / arms * MathF.Tau) * radius, 112 + MathF.Sin(i / arms * MathF.Tau) * radius);
        builder.MoveTo(At(-.5f, 44));
        for (var i = 0; i < arms; i++)
        {
            var reach = dice.Between(58, 100);
            builder.QuadTo(At(i - .12f, reach * .62f), At(i, reach));
            builder.QuadTo(At(i + .12f, reach * .62f), At(i + .5f, dice.Between(40, 50)));
            var drop = At(i + dice.Swing(.1f), reach + dice.Between(2, 9));
            c.DrawCircle(drop, dice.Between(2, 6), ink);
        }

        builder.Close();
        using var path = builder.Detach();
        c.DrawPath(path, ink);
    }

    /// <summary>A folded dart that flies upwards.</summary>
    private static void Dart(SKCanvas c)
    {
        Paper.Polygon(c, Tint.Dark.Alpha(.6f), 48, 0, 95, 170, 56, 150, 48, 191, 40, 150, 1, 170);
        Paper.Polygon(c, Sheet, 48, 6, 6, 164, 40, 144);
        Paper.Polygon(c, Sheet.Tone(-.3f), 48, 6, 90, 164, 56, 144);
        Paper.Polygon(c, Sheet.Tone(-.14f), 48, 6, 40, 144, 48, 182);
        Paper.Polygon(c, Sheet.Tone(-.5f), 48, 6, 56, 144, 48, 182);
    }

    /// <summary>A pleated shield as large as a circle.</summary>
    private static void Screen(SKCanvas c)
    {
        var dice = new Dice("screen");
        var corners = Hexagon(136, 162, 128, 154);
        Fill(c, Ragged(corners, 3, dice), Tint.Dark.Alpha(.6f), 3);
        using var sheet = Ragged(corners, 3, dice);
        Fill(c, sheet, Sheet, 0);
        using var inner = Ragged(Hexagon(136, 162, 116, 140), 2, dice);
        c.Save();
        c.ClipPath(inner, antialias: true);
        for (var i = 0; i < 8; i++)
        {
            var x = 8 + i * 32;
            Paper.Polygon(c, Sheet.Tone(i % 2 == 0 ? -.08f : -.34f), x, 0, x + 32, 0, x + 32, 324, x, 324);
        }

        c.Restore();
        using var line = new Pen(3, Sheet);
        c.DrawPath(inner, line);
    }

    private static void Leaf(SKCanvas c)
    {
        Paper.Polygon(c, Tint.Dark.Alpha(.5f), 32, 0, 60, 30, 32, 63, 4, 30);
        Paper.Polygon(c, Sheet, 32, 4, 8, 30, 32, 58);
        Paper.Polygon(c, Sheet.Tone(-.32f), 32, 4, 56, 30, 32, 58);
    }

    private static SKPoint[] Box(float left, float top, float right, float foot) => [new(left, top), new(right, top), new(right, foot), new(left, foot)];

    private static SKPoint[] Hexagon(float x, float y, float width, float height)
    {
        var (left, right, up, down) = (x - width, x + width, y - height * .58f, y + height * .58f);
        return [new(x, y - height), new(right, up), new(right, down), new(x, y + height), new(left, down), new(left, up)];
    }

    private static SKPoint[] Inset(SKPoint[] corners, float scale)
    {
        var middle = new SKPoint(corners.Average(p => p.X), corners.Average(p => p.Y));
        return [.. corners.Select(p => new SKPoint(middle.X + (p.X - middle.X) * scale, middle.Y + (p.Y - middle.Y) * scale))];
    }

    /// <summary>The edges as a hand tears them.</summary>
    internal static SKPath Ragged(SKPoint[] corners, float rough, Dice dice)
    {
        using var builder = new SKPathBuilder();
        var points = new List<SKPoint>();
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var steps = Math.Max(2, (int)(SKPoint.Distance(from, to) / 7));
            for (var s = 0; s < steps; s++)
                points.Add(new(from.X + (to.X - from.X) * s / steps + dice.Swing(rough * .7f), from.Y + (to.Y - from.Y) * s / steps + dice.Swing(rough * .7f)));
        }

        builder.AddPoly([.. points], true);
        return builder.Detach();
    }

    private static void Fill(SKCanvas c, SKPath path, SKColor colour, float soft)
    {
        using var blur = soft > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft) : null;
        using var paint = new Brush(colour) { MaskFilter = blur };
        c.DrawPath(path, paint);
    }
}
