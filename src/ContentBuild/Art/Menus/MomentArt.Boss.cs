using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;
using static Sixfold.ContentBuild.Art.SeasonBoard;

namespace Sixfold.ContentBuild.Art;

/// <summary>The boss who stood behind the cards.</summary>
public static partial class MomentArt
{
    public static IEnumerable<Drawing> Boss(Workshop w) => [Sheet("night", 320, 568, Night), Sheet("moon", 400, 400, Moon)];

    private static readonly SKSamplingOptions Fine = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>A fighter in front of the evening sun, 480 x 624: in the dark, or seen at last.</summary>
    public static void Portrait(SKCanvas c, Workshop w, string who, string scene, bool isSeen)
    {
        using (var place = Backdrop.Paint(w.Book.Scenes[scene], 960, 1248))
        using (var picture = place.Picture()) c.DrawImage(picture, SKRect.Create(480, 624), Fine);
        Lights.Glow(c, 240, 287, 528, new SKColor(255, 150, 80), SKBlendMode.Plus);
        Lights.Glow(c, 240, 287, 365, new SKColor(255, 220, 140).Alpha(.9f));
        using var someone = Someone(w, who, "smile");
        using (var rim = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new(255, 226, 160), SKBlendMode.SrcIn) })
            c.DrawImage(someone, SKRect.Create(-85, 2, 650, 912), Fine, rim);
        using var dusk = new SKPaint { ColorFilter = SKColorFilter.CreateLighting(new(120, 84, 132), new(22, 4, 26)) };
        c.DrawImage(someone, SKRect.Create(-80, 8, 640, 900), Fine, isSeen ? null : dusk);
    }

    /// <summary>The beacon's light, cut out and stood up behind the boss.</summary>
    private static void Moon(SKCanvas c)
    {
        Lights.Glow(c, 200, 200, 199, new(255, 150, 70));
        using var builder = new SKPathBuilder();
        builder.AddCircle(200, 200, 164);
        using var disc = builder.Detach();
        Shadow(c, disc, 4, 5, .5f);
        using (var fill = new Brush { Shader = Tint.Around(200, 190, 190, new(255, 244, 200), new(255, 214, 136), new(246, 158, 84)) }) c.DrawPath(disc, fill);
        c.Save();
        c.ClipPath(disc, antialias: true);
        for (var i = 0; i < 16; i++)
        {
            var (a, b) = (i * MathF.Tau / 16, (i + .5f) * MathF.Tau / 16);
            Paper.Ray(c, new(255, 250, 220, 34), 200, 190, 400, a, b);
        }

        c.Restore();
        using var edge = new Pen(2.5f, new(255, 250, 226));
        c.DrawPath(disc, edge);
    }

    /// <summary>Everything but the ring lies in the dark.</summary>
    private static void Night(SKCanvas c)
    {
        c.Scale(1, 1.35f);
        SKColor[] darker = [SKColor.Empty, new(22, 8, 40, 70), new(22, 8, 40, 190), new(18, 6, 34, 236)];
        using var dark = SKShader.CreateRadialGradient(new(160, 208), 250, darker, [.22f, .42f, .7f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = dark };
        c.DrawRect(0, 0, 320, 568, paint);
    }
}
