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
        GoldenEdge(c, Front, 3);
    }

    public static void Wings(SKCanvas c, Stage s) => StageThings.Wings(c, s, 58, 40, 29, 10, -8);
}
