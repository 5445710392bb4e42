using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;
using static Sixfold.ContentBuild.Art.SeasonBoard;

namespace Sixfold.ContentBuild.Art;

/// <summary>Who stood behind the cards.</summary>
public static partial class MomentArt
{
    public static IEnumerable<Drawing> Boss(Workshop w) =>
    [
        Sheet("gone", 148, 192, c => Gone(c, w)),
        Sheet("portrait", 480, 624, c => Portrait(c, w)),
        Sheet("boss", 420, 600, c => Boss(c, w)),
        Sheet("night", 320, 568, Night),
        Sheet("moon", 400, 400, Moon),
    ];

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
}
