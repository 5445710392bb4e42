using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Packs and what their opening shows: folded, open, the seal, its band and the lights.</summary>
public static partial class PackArt
{
    private static readonly SKColor Cream = new(255, 246, 227);

    /// <summary>Folded packs, and one that lies open.</summary>
    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        .. Looks.Select(l => Sheet(l.Name, 440, 500, c => Sealed(c, w, l, 220, 244))),
        Sheet("openMarket", 620, 560, c => Open(c, Looks[0], 310, 280)),
        .. Flaps(Looks[0]),
    ];

    /// <summary>One pack on sale, as its bundle holds it: folded, open, and wide with light behind it.</summary>
    public static IEnumerable<Drawing> OnSale(Workshop w, string name)
    {
        var look = Looks.First(l => l.Name == name);
        return
        [
            Sheet("packbn", 440, 500, c => Sealed(c, w, look, 220, 244)),
            Wax("packseal", w, look),
            Sheet("packopen", 620, 560, c => Open(c, look, 310, 280)),
            Sheet("packinfo", 528, 150, c => Wide(c, w, look)),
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
                Folded(c, look, 0, 0);
            });
            yield return Sheet($"flapOut{i}", 236, 206, c =>
            {
                c.Translate(118, 200);
                var colour = (at == 0 ? look.Paper : look.Other).Tone(.08f);
                SKPoint left = new(-R / 2, 0), right = new(R / 2, 0), tip = new(0, -High);
                foreach (var (from, tone) in new[] { (left, .10f), (right, -.10f) })
                {
                    using var half = Flat(from, tip, default);
                    Fill(c, half, SKShader.CreateLinearGradient(
                        default, tip,
                        [new(255, 236, 176), new SKColor(250, 170, 92).Tone(tone), colour.Tone(tone + .1f), colour.Tone(tone - .08f)],
                        [0, .14f, .42f, 1], SKShaderTileMode.Clamp));
                }

                using var flap = Flat(left, tip, right);
                Soft(c, flap, Gold.Tone(.2f), 0, SKBlendMode.SrcOver, 5);
                using var thread = Flat(new(-R * .34f, -High * .1f), new(0, -High * .78f), new(R * .34f, -High * .1f));
                Soft(c, thread, new SKColor(255, 232, 170).Alpha(.7f), 0, SKBlendMode.SrcOver, 2);
            });
        }
    }

    /// <summary>The pack leans into a strip of its own paper.</summary>
    private static void Wide(SKCanvas c, Workshop w, Look look)
    {
        using var strip = Make(b => b.AddRoundRect(new SKRoundRect(SKRect.Create(2, 2, 524, 146), 16)));
        c.Save();
        c.ClipPath(strip, antialias: true);
        Fill(c, strip, SKShader.CreateLinearGradient(
            new(0, 0), new(528, 150), [look.Other.Tone(-.35f), look.Paper.Tone(-.05f), look.Other.Tone(-.45f)], SKShaderTileMode.Clamp));
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 30 + 8) * MathF.PI / 180);
            using var ray = Flat(
                new(410, 75), new(410 + cos * 600 - sin * 46, 75 + sin * 600 + cos * 46), new(410 + cos * 600 + sin * 46, 75 + sin * 600 - cos * 46));
            Soft(c, ray, look.Light.Alpha(.13f), 0, SKBlendMode.Plus);
        }

        Lights.Glow(c, 410, 75, 190, look.Light.Alpha(.7f), SKBlendMode.Plus);
        c.Translate(410, 84);
        c.RotateDegrees(-9);
        c.Scale(.46f);
        Sealed(c, w, look, 0, 0);
        c.Restore();
        Soft(c, strip, Gold.Tone(.25f), 0, SKBlendMode.SrcOver, 2.5f);
    }

    /// <summary>The backs of cards: one that gives nothing away, and one for each Fold.</summary>
    public static IEnumerable<Drawing> Backs(Workshop w) =>
        new[] { ("plain", "0") }.Concat(w.Book.Folds.Values.Select(fold => ($"{fold.Clan}", $"6101000{fold.Clan}"))).Select(back =>
        {
            using var sleeve = Papers.Sleeve(w, w.Book.Of("sleeve")[back.Item2]);
            return Workshop.Cut(back.Item1, sleeve, new(0, 0, sleeve.Width, sleeve.Height), 378, 493, Rim) with { Density = 1 };
        });

    /// <param name="Name">The name of its bundle.</param>
    /// <param name="Paper">Every other flap.</param>
    /// <param name="Other">Those between them.</param>
    /// <param name="Light">What shines through the cuts.</param>
    /// <param name="Cut">The shapes cut into each flap, with outwards up: its edge is at -192 and 222 wide.</param>
    /// <param name="Faces">The figures that look out of the seal, the one in front first; without any it has a star.</param>
    private sealed record Look(string Name, SKColor Paper, SKColor Other, SKColor Light, string Cut, params string[] Faces);

    private static readonly Look[] Looks =
    [
        // Pennants, flames, waves, leaves, stars, letters.
        new("market", new(206, 44, 70), new(255, 214, 150), new(255, 226, 140),
            "M-84,-168 H-58 L-71,-134 Z M-52,-168 H-28 L-40,-134 Z M-12,-168 H12 L0,-128 Z M28,-168 H52 L40,-134 Z M58,-168 H84 L71,-134 Z",
            "fox", "whale", "owl"),
        new("lamp", new(238, 112, 44), new(176, 46, 50), new(255, 226, 140),
            "M0,-174 Q9,-150 19,-134 Q23,-112 0,-96 Q-23,-112 -19,-134 Q-9,-150 0,-174 Z "
            + "M-44,-164 L-36,-148 L-44,-136 L-52,-148 Z M44,-164 L52,-148 L44,-136 L36,-148 Z "
            + "M-72,-170 L-66,-160 L-72,-152 L-78,-160 Z M72,-170 L78,-160 L72,-152 L66,-160 Z",
            "fox"),
        new("tide", new(40, 150, 184), new(28, 78, 150), new(190, 244, 255),
            "M-92,-160 Q-69,-182 -46,-160 T0,-160 T46,-160 T92,-160 V-149 Q69,-127 46,-149 T0,-149 T-46,-149 T-92,-149 Z "
            + "M-74,-128 Q-55,-148 -37,-128 T0,-128 T37,-128 T74,-128 V-118 Q55,-98 37,-118 T0,-118 T-37,-118 T-74,-118 Z",
            "whale"),
        new("bark", new(112, 160, 62), new(36, 92, 66), new(240, 255, 170),
            "M0,-176 C30,-150 24,-116 2,-98 L2,-150 L-2,-150 L-2,-98 C-24,-116 -30,-150 0,-176 Z "
            + "M-78,-170 C-48,-172 -34,-154 -34,-136 C-58,-138 -74,-150 -78,-170 Z M78,-170 C48,-172 34,-154 34,-136 C58,-138 74,-150 78,-170 Z",
            "owl"),
        new("ticket", new(94, 78, 178), new(48, 36, 112), new(255, 226, 140),
            "M0,-172 L7,-144 L32,-136 L7,-128 L0,-100 L-7,-128 L-32,-136 L-7,-144 Z "
            + "M-60,-168 L-56,-156 L-46,-152 L-56,-148 L-60,-136 L-64,-148 L-74,-152 L-64,-156 Z "
            + "M60,-168 L64,-156 L74,-152 L64,-148 L60,-136 L56,-148 L46,-152 L56,-156 Z"),
        new("leaves", new(214, 202, 232), new(126, 108, 184), new(255, 250, 226), "M-34,-166 H34 L0,-138 Z M-38,-162 L-38,-118 H38 V-162 L0,-130 Z", "mouse"),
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
        using var paint = new Brush(colour) { MaskFilter = filter, BlendMode = mode };
        if (stroke > 0)
            (paint.Style, paint.StrokeWidth, paint.StrokeJoin, paint.StrokeCap) = (SKPaintStyle.Stroke, stroke, SKStrokeJoin.Round, SKStrokeCap.Round);
        c.DrawPath(path, paint);
    }

    internal static void Fill(SKCanvas c, SKPath path, SKShader shader)
    {
        using (shader)
        using (var paint = new Brush { Shader = shader }) c.DrawPath(path, paint);
    }

    // Each flap's light, from the upper right on, clockwise.
    private static readonly float[] Day = [.10f, -.12f, -.30f, -.24f, .02f, .24f];
}
