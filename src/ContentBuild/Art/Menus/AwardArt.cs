using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What remains of a season: the certificate of cut paper, the three steps for the best, and a tournament's ladder with its lanterns.</summary>
public static partial class AwardArt
{
    private static readonly SKColor Cream = new(255, 246, 226), Wine = new(142, 42, 74), Wood = new(176, 92, 62);

    public static IEnumerable<Drawing> Awards(Workshop w) =>
    [
        Sheet("certificate", 608, 872, Certificate),
        Sheet("steps", 600, 210, Steps),
        Sheet("crown", 96, 72, Crown),
        Sheet("seal", 120, 120, Seal),
        Sheet("curtain", 140, 1180, Curtain),
    ];

    private static void Stroke(SKCanvas c, SKPath path, float width, params SKColor[] colours)
    {
        using var paint = new Pen(width) { Shader = Tint.Down(path.Bounds.Top, path.Bounds.Bottom, colours) };
        c.DrawPath(path, paint);
    }

    private static void Steps(SKCanvas c)
    {
        foreach (var (left, right, top, colour) in new[]
        {
            (14f, 212f, 74f, new SKColor(120, 74, 160)), (388f, 586f, 100f, new(170, 74, 70)), (196f, 404f, 24f, new(236, 150, 62)),
        })
        {
            using var front = Make(b => b.AddRect(new(left, top + 16, right, 220)));
            Paper.Sheet(c, front, colour.Tone(-.1f), 9);
            using (var shine = new SKPaint { Shader = Tint.Down(top + 16, 210, colour.Tone(.18f), colour.Tone(-.1f), colour.Tone(-.5f)) })
                c.DrawRect(new(left + 1, top + 16, right - 1, 220), shine);
            Paper.Polygon(c, SKColors.White.Alpha(.09f), left, top + 16, left + 70, top + 16, left, 200);
            Paper.Polygon(c, colour.Tone(.45f), left - 8, top + 18, left + 10, top, right - 10, top, right + 8, top + 18);
            using var edge = new SKPaint { Shader = Tint.Right(left, right, Gold, Light, SKColors.White, Light, Gold) };
            c.DrawRect(left - 8, top + 17, right - left + 16, 4, edge);
        }
    }

    /// <summary>One of five sheets that part in front of a season's pictures: soft folds, and a hem of gold paper.</summary>
    private static void Curtain(SKCanvas c)
    {
        using var cloth = Make(b => b.AddRect(new(6, 0, 134, 1160)));
        Paper.Sheet(c, cloth, Wine.Tone(-.2f), 12);
        SKColor[] folds = [Wine.Tone(-.55f), Wine.Tone(.06f), Wine.Tone(.2f), Wine.Tone(-.3f)];
        for (var x = 6; x < 134; x += 32)
        {
            using var light = SKShader.CreateLinearGradient(new(x, 0), new(x + 32, 0), folds, [0, .4f, .6f, 1], SKShaderTileMode.Clamp);
            using var fold = new SKPaint { Shader = light };
            c.DrawRect(x, 0, 32, 1160, fold);
        }

        using (var dusk = new SKPaint { Shader = Tint.Down(0, 1160, Tint.Dark.Alpha(.62f), Tint.Dark.Alpha(0), Tint.Dark.Alpha(.25f)) })
            c.DrawRect(6, 0, 128, 1160, dusk);
        for (var i = 0; i < 8; i++) Paper.Polygon(c, i % 2 == 0 ? Gold : Gold.Tone(.25f), 6 + i * 16, 1126, 22 + i * 16, 1126, 14 + i * 16, 1158);
        Paper.Polygon(c, Light, 6, 1120, 134, 1120, 134, 1128, 6, 1128);
    }

    private static void Crown(SKCanvas c)
    {
        Lights.Glow(c, 48, 40, 46, new SKColor(255, 206, 110).Alpha(.7f));
        for (var i = 0; i < 3; i++)
        {
            var (x, high) = (24f + i * 24, i == 1 ? 8f : 18f);
            Paper.Polygon(c, Gold.Tone(.35f), x - 15, 58, x + (i - 1) * 6, high, x, 58);
            Paper.Polygon(c, Gold.Tone(-.12f), x, 58, x + (i - 1) * 6, high, x + 15, 58);
        }

        Paper.Polygon(c, Gold.Tone(.1f), 9, 50, 87, 50, 84, 64, 12, 64);
        Paper.Polygon(c, Light, 9, 50, 87, 50, 86, 53, 10, 53);
        foreach (var x in new[] { 30f, 48f, 66f }) Paper.Polygon(c, new(214, 60, 72), x, 54, x + 4, 58, x, 62, x - 4, 58);
    }
}
