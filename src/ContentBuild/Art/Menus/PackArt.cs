using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Packs and what their opening shows: folded, open, the seal, its band and the lights.</summary>
public static class PackArt
{
    private static readonly SKColor Cream = new(255, 246, 227);

    /// <summary>Folded ones, and one that lies open.</summary>
    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        .. Looks.Select(l => Sheet(l.Name, 440, 500, c => Folded(c, l, 220, 244))),
        Sheet("openMarket", 620, 560, c => Open(c, Looks[0], 310, 280)),
    ];

    /// <summary>The back of a card, asleep and awake.</summary>
    public static IEnumerable<Drawing> Backs(Workshop w)
    {
        using var back = Papers.Sleeve(w, w.Blocks("sleeve").First());
        return
        [
            Workshop.Cut("plain", back, new(0, 0, back.Width, back.Height), 378, 493, Rim) with { Density = 1 },
            Workshop.Cut("lit", back, new(0, 0, back.Width, back.Height), 378, 493, Shining) with { Density = 1 },
        ];
    }

    private sealed record Look(string Name, SKColor Paper, SKColor Other, SKColor Light);

    private static readonly Look[] Looks =
    [
        new("market", new(206, 52, 74), new(140, 32, 84), new(255, 214, 120)),
        new("lamp", new(232, 106, 52), new(176, 52, 54), new(255, 226, 140)),
        new("tide", new(40, 140, 178), new(32, 84, 150), new(190, 244, 255)),
        new("bark", new(96, 150, 66), new(42, 104, 78), new(240, 255, 170)),
        new("leaves", new(196, 180, 222), new(126, 108, 184), new(255, 250, 226)),
    ];

    /// <summary>A lit edge, so that a back stands out from the dark.</summary>
    private static void Rim(SKCanvas c)
    {
        using var card = Make(b => b.AddRoundRect(new SKRoundRect(SKRect.Create(2.5f, 2.5f, 373, 488), 21)));
        Soft(c, card, new SKColor(255, 206, 130).Alpha(.9f), 0, SKBlendMode.SrcOver, 4);
    }

    /// <summary>What lies on the other side shines through the paper, most at the edges.</summary>
    private static void Shining(SKCanvas c)
    {
        using var card = Make(b => b.AddRoundRect(new SKRoundRect(SKRect.Create(2, 2, 374, 489), 22)));
        c.Save();
        c.ClipPath(card, antialias: true);
        Lights.Glow(c, 189, 246, 330, new SKColor(255, 150, 40).Alpha(.85f), SKBlendMode.Plus);
        Lights.Glow(c, 189, 246, 170, new SKColor(255, 214, 120).Alpha(.8f), SKBlendMode.Plus);
        Soft(c, card, new SKColor(255, 170, 50).Alpha(.9f), 20, SKBlendMode.Plus, 34);
        Soft(c, card, new SKColor(255, 226, 140), 5, SKBlendMode.Plus, 12);
        c.Restore();
    }

    private static SKPoint At(float sixth, float radius)
    {
        var (sin, cos) = MathF.SinCos(sixth * MathF.Tau / 6);
        return new(sin * radius, -cos * radius);
    }

    private static SKPoint Mix(SKPoint a, SKPoint b, float t) => new(a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t);

    internal static void Soft(SKCanvas c, SKPath path, SKColor colour, float blur, SKBlendMode mode = SKBlendMode.SrcOver, float stroke = 0)
    {
        using var filter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        using var paint = new SKPaint { IsAntialias = true, Color = colour, MaskFilter = filter, BlendMode = mode };
        if (stroke > 0) (paint.Style, paint.StrokeWidth, paint.StrokeJoin, paint.StrokeCap) = (SKPaintStyle.Stroke, stroke, SKStrokeJoin.Round, SKStrokeCap.Round);
        c.DrawPath(path, paint);
    }

    internal static void Fill(SKCanvas c, SKPath path, SKShader shader)
    {
        using (shader)
        using (var paint = new SKPaint { IsAntialias = true, Shader = shader }) c.DrawPath(path, paint);
    }

    // Each flap's light, from the upper right on, clockwise.
    private static readonly float[] Day = [.10f, -.12f, -.30f, -.24f, .02f, .24f];

    // --- A folded pack: six flaps that meet under the seal. Light shines through what is cut into them. ---

    private static void Folded(SKCanvas c, Look look, float x, float y)
    {
        const float R = 222;
        c.Save();
        c.Translate(x, y);
        using var whole = Flat([.. Enumerable.Range(0, 6).Select(i => At(i, R))]);
        c.Save();
        c.Translate(0, 12);
        Soft(c, whole, Tint.Dark.Alpha(.75f), 9);
        c.Restore();

        for (var i = 0; i < 6; i++)
        {
            var colour = (i % 2 == 0 ? look.Paper : look.Other).Tone(Day[i] * .7f);
            var (a, b) = (At(i, R), At(i + 1, R));
            var middle = Mix(a, b, .5f);
            foreach (var (from, to, tone) in new[] { (a, middle, .07f), (middle, b, -.09f) })
            {
                using var half = Flat(default, from, to);
                Fill(c, half, SKShader.CreateRadialGradient(default, R, [colour.Tone(tone + .30f), colour.Tone(tone + .04f), colour.Tone(tone - .16f)], [.1f, .5f, 1], SKShaderTileMode.Clamp));
            }

            // A gold edge, and a fine thread inside it.
            using (var band = Flat(At(i, R - 1), At(i + 1, R - 1), At(i + 1, R - 15), At(i, R - 15)))
                Fill(c, band, SKShader.CreateLinearGradient(a, b, [Gold.Tone(Day[i] + .30f), Gold.Tone(Day[i] - .02f), Gold.Tone(Day[i] + .16f)], SKShaderTileMode.Clamp));
            using (var thread = Flat(At(i, R - 22), At(i + 1, R - 22))) Soft(c, thread, new SKColor(255, 226, 150).Alpha(.65f), 0, SKBlendMode.SrcOver, 1.6f);
        }

        for (var i = 0; i < 6; i++)
        {
            c.Save();
            c.RotateDegrees(60 * i + 30);
            Cuts(c, look.Light);
            c.Restore();
        }

        // Each flap's tongue lies over the next one.
        for (var i = 0; i < 6; i++)
        {
            c.Save();
            c.RotateDegrees(60 * i);
            var colour = (i % 2 == 0 ? look.Other : look.Paper).Tone(Day[(i + 5) % 6] * .7f + .12f);
            using var tongue = Make(b =>
            {
                b.MoveTo(0, -R + 16);
                b.QuadTo(20, -R * .52f, 22, -R * .34f);
                b.QuadTo(18, -R * .16f, 0, 0);
                b.Close();
            });
            c.Save();
            c.Translate(3, 3);
            Soft(c, tongue, Tint.Dark.Alpha(.55f), 5);
            c.Restore();
            Fill(c, tongue, SKShader.CreateLinearGradient(new(0, 0), new(22, 0), [colour.Tone(.12f), colour.Tone(-.08f)], SKShaderTileMode.Clamp));
            Soft(c, tongue, new SKColor(255, 232, 176).Alpha(.85f), 0, SKBlendMode.SrcOver, 1.5f);
            c.Restore();
        }

        c.Save();
        c.ClipPath(whole, antialias: true);
        Lights.Glow(c, 0, 0, 150, look.Light.Alpha(.55f), SKBlendMode.Plus);
        c.Restore();
        using (var rim = Flat([.. Enumerable.Range(0, 6).Select(i => At(i, R))])) Soft(c, rim, new SKColor(255, 240, 200).Alpha(.9f), 0, SKBlendMode.SrcOver, 1.8f);
        Seal(c, 62, Gold);
        c.Restore();
    }

    /// <summary>A flame and its sparks, cut out of a flap; upwards is outwards.</summary>
    private static void Cuts(SKCanvas c, SKColor light)
    {
        using var cuts = Make(b =>
        {
            void Diamond(float x, float y, float wide, float high)
            {
                b.MoveTo(x, y - high);
                b.LineTo(x + wide, y);
                b.LineTo(x, y + high * .8f);
                b.LineTo(x - wide, y);
                b.Close();
            }

            b.MoveTo(0, -166);
            b.QuadTo(7, -146, 15, -130);
            b.QuadTo(18, -112, 0, -98);
            b.QuadTo(-18, -112, -15, -130);
            b.QuadTo(-7, -146, 0, -166);
            b.Close();
            foreach (var side in new[] { -1, 1 })
            {
                Diamond(side * 34, -148, 7, 12);
                Diamond(side * 62, -156, 6, 10);
                Diamond(side * 86, -163, 4, 6);
            }
        });
        Soft(c, cuts, light.Alpha(.75f), 9, SKBlendMode.Plus);
        Soft(c, cuts, Tint.Dark.Alpha(.5f), 0, SKBlendMode.SrcOver, 2.5f);
        Fill(c, cuts, Tint.Down(-170, -96, light, new SKColor(255, 252, 236), light));
    }

    /// <summary>Wax with a star of six folded points.</summary>
    private static void Seal(SKCanvas c, float r, SKColor wax)
    {
        var dice = new Dice("wax");
        const int lobes = 13;
        var reach = Enumerable.Range(0, lobes * 2).Select(i => r * (i % 2 == 0 ? dice.Between(1.01f, 1.09f) : dice.Between(.93f, .97f))).ToArray();
        SKPoint On(int i) => At(i * 6f / (lobes * 2), reach[i % (lobes * 2)]);
        using var blob = Make(b =>
        {
            b.MoveTo(Mix(On(0), On(1), .5f));
            for (var i = 1; i <= lobes * 2; i++) b.QuadTo(On(i), Mix(On(i), On(i + 1), .5f));
            b.Close();
        });
        c.Save();
        c.Translate(0, r * .12f);
        Soft(c, blob, Tint.Dark.Alpha(.8f), r * .12f);
        c.Restore();
        Fill(c, blob, SKShader.CreateLinearGradient(new(-r * .6f, -r), new(r * .6f, r), [wax.Tone(.55f), wax, wax.Tone(-.36f)], [0, .45f, 1], SKShaderTileMode.Clamp));
        Soft(c, blob, wax.Tone(.75f).Alpha(.9f), 0, SKBlendMode.SrcOver, r * .03f);

        using var dish = Make(b => b.AddCircle(0, 0, r * .76f));
        Fill(c, dish, SKShader.CreateLinearGradient(new(-r * .5f, -r * .7f), new(r * .5f, r * .7f), [wax.Tone(-.40f), wax.Tone(-.12f), wax.Tone(.18f)], SKShaderTileMode.Clamp));
        using (var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = r * .045f, Shader = SKShader.CreateLinearGradient(new(-r * .5f, -r * .7f), new(r * .5f, r * .7f), [wax.Tone(-.65f), wax.Tone(.8f)], SKShaderTileMode.Clamp) })
            c.DrawPath(dish, edge);
        for (var i = 0; i < 6; i++)
        {
            var (tip, left, right) = (At(i, r * .64f), At(i - .5f, r * .30f), At(i + .5f, r * .30f));
            var light = Day[i] * .9f;
            Paper.Polygon(c, Cream.Mix(wax, .25f).Tone(light + .1f), 0, 0, left.X, left.Y, tip.X, tip.Y);
            Paper.Polygon(c, wax.Tone(light - .34f), 0, 0, tip.X, tip.Y, right.X, right.Y);
        }

        using var shine = Make(b => b.AddArc(SKRect.Create(-r * .87f, -r * .87f, r * 1.74f, r * 1.74f), 196, 74));
        Soft(c, shine, SKColors.White.Alpha(.85f), r * .025f, SKBlendMode.SrcOver, r * .07f);
    }

    // --- Open: the flaps lie around the hexagon as a star, and it shines out of the middle. ---

    private static void Open(SKCanvas c, Look look, float x, float y)
    {
        const float R = 152;
        c.Save();
        c.Translate(x, y);
        for (var i = 0; i < 6; i++)
        {
            var (a, b) = (At(i, R), At(i + 1, R));
            var tip = new SKPoint((a.X + b.X) * .98f, (a.Y + b.Y) * .98f);
            using var flap = Flat(a, tip, b);
            c.Save();
            c.Translate(0, 10);
            Soft(c, flap, Tint.Dark.Alpha(.7f), 8);
            c.Restore();
            var (middle, colour) = (Mix(a, b, .5f), (i % 2 == 0 ? look.Paper : look.Other).Tone(.05f));
            foreach (var (from, tone) in new[] { (a, .08f), (b, -.10f) })
            {
                using var half = Flat(from, tip, middle);
                Fill(c, half, SKShader.CreateRadialGradient(default, R * 1.74f, [new(255, 240, 190), new SKColor(250, 170, 92).Tone(tone), colour.Tone(tone + Day[i] * .4f + .10f), colour.Tone(tone + Day[i] * .5f - .06f)], [.48f, .56f, .72f, 1], SKShaderTileMode.Clamp));
            }

            Soft(c, flap, Gold.Tone(.2f), 0, SKBlendMode.SrcOver, 4);
            using var thread = Flat(Mix(a, middle, .22f), Mix(tip, middle, .16f), Mix(b, middle, .22f));
            Soft(c, thread, new SKColor(255, 232, 170).Alpha(.7f), 0, SKBlendMode.SrcOver, 1.6f);
        }

        using var mouth = Flat([.. Enumerable.Range(0, 6).Select(i => At(i, R))]);
        Fill(c, mouth, SKShader.CreateRadialGradient(default, R, [new(255, 252, 236), new(255, 236, 172), new(255, 186, 84), new(196, 84, 58)], [0, .36f, .72f, 1], SKShaderTileMode.Clamp));
        Soft(c, mouth, new(255, 244, 206), 0, SKBlendMode.SrcOver, 3);
        Soft(c, mouth, new SKColor(255, 214, 120).Alpha(.8f), 12, SKBlendMode.Plus, 8);
        Lights.Glow(c, 0, 0, 250, new SKColor(255, 190, 100).Alpha(.42f), SKBlendMode.Plus);
        c.Restore();
    }

    // --- Lights: for an awake card, a beam from above, a trail behind the finger ---

    public static IEnumerable<Drawing> Lamps(Workshop w) =>
    [
        Sheet("seal", 180, 180, c =>
        {
            c.Translate(90, 88);
            Seal(c, 72, Gold);
        }),
        Sheet("band", 500, 84, Band),
        Sheet("night", 160, 284, c =>
        {
            c.Scale(1, 284 / 160f);
            using var dark = new SKPaint { Shader = SKShader.CreateRadialGradient(new(80, 76), 112, [Tint.Dark.Alpha(0), Tint.Dark.Alpha(.10f), Tint.Dark.Alpha(.62f), Tint.Dark.Alpha(.94f)], [.40f, .52f, .78f, 1], SKShaderTileMode.Clamp) };
            c.DrawRect(0, 0, 160, 160, dark);
        }),
        Sheet("trail", 440, 90, c =>
        {
            using var path = Make(b =>
            {
                b.MoveTo(10, 56);
                b.QuadTo(230, 4, 424, 40);
                b.QuadTo(436, 46, 424, 54);
                b.QuadTo(230, 26, 10, 56);
                b.Close();
            });
            c.SaveLayer();
            Soft(c, path, new SKColor(255, 180, 80).Alpha(.9f), 9);
            Soft(c, path, new SKColor(255, 244, 206), 2);
            using var fade = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = SKShader.CreateLinearGradient(new(0, 0), new(440, 0), [SKColors.White.Alpha(0), SKColors.White.Alpha(.6f), SKColors.White], SKShaderTileMode.Clamp) };
            c.DrawPaint(fade);
            c.Restore();
        }),
        Sheet("confetti", 640, 760, Confetti),
        Halo("awakeGold", new(255, 188, 62), new(255, 240, 184)),
        Halo("awakeBlue", new(74, 160, 255), new(206, 240, 255)),
        Sheet("beam", 320, 400, c =>
        {
            c.SaveLayer();
            using (var path = Flat(new(118, 0), new(202, 0), new(312, 400), new(8, 400))) Soft(c, path, new SKColor(255, 226, 150).Alpha(.8f), 14);
            using var fade = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = Tint.Down(0, 400, SKColors.White.Alpha(.95f), SKColors.White.Alpha(.45f), SKColors.White.Alpha(0)) };
            c.DrawPaint(fade);
            c.Restore();
        }),
    ];

    /// <summary>The strip that holds a pack together: arrows show where to draw, holes where it tears.</summary>
    private static void Band(SKCanvas c)
    {
        using var strip = Make(b => b.AddRect(new(10, 10, 490, 68)));
        c.Save();
        c.Translate(0, 6);
        Soft(c, strip, Tint.Dark.Alpha(.65f), 5);
        c.Restore();
        Fill(c, strip, SKShader.CreateLinearGradient(new(10, 0), new(490, 0), [new(214, 172, 128), Cream, new(255, 240, 208), Cream, new(206, 160, 120)], [0, .12f, .5f, .88f, 1], SKShaderTileMode.Clamp));
        foreach (var y in new[] { 10f, 63 })
        {
            using var hem = Make(b => b.AddRect(new(10, y, 490, y + 5)));
            Fill(c, hem, SKShader.CreateLinearGradient(new(10, 0), new(490, 0), [Gold.Tone(-.3f), Gold.Tone(.35f), Gold, Gold.Tone(.35f), Gold.Tone(-.3f)], SKShaderTileMode.Clamp));
        }

        using var hole = new SKPaint { IsAntialias = true, Color = new(140, 60, 70) };
        for (var x = 20f; x < 484; x += 13) c.DrawRoundRect(x, 37.5f, 7, 3, 1.5f, 1.5f, hole);
        foreach (var x in new[] { 62f, 96, 130, 354, 388, 422 })
        {
            Paper.Polygon(c, new(206, 52, 74), x, 24, x + 9, 24, x + 21, 39, x + 9, 39, x + 9, 39);
            Paper.Polygon(c, new(150, 32, 74), x + 9, 39, x + 21, 39, x + 9, 54, x, 54, x + 12, 39);
            Paper.Polygon(c, new(206, 52, 74), x, 24, x + 9, 24, x + 21, 39, x + 12, 39);
        }
    }

    /// <summary>Folded scraps in the air, large and soft in front, small behind; the middle stays free.</summary>
    private static void Confetti(SKCanvas c)
    {
        var dice = new Dice("confetti");
        SKColor[] colours = [Gold, new(240, 96, 58), new(206, 52, 74), Cream, new(255, 214, 120), new(168, 60, 130)];
        for (var i = 0; i < 74; i++)
        {
            var side = dice.Next();
            var (x, y, size) = (i % 2 == 0 ? side * 112 : 640 - side * 112, dice.Next() * 740 + 10, 4 + MathF.Pow(dice.Next(), 3) * 13);
            var colour = colours[dice.Count(0, colours.Length - 1)];
            c.Save();
            c.Translate(x, y);
            c.RotateDegrees(dice.Next() * 360);
            var (wide, high) = (size, size * dice.Between(.35f, .8f));
            Paper.Polygon(c, colour.Tone(.18f), -wide, 0, -wide * .4f, -high, wide, -high * .5f, wide * .2f, 0);
            Paper.Polygon(c, colour.Tone(-.26f), -wide, 0, wide * .2f, 0, wide * .8f, high * .7f, -wide * .5f, high);
            c.Restore();
        }
    }

    /// <summary>Light behind a card of 188 by 245 that runs out on all sides.</summary>
    private static Drawing Halo(string name, SKColor colour, SKColor heart) => Sheet(name, 320, 377, c =>
    {
        using var card = Make(b => b.AddRoundRect(new SKRoundRect(SKRect.Create(66, 66, 188, 245), 13)));
        Soft(c, card, colour.Alpha(.55f), 25, SKBlendMode.SrcOver, 30);
        Soft(c, card, colour.Alpha(.95f), 11, SKBlendMode.SrcOver, 16);
        Soft(c, card, heart, 4, SKBlendMode.SrcOver, 11);
        Soft(c, card, SKColors.White, 1, SKBlendMode.SrcOver, 6);
    });
}
