using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What stays when places change: boards, wings, and the lights at their feet.</summary>
public static class StageFrame
{
    public const int Width = 640, Height = 1136;
    private const float Floor = 742, Front = 868;

    /// <summary>The sheet that all others are folded up from.</summary>
    public static void Boards(SKCanvas c, Stage s)
    {
        using (var boards = Make(b => b.AddRect(new(-10, Floor, 650, 1146)))) Paper.Sheet(c, boards, new(104, 50, 104), 12);
        for (var i = -7; i <= 7; i++) s.Line(Tint.Dark.Alpha(.3f), 1.6f, new(320 + i * 60, Floor + 1), new(320 + i * 104, Front));
        foreach (var y in new[] { Floor + 42, Floor + 90 })
        {
            s.Line(Light.Alpha(.32f), 1.4f, new(0, y), new(640, y));
            s.Line(Tint.Dark.Alpha(.32f), 2, new(0, y + 2), new(640, y + 2));
        }

        c.Save();
        c.Scale(1, .3f);
        Lights.Glow(c, 320, (Floor + 70) / .3f, 360, new SKColor(255, 190, 96).Alpha(.6f), SKBlendMode.SrcATop);
        c.Restore();
    }

    /// <summary>What figures stand behind: the front of the boards, down to the lower edge.</summary>
    public static void Rim(SKCanvas c, Stage s)
    {
        using (var rim = Make(b => b.AddRect(new(-10, Front, 650, 1146)))) Paper.Sheet(c, rim, new(40, 18, 62), 10);
        using var edge = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(640, 0), [Gold.Tone(-.3f), Light, Gold.Tone(-.3f)], SKShaderTileMode.Clamp) };
        c.DrawRect(0, Front, 640, 3, edge);
    }

    /// <summary>Both walls of a pop-up book: four pleats each, which fold flat when the page turns.</summary>
    public static void Wings(SKCanvas c, Stage s)
    {
        Wing(c, s);
        c.Save();
        c.Translate(640, 0);
        c.Scale(-1, 1);
        Wing(c, s);
        c.Restore();
    }

    private static void Wing(SKCanvas c, Stage s)
    {
        (float X, float Top, float Foot)[] folds = [(58, 128, 756), (40, 92, 790), (29, 106, 804), (10, 66, 842), (-8, 78, 860)];
        for (var i = 0; i < folds.Length - 1; i++)
        {
            var (a, b) = (folds[i], folds[i + 1]);
            using var pleat = Make(p => p.AddPoly([new(a.X, a.Top), new(b.X, b.Top), new(b.X, b.Foot), new(a.X, a.Foot)]));
            Paper.Sheet(c, pleat, i % 2 == 0 ? new(104, 48, 118) : new(56, 25, 82), i == 0 ? 14 : 5);
            for (var y = 190f; y < 720; y += 66)
            {
                var (mx, half) = ((a.X + b.X) / 2, MathF.Abs(a.X - b.X) * .26f);
                s.Polygon(Gold.Alpha(i % 2 == 0 ? .3f : .16f), mx, y - 9, mx + half, y, mx, y + 9, mx - half, y);
            }
        }

        s.Line(Light.Alpha(.75f), 2.2f, new(58, 128), new(58, 756));
    }
}
