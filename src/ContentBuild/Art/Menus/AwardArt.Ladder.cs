using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>A tournament's ladder: seven rungs, nearer below, and its lanterns.</summary>
public static partial class AwardArt
{
    public static IEnumerable<Drawing> Ladder(Workshop w) =>
    [
        Sheet("ladder", 560, 780, Ladder),
        Sheet("lit", 120, 150, c => Lantern(c, 1)),
        Sheet("torn", 120, 150, c => Lantern(c, -1)),
        Sheet("dark", 120, 150, c => Lantern(c, 0)),
    ];

    /// <summary>Where a rung lies, and half its length.</summary>
    private static (float Y, float Half) Rung(float i) => (610 - i * 104 + i * i * 3.1f, 226 - i * 17.5f);

    private static void Ladder(SKCanvas c)
    {
        const float x = 280;
        for (var i = 6; i >= 0; i--)
        {
            var (y, half) = Rung(i);
            var thick = 15 - i;
            using var bar = Make(b => b.AddRect(new(x - half - 4, y - thick / 2f, x + half + 4, y + thick / 2f)));
            Paper.Sheet(c, bar, i < 3 ? new SKColor(232, 150, 78) : new SKColor(140, 74, 84), 6);
            using var lit = new SKPaint { Color = (i < 4 ? Light : new SKColor(220, 160, 150)).Alpha(i < 4 ? .95f : .5f) };
            c.DrawRect(x - half, y - thick / 2f, half * 2, 2.4f, lit);
        }

        foreach (var side in new[] { -1f, 1 })
        {
            var (low, high) = (Rung(-1.5f), Rung(6.6f));
            float foot = x + side * (low.Half - 11), top = x + side * (high.Half - 5);
            using var rail = Flat(new(foot, low.Y), new(top, high.Y), new(x + side * (high.Half + 6), high.Y), new(x + side * (low.Half + 13), low.Y));
            Paper.Sheet(c, rail, Wood, 8);
            using (var fill = new Brush { Shader = Tint.Down(high.Y, low.Y, new(120, 62, 92), new(190, 98, 70), new(214, 126, 66)) }) c.DrawPath(rail, fill);
            Paper.Polygon(c, Light.Alpha(.75f), foot, low.Y, top, high.Y, x + side * (high.Half - 3), high.Y, x + side * (low.Half - 7), low.Y);
        }
    }

    /// <summary>A lantern of folded paper: lit 1, waiting 0, torn -1.</summary>
    private static void Lantern(SKCanvas c, int state)
    {
        const float x = 60;
        if (state > 0) Lights.Glow(c, x, 82, 60, new SKColor(255, 184, 84).Alpha(.95f));
        using (var thread = new Pen(2.4f, new(255, 214, 150, 220))) c.DrawLine(x, 0, x, 36, thread);
        if (state < 0)
        {
            c.Translate(x, 30);
            c.RotateDegrees(9);
            c.Translate(-x, -30);
        }

        var paper = state switch { > 0 => new SKColor(255, 206, 112), 0 => new SKColor(158, 104, 100), _ => new SKColor(232, 172, 126) };
        if (state < 0)
        {
            // Bare ribs where the paper is gone; what is left of it hangs from the frame.
            Paper.Polygon(c, new SKColor(44, 16, 54).Alpha(.85f), 40, 44, 80, 44, 98, 80, 82, 120, 38, 120, 22, 80);
            using var rib = new Pen(2.6f, new(222, 160, 130)) { StrokeJoin = SKStrokeJoin.Round };
            using (var ribs = Make(b =>
            {
                b.AddPoly([new(70, 44), new(76, 80), new(70, 120)], false);
                b.AddPoly([new(80, 44), new(98, 80), new(82, 120)], false);
            })) c.DrawPath(ribs, rib);
            using (var rest = Flat(
                new(40, 44), new(66, 44), new(58, 56), new(69, 64), new(54, 76), new(64, 88),
                new(48, 98), new(54, 110), new(46, 120), new(38, 120), new(22, 80))) Paper.Sheet(c, rest, paper, 5);
            Paper.Polygon(c, paper.Tone(.3f), 50, 44, 66, 44, 58, 56, 69, 64, 54, 76, 64, 88, 48, 98, 46, 80);
            using (var flap = Flat(new(76, 96), new(92, 98), new(106, 122), new(94, 118), new(90, 132), new(80, 116))) Paper.Sheet(c, flap, paper.Tone(.2f), 3);
        }
        else
        {
            using (var body = Flat(new(40, 44), new(80, 44), new(98, 80), new(82, 120), new(38, 120), new(22, 80))) Paper.Sheet(c, body, paper, 5);
            Paper.Polygon(c, paper.Tone(.12f), 40, 44, 50, 44, 46, 80, 50, 120, 38, 120, 22, 80);
            Paper.Polygon(c, paper.Tone(.34f), 50, 44, 70, 44, 76, 80, 70, 120, 50, 120, 46, 80);
            Paper.Polygon(c, paper.Tone(-.14f), 70, 44, 80, 44, 98, 80, 82, 120, 70, 120, 76, 80);
        }

        if (state > 0)
        {
            Lights.Glow(c, x, 86, 34, new SKColor(255, 255, 236).Alpha(.95f));
            Paper.Polygon(c, new(255, 150, 60), 60, 66, 70, 92, 60, 104, 50, 92);
            Paper.Polygon(c, new(255, 246, 200), 60, 80, 65, 94, 60, 101, 55, 94);
        }

        var cap = state > 0 ? new SKColor(206, 60, 66) : new SKColor(156, 50, 68);
        Paper.Polygon(c, cap.Tone(.1f), 34, 46, 44, 34, 76, 34, 86, 46);
        Paper.Polygon(c, cap.Tone(-.15f), 60, 34, 76, 34, 86, 46, 60, 46);
        Paper.Polygon(c, cap, 36, 118, 84, 118, 78, 127, 42, 127);
        if (state > 0) Paper.Polygon(c, Gold, 57, 127, 63, 127, 65, 146, 55, 146);
    }
}
