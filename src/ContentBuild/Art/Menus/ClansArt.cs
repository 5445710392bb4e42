using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// Lanterns of the Folds, the deck board with its notices and their ring of forty slips, slates, play money, the daily pass and heaps of gems.
/// </summary>
public static partial class ClansArt
{
    private static readonly SKColor Sand = new(226, 196, 150);

    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        Sheet("lantern_lamp", 180, 220, c => Lantern(c, w.Book.Icons["lamp"], new(236, 92, 58))),
        Sheet("lantern_tide", 180, 220, c => Lantern(c, w.Book.Icons["tide"], new(44, 142, 190))),
        Sheet("lantern_bark", 180, 220, c => Lantern(c, w.Book.Icons["bark"], new(92, 150, 62))),
        Sheet("shut", 180, 220, c => Lantern(c, null, new(104, 78, 132))),
        .. Chalk.Select(d => Sheet("chalk_" + d.Name, 72, 72, c => Doodle(c, d.Lines))),
        Sheet("light", 320, 320, c => Lights.Glow(c, 160, 160, 158, SKColors.White)),
        Sheet("notice", 608, 196, c => Notice(c, 608, 196)),
        Sheet("board", 640, 812, Board),
        Sheet("pin", 40, 44, Pin),
        Sheet("slips", 136, 136, c => Slips(c, false)),
        Sheet("slipsOwned", 136, 136, c => Slips(c, true)),
        Sheet("slate", 608, 132, c => Slate(c, 608, 132)),
        Sheet("slateBig", 608, 234, c => Slate(c, 608, 234)),
        Sheet("money", 96, 56, Money),
        Sheet("pass", 608, 262, c => Pass(c, 608, 262)),
        Sheet("hole", 26, 26, c => Day(c, true)),
        Sheet("day", 26, 26, c => Day(c, false)),
        .. new[] { 1, 3, 6, 11 }.Select((n, i) => Sheet("heap" + (i + 1), 200, 170, c => Heap(c, w.Book.Icons["gem"], n))),
    ];

    /// <summary>A folded lantern that stands on the stage's edge, its Fold's sign in front of the light.</summary>
    private static void Lantern(SKCanvas c, Block? sign, SKColor colour)
    {
        using (var foot = Make(b => b.AddOval(new(34, 194, 146, 212)))) Shadow(c, foot, 0, 5, .8f);
        // The handle, the cap, six folds of paper, the foot.
        using (var wire = new Pen(4, Gold.Tone(-.12f)))
        using (var bow = Make(b => { b.MoveTo(64, 36); b.CubicTo(64, 0, 116, 0, 116, 36); })) c.DrawPath(bow, wire);
        Paper.Polygon(c, Gold.Tone(.1f), 62, 30, 90, 30, 90, 48, 48, 48);
        Paper.Polygon(c, Gold.Tone(-.16f), 90, 30, 118, 30, 132, 48, 90, 48);
        float[] top = [48, 68, 112, 132], waist = [16, 56, 124, 164], low = [44, 66, 114, 136];
        float[] tone = [.10f, .24f, -.12f];
        for (var i = 0; i < 3; i++)
        {
            Paper.Polygon(c, colour.Tone(tone[i] + .06f), top[i], 48, top[i + 1], 48, waist[i + 1], 116, waist[i], 116);
            Paper.Polygon(c, colour.Tone(tone[i] - .14f), waist[i], 116, waist[i + 1], 116, low[i + 1], 190, low[i], 190);
        }

        using (var body = Flat(new(48, 48), new(132, 48), new(164, 116), new(136, 190), new(44, 190), new(16, 116)))
        {
            c.Save();
            c.ClipPath(body, antialias: true);
            if (sign is not null)
            {
                Lights.Glow(c, 90, 124, 96, new SKColor(255, 222, 140).Alpha(.95f));
                Lights.Glow(c, 90, 128, 70, new SKColor(255, 250, 226));
            }

            c.Restore();
            using var rim = new Pen(2) { Shader = Tint.Down(48, 190, new(255, 246, 220), colour.Tone(.3f)) };
            c.DrawPath(body, rim);
        }

        Paper.Polygon(c, Gold.Tone(.06f), 40, 190, 90, 190, 90, 204, 34, 204);
        Paper.Polygon(c, Gold.Tone(-.2f), 90, 190, 140, 190, 146, 204, 90, 204);
        if (sign is null) return;
        c.Save();
        c.Translate(90, 120);
        CardIcons.Sign(c, sign, 3.1f);
        c.Restore();
    }
}
