using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;
using static Sixfold.ContentBuild.Art.SeasonBoard;

namespace Sixfold.ContentBuild.Art;

/// <summary>Great moments: the wheel of lanterns, who stood behind forty cards, and a Fold's first evening with its lantern and whoever steps into its light.</summary>
public static class MomentArt
{
    public static IEnumerable<Drawing> Fever(Workshop w) =>
    [
        Sheet("wheel", 560, 560, Wheel),
        Sheet("stand", 480, 462, Stand),
        Sheet("street", 640, 220, Street),
        Sheet("pointer", 90, 100, Pointer),
        .. Lamps.Select(l => Rate(w, l.Rate)),
    ];

    public static IEnumerable<Drawing> Boss(Workshop w) =>
    [
        Sheet("gone", 148, 192, c => Gone(c, w)),
        Sheet("portrait", 480, 624, c => Portrait(c, w)),
        Sheet("boss", 420, 600, c => Boss(c, w)),
        Sheet("night", 320, 568, Night),
        Sheet("moon", 400, 400, Moon),
    ];

    public static IEnumerable<Drawing> FoldLamps(Workshop w) =>
    [
        .. w.Book.Folds.Select(f => Sheet($"{f.Clan}", 480, 520, c => FoldLamp(c, w, f))),
        .. new[] { "pell", "ilo", "bram", "wren" }.Select(name => Stepping(w, name)),
        Sheet("beam", 320, 440, Beam),
    ];

    private static void Stroke(SKCanvas c, SKColor colour, float width, params ReadOnlySpan<SKPoint> points)
    {
        using var path = Flat(points);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round, Color = colour };
        c.DrawPath(path, paint);
    }

    /// <summary>A six-sided lantern that hangs from the middle of its upper edge. Without light it is a thing of paper.</summary>
    private static void Lantern(SKCanvas c, float wide, float high, SKColor paper, SKColor light, SKColor cap, bool lit)
    {
        SKPoint P(float x, float y) => new(x * wide / 2, y * high);
        const float top = .2f, belly = .5f, foot = .82f;
        SKPoint[] outline = [P(-.62f, top), P(.62f, top), P(1, belly), P(.62f, foot), P(-.62f, foot), P(-1, belly)];
        if (lit)
        {
            Lights.Glow(c, 0, high * .5f, wide * 1.2f, paper.Tone(.15f));
            Lights.Glow(c, 0, high * .5f, wide * 1.05f, light);
        }

        using var body = Flat(outline);
        Shadow(c, body, wide * .05f, wide * .04f, .6f);
        Face(c, paper.Tone(.12f), P(-.62f, top), P(-.28f, top), P(-.48f, belly), P(-1, belly));
        Face(c, paper.Tone(.26f), P(-.28f, top), P(.28f, top), P(.48f, belly), P(-.48f, belly));
        Face(c, paper.Tone(-.1f), P(.28f, top), P(.62f, top), P(1, belly), P(.48f, belly));
        Face(c, paper.Tone(-.08f), P(-1, belly), P(-.48f, belly), P(-.28f, foot), P(-.62f, foot));
        Face(c, paper.Tone(.06f), P(-.48f, belly), P(.48f, belly), P(.28f, foot), P(-.28f, foot));
        Face(c, paper.Tone(-.28f), P(.48f, belly), P(1, belly), P(.62f, foot), P(.28f, foot));
        if (lit)
        {
            c.Save();
            c.ClipPath(body, antialias: true);
            Lights.Glow(c, 0, high * .58f, wide * .82f, light);
            Lights.Glow(c, 0, high * .6f, wide * .46f, new SKColor(255, 252, 226));
            c.Restore();
        }

        var rib = lit ? light.Mix(SKColors.White, .3f) : paper.Tone(.3f);
        Stroke(c, rib.Alpha(.8f), wide * .012f, P(-.28f, top), P(-.48f, belly), P(-.28f, foot), P(-.48f, belly));
        Stroke(c, rib.Alpha(.8f), wide * .012f, P(.28f, top), P(.48f, belly), P(.28f, foot), P(.48f, belly));
        Stroke(c, lit ? Gold.Tone(.25f) : paper.Tone(.35f), wide * .022f, outline);
        // Its hat and its shoe.
        Face(c, cap.Tone(.12f), P(-.72f, top + .015f), P(0, top + .015f), P(0, .08f), P(-.3f, .08f));
        Face(c, cap.Tone(-.2f), P(.72f, top + .015f), P(0, top + .015f), P(0, .08f), P(.3f, .08f));
        Face(c, cap.Tone(.05f), P(-.68f, foot - .012f), P(0, foot - .012f), P(0, .9f), P(-.42f, .9f));
        Face(c, cap.Tone(-.26f), P(.68f, foot - .012f), P(0, foot - .012f), P(0, .9f), P(.42f, .9f));
        Stroke(c, Gold.Tone(lit ? .2f : -.25f), wide * .018f, P(-.72f, top + .015f), P(.72f, top + .015f));
        Stroke(c, Gold.Tone(lit ? .2f : -.25f), wide * .018f, P(-.68f, foot - .012f), P(.68f, foot - .012f));
        Face(c, Gold.Tone(lit ? 0 : -.3f), P(-.07f, .9f), P(.07f, .9f), P(.1f, .985f), P(-.1f, .985f));
        using var ring = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = wide * .03f, Color = Gold.Tone(lit ? .1f : -.25f) };
        c.DrawCircle(0, high * .05f, wide * .045f, ring);
    }

    // --- The wheel ---

    private static readonly (int Rate, SKColor Paper, SKColor Light)[] Lamps =
        [(1, new(62, 40, 84), default), (2, new(236, 122, 30), new(255, 206, 92)), (3, new(226, 66, 40), new(255, 176, 76)), (5, new(206, 28, 92), new(255, 150, 92)), (8, new(255, 146, 24), new(255, 226, 104))];

    private static Drawing Rate(Workshop w, int rate) => Sheet("lamp" + rate, 300, 320, c =>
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
        foreach (var (size, colour) in new[] { (58f, new SKColor(110, 40, 40)), (54f, Gold) })
            using (var six = Flat([.. Enumerable.Range(0, 6).Select(i => new SKPoint(size * MathF.Sin(i * MathF.Tau / 6), -size * MathF.Cos(i * MathF.Tau / 6) + (size > 55 ? 4 : 0)))])) Paper.Facet(c, six, colour, 0, 1);
        c.Translate(-56, -56);
        c.Scale(112 / 24f);
        Token(c);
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
        foreach (var (ground, colour, window, most) in new[] { (150f, new SKColor(92, 38, 92), new SKColor(255, 150, 80), 74f), (220f, new SKColor(58, 24, 74), new SKColor(255, 196, 96), 92f) })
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

        using var fade = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = SKShader.CreateLinearGradient(new(0, 168), new(0, 218), [SKColors.White, SKColor.Empty], SKShaderTileMode.Clamp) };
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

    // --- Who stood behind the cards ---

    private static SKImage Someone(Workshop w, string name, string mood)
    {
        using var whole = w.Fighters.Whole(w.Book.Fighters[name], mood);
        return whole.Picture();
    }

    private static readonly SKSamplingOptions Fine = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private static void Evening(SKCanvas c, Workshop w, SKRect box)
    {
        using var place = Backdrop.Paint(w.Book.Scenes["festival"], (int)box.Width * 2, (int)box.Height * 2);
        using var picture = place.Picture();
        c.DrawImage(picture, box, Fine);
        Lights.Glow(c, box.MidX, box.Top + box.Height * .46f, box.Width * 1.1f, new SKColor(255, 150, 80), SKBlendMode.Plus);
        Lights.Glow(c, box.MidX, box.Top + box.Height * .46f, box.Width * .76f, new SKColor(255, 220, 140).Alpha(.9f));
    }

    /// <summary>He has cut himself out.</summary>
    private static void Gone(SKCanvas c, Workshop w)
    {
        var box = SKRect.Create(8, 8, 132, 172);
        using var round = new SKRoundRect(box, 8);
        using var someone = Someone(w, "sable", "normal");
        var place = SKRect.Create(-14, 10, 176, 248);
        c.Save();
        c.ClipRoundRect(round, antialias: true);
        Evening(c, w, box);
        // His place is bare backing paper, with the shadow of the cut's edge on it.
        foreach (var (dx, dy, colour) in new[] { (0f, 0f, new SKColor(112, 62, 84)), (2.6f, 3.4f, new SKColor(255, 243, 218)) })
        {
            using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn) };
            var at = place;
            at.Offset(dx, dy);
            c.DrawImage(someone, at, Fine, paint);
        }

        c.Restore();
        using var rim = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Shader = Tint.Down(8, 180, Light, Gold) };
        c.DrawRoundRect(round, rim);
    }

    private static void Portrait(SKCanvas c, Workshop w)
    {
        Evening(c, w, SKRect.Create(0, 0, 480, 624));
        using var someone = Someone(w, "sable", "smile");
        using (var rim = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new(255, 226, 160), SKBlendMode.SrcIn) }) c.DrawImage(someone, SKRect.Create(-85, 2, 650, 912), Fine, rim);
        using var dusk = new SKPaint { ColorFilter = SKColorFilter.CreateLighting(new(120, 84, 132), new(22, 4, 26)) };
        c.DrawImage(someone, SKRect.Create(-80, 8, 640, 900), Fine, dusk);
    }

    private static void Boss(SKCanvas c, Workshop w)
    {
        Lights.Glow(c, 210, 560, 150, Tint.Dark);
        using (var foot = new SKPaint { IsAntialias = true, Color = new(120, 44, 60) }) c.DrawOval(210, 566, 118, 26, foot);
        using (var foot = new SKPaint { IsAntialias = true, Shader = Tint.Down(536, 586, Light, Gold) }) c.DrawOval(210, 558, 118, 26, foot);
        using var someone = Someone(w, "sable", "normal");
        using (var glow = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new(255, 150, 70), SKBlendMode.SrcIn), ImageFilter = SKImageFilter.CreateBlur(9, 9) }) c.DrawImage(someone, SKRect.Create(6, -8, 408, 574), Fine, glow);
        c.DrawImage(someone, SKRect.Create(6, -8, 408, 574), Fine);
    }

    /// <summary>The beacon's light, cut out and stood up behind him.</summary>
    private static void Moon(SKCanvas c)
    {
        Lights.Glow(c, 200, 200, 199, new(255, 150, 70));
        using var builder = new SKPathBuilder();
        builder.AddCircle(200, 200, 164);
        using var disc = builder.Detach();
        Shadow(c, disc, 4, 5, .5f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Around(200, 190, 190, new(255, 244, 200), new(255, 214, 136), new(246, 158, 84)) }) c.DrawPath(disc, fill);
        c.Save();
        c.ClipPath(disc, antialias: true);
        for (var i = 0; i < 16; i++)
        {
            var (a, b) = (i * MathF.Tau / 16, (i + .5f) * MathF.Tau / 16);
            Paper.Polygon(c, new(255, 250, 220, 34), 200, 190, 200 + 400 * MathF.Cos(a), 190 + 400 * MathF.Sin(a), 200 + 400 * MathF.Cos(b), 190 + 400 * MathF.Sin(b));
        }

        c.Restore();
        using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.5f, Color = new(255, 250, 226) };
        c.DrawPath(disc, edge);
    }

    /// <summary>Everything but the ring lies in the dark.</summary>
    private static void Night(SKCanvas c)
    {
        c.Scale(1, 1.35f);
        using var paint = new SKPaint { Shader = SKShader.CreateRadialGradient(new(160, 208), 250, [SKColor.Empty, new(22, 8, 40, 70), new(22, 8, 40, 190), new(18, 6, 34, 236)], [.22f, .42f, .7f, 1], SKShaderTileMode.Clamp) };
        c.DrawRect(0, 0, 320, 568, paint);
    }

    // --- A Fold's first evening ---

    private static void FoldLamp(SKCanvas c, Workshop w, Fold f)
    {
        c.Translate(240, 60);
        Lantern(c, 250, 390, Vivid(f.Near.Mix(f.Body, .62f)), Vivid(f.Body.Mix(f.Glow, .55f)), f.Near.Tone(-.3f), true);
        Lights.Glow(c, 0, 205, 150, f.Glow.Mix(SKColors.White, .5f));
        Lights.Glow(c, 0, 205, 130, SKColors.White.Alpha(.9f));
        c.Translate(-70, 128);
        c.Scale(140 / 24f);
        Lights.Glow(c, 12, 12, 17, SKColors.White.Alpha(.65f));
        Icons.Paint(c, w.Book.Icons[f.Name]);
    }

    private static SKColor Vivid(SKColor colour)
    {
        colour.ToHsl(out var hue, out var strong, out var light);
        return SKColor.FromHsl(hue, MathF.Min(92, strong * 1.5f), light);
    }

    /// <summary>Lit from above left; the other side isn't there yet.</summary>
    private static Drawing Stepping(Workshop w, string name) => Easel.Draw(name, 640, 900, c =>
    {
        var f = w.Book.Fighters[name];
        var fold = w.Book.Scenes[f.Home].Fold;
        using var someone = Someone(w, name, "smile");
        c.DrawImage(someone, SKRect.Create(0, 0, 640, 900), Fine);
        using var night = new SKPaint { BlendMode = SKBlendMode.SrcATop, Shader = SKShader.CreateLinearGradient(new(180, 200), new(600, 560), [new(12, 8, 24, 0), new(12, 8, 24, 170), new(10, 6, 20, 250)], [.22f, .58f, .96f], SKShaderTileMode.Clamp) };
        c.DrawRect(0, 0, 640, 900, night);
        using var light = new SKPaint { BlendMode = SKBlendMode.SrcATop, Shader = SKShader.CreateRadialGradient(new(120, 60), 520, [fold.Glow.Alpha(.42f), fold.Glow.Alpha(0)], SKShaderTileMode.Clamp) };
        c.DrawRect(0, 0, 640, 900, light);
    }) with
    { Density = 1 };

    private static void Beam(SKCanvas c)
    {
        using var path = Flat(new(118, 0), new(202, 0), new(312, 430), new(8, 430));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur, Shader = Tint.Down(0, 430, SKColors.White.Alpha(0), SKColors.White.Alpha(.7f), SKColors.White.Alpha(.36f), SKColors.White.Alpha(.12f), SKColors.White.Alpha(0)) };
        c.DrawPath(path, paint);
    }
}
