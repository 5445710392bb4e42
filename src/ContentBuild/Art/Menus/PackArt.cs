using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Packs and what their opening shows: folded, open, the seal, its band and the lights.</summary>
public static partial class PackArt
{
    private static readonly SKColor Cream = new(255, 246, 227);

    /// <summary>Folded ones, and one that lies open.</summary>
    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        .. Looks.Select(l => Sheet(l.Name, 440, 500, c => Folded(c, l, 220, 244))),
        Sheet("openMarket", 620, 560, c => Open(c, Looks[0], 310, 280)),
        .. Flaps(Looks[0]),
    ];

    /// <summary>One pack on sale, as its bundle holds it: folded, open, and wide with light behind it.</summary>
    public static IEnumerable<Drawing> OnSale(string name)
    {
        var look = Looks.First(l => l.Name == name);
        return
        [
            Sheet("packbn", 440, 500, c => Folded(c, look, 220, 244)),
            Sheet("packopen", 620, 560, c => Open(c, look, 310, 280)),
            Sheet("packinfo", 528, 150, c => Wide(c, look)),
            .. Flaps(look),
        ];
    }

    /// <summary>
    /// A sixth of a folded pack, its tip in the middle and its edge above, and the same flap folded out, from its edge upwards.
    /// Neighbours have two colours.
    /// </summary>
    private static IEnumerable<Drawing> Flaps(Look look)
    {
        const float R = 222, High = 193;
        for (var i = 0; i < 2; i++)
        {
            var at = i;
            yield return Sheet($"flapIn{i}", 226, 196, c =>
            {
                c.Translate(113, High + 1);
                using var sixth = Flat(default, new(-R / 2 - 1, -High - 1), new(R / 2 + 1, -High - 1));
                c.ClipPath(sixth, antialias: true);
                c.RotateDegrees(-30 - 60 * at);
                Folded(c, look, 0, 0, isSealed: false);
            });
            yield return Sheet($"flapOut{i}", 236, 206, c =>
            {
                c.Translate(118, 200);
                var colour = (at == 0 ? look.Paper : look.Other).Tone(.08f);
                SKPoint left = new(-R / 2, 0), right = new(R / 2, 0), tip = new(0, -High);
                foreach (var (from, tone) in new[] { (left, .10f), (right, -.10f) })
                {
                    using var half = Flat(from, tip, default);
                    Fill(c, half, SKShader.CreateLinearGradient(default, tip, [new(255, 236, 176), new SKColor(250, 170, 92).Tone(tone), colour.Tone(tone + .1f), colour.Tone(tone - .08f)], [0, .14f, .42f, 1], SKShaderTileMode.Clamp));
                }

                using var flap = Flat(left, tip, right);
                Soft(c, flap, Gold.Tone(.2f), 0, SKBlendMode.SrcOver, 5);
                using var thread = Flat(new(-R * .34f, -High * .1f), new(0, -High * .78f), new(R * .34f, -High * .1f));
                Soft(c, thread, new SKColor(255, 232, 170).Alpha(.7f), 0, SKBlendMode.SrcOver, 2);
            });
        }
    }

    /// <summary>The pack leans into a strip of its own paper.</summary>
    private static void Wide(SKCanvas c, Look look)
    {
        using var strip = Make(b => b.AddRoundRect(new SKRoundRect(SKRect.Create(2, 2, 524, 146), 16)));
        c.Save();
        c.ClipPath(strip, antialias: true);
        Fill(c, strip, SKShader.CreateLinearGradient(new(0, 0), new(528, 150), [look.Other.Tone(-.35f), look.Paper.Tone(-.05f), look.Other.Tone(-.45f)], SKShaderTileMode.Clamp));
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 30 + 8) * MathF.PI / 180);
            using var ray = Flat(new(410, 75), new(410 + cos * 600 - sin * 46, 75 + sin * 600 + cos * 46), new(410 + cos * 600 + sin * 46, 75 + sin * 600 - cos * 46));
            Soft(c, ray, look.Light.Alpha(.13f), 0, SKBlendMode.Plus);
        }

        Lights.Glow(c, 410, 75, 190, look.Light.Alpha(.7f), SKBlendMode.Plus);
        c.Translate(410, 84);
        c.RotateDegrees(-9);
        c.Scale(.46f);
        Folded(c, look, 0, 0);
        c.Restore();
        Soft(c, strip, Gold.Tone(.25f), 0, SKBlendMode.SrcOver, 2.5f);
    }

    /// <summary>The back of a card, asleep and awake.</summary>
    public static IEnumerable<Drawing> Backs(Workshop w)
    {
        using var back = Papers.Sleeve(w, w.Book.Of("sleeve").Values.First());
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
        new("ticket", new(74, 62, 150), new(44, 34, 104), new(255, 226, 140)),
        new("leaves", new(196, 180, 222), new(126, 108, 184), new(255, 250, 226)),
    ];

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
}
