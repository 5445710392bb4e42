using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What the stages of menus, home and stories have in common.</summary>
public static class StageThings
{
    /// <summary>Both walls of a pop-up book: four pleats each, which fold flat when the page turns.</summary>
    /// <param name="c">What the stage is drawn on.</param>
    /// <param name="s">The stage.</param>
    /// <param name="folds">How far from the edge the five folds stand, the innermost first.</param>
    public static void Wings(SKCanvas c, Stage s, params ReadOnlySpan<float> folds)
    {
        Wing(c, s, folds);
        c.Save();
        c.Translate(640, 0);
        c.Scale(-1, 1);
        Wing(c, s, folds);
        c.Restore();
    }

    /// <summary>A lantern of folded paper, without its thread and its light.</summary>
    public static void Lantern(SKCanvas c, float x, float y, float size)
    {
        SKColor paper = new(255, 190, 96), rim = new(92, 34, 62);
        for (var i = 0; i < 4; i++)
        {
            float Wide(int rib) => 34 * size * MathF.Sin((rib + 1.1f) / 6.2f * MathF.PI);
            var (top, foot) = (y + (i - 2) * 17 * size, y + (i - 1) * 17 * size);
            Paper.Polygon(c, paper.Tone(.35f - .1f * i), x - Wide(i), top, x, top, x, foot, x - Wide(i + 1), foot);
            Paper.Polygon(c, paper.Tone(.10f - .12f * i), x, top, x + Wide(i), top, x + Wide(i + 1), foot, x, foot);
        }

        Paper.Polygon(c, rim, x - 15 * size, y - 42 * size, x + 15 * size, y - 42 * size, x + 20 * size, y - 33 * size, x - 20 * size, y - 33 * size);
        Paper.Polygon(c, rim, x - 18 * size, y + 33 * size, x + 18 * size, y + 33 * size, x + 12 * size, y + 41 * size, x - 12 * size, y + 41 * size);
    }

    /// <summary>Books on a shelf, the first at its left.</summary>
    public static void Books(SKCanvas c, Stage s, float x, float shelf)
    {
        foreach (var (wide, high, colour) in new[]
        {
            (15f, 62f, new SKColor(42, 140, 160)), (19, 74, new(236, 190, 90)), (13, 56, new(232, 222, 206)),
            (17, 68, new(122, 86, 190)), (14, 60, new(220, 92, 62)),
        })
        {
            Box(c, x, shelf - high, x + wide, shelf, colour.Tone(-.14f), 3);
            s.Line(Light.Alpha(.6f), 2, new(x + 3, shelf - high + 10), new(x + wide - 3, shelf - high + 10));
            x += wide + 1;
        }
    }

    /// <summary>A pot of folded leaves.</summary>
    public static void Plant(SKCanvas c, float x, float foot)
    {
        var (leaf, earth) = (new SKColor(96, 150, 76), foot - 32);
        foreach (var (dx, dy, tone) in new[] { (-20f, -42f, .05f), (16, -50, .15f), (-4, -66, .25f), (26, -30, -.05f) })
        {
            Paper.Polygon(c, leaf.Tone(tone), x, earth, x + dx, earth + dy, x + dx * .2f + 8, earth + dy * .4f);
            Paper.Polygon(c, leaf.Tone(tone - .25f), x, earth, x + dx, earth + dy, x + dx * .9f - 8, earth + dy * .4f);
        }

        Paper.Polygon(c, new(214, 104, 66), x - 20, foot - 36, x, foot - 36, x, foot, x - 14, foot);
        Paper.Polygon(c, new(166, 68, 58), x + 20, foot - 36, x, foot - 36, x, foot, x + 14, foot);
    }

    /// <summary>A window or a door with a round head.</summary>
    public static SKPath Arch(float x, float top, float half, float foot) => Make(b =>
    {
        b.MoveTo(x - half, foot);
        b.LineTo(x - half, top + half * .82f);
        b.ArcTo(new SKRect(x - half, top, x + half, top + half * 1.64f), 180, 180, false);
        b.LineTo(x + half, foot);
        b.Close();
    });

    private static void Wing(SKCanvas c, Stage s, ReadOnlySpan<float> folds)
    {
        (float Top, float Foot)[] heights = [(128, 756), (92, 790), (106, 804), (66, 842), (78, 860)];
        for (var i = 0; i < heights.Length - 1; i++)
        {
            var (a, b, left, right) = (heights[i], heights[i + 1], folds[i], folds[i + 1]);
            using var pleat = Flat(new(left, a.Top), new(right, b.Top), new(right, b.Foot), new(left, a.Foot));
            Paper.Sheet(c, pleat, i % 2 == 0 ? new(104, 48, 118) : new(56, 25, 82), i == 0 ? 14 : 5);
            for (var y = 190f; y < 720; y += 66)
            {
                var (middle, half) = ((left + right) / 2, MathF.Abs(left - right) * .26f);
                s.Polygon(Gold.Alpha(i % 2 == 0 ? .3f : .16f), middle, y - 9, middle + half, y, middle, y + 9, middle - half, y);
            }
        }

        s.Line(Light.Alpha(.75f), 2.2f, new(folds[0], 128), new(folds[0], 756));
    }
}
