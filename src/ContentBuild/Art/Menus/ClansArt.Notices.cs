using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>The deck board: planks, pinned notices, and a ring of slips, one for each card.</summary>
public static partial class ClansArt
{
    /// <summary>A sheet on the board: folded once, its corner a little up.</summary>
    private static void Notice(SKCanvas c, float width, float height)
    {
        float left = 8, top = 8, right = width - 8, foot = height - 14;
        using var sheet = Flat(new(left, top + 2), new(right, top), new(right - 1, foot - 26), new(right - 30, foot), new(left + 2, foot + 1));
        Shadow(c, sheet, 6, 6, .75f);
        using (var fill = new Brush { Shader = Tint.Down(top, foot, new(255, 249, 234), new(246, 228, 196)) }) c.DrawPath(sheet, fill);
        c.Save();
        c.ClipPath(sheet, antialias: true);
        Paper.Polygon(c, new SKColor(226, 186, 136).Alpha(.20f), left, height * .52f, right, height * .49f, right, foot, left, foot + 2);
        using (var crease = new Pen(1.4f, SKColors.White.Alpha(.8f))) c.DrawLine(left, height * .52f, right, height * .49f, crease);
        c.Restore();
        Paper.Polygon(c, new(222, 184, 138), right - 30, foot, right - 1, foot - 26, right - 28, foot - 24);
        using var edge = new Pen(1.4f) { Shader = Tint.Down(top, foot, SKColors.White, Sand) };
        c.DrawPath(sheet, edge);
    }

    /// <summary>Old planks that have seen many pins.</summary>
    private static void Board(SKCanvas c)
    {
        var chance = new Random(7);
        for (var i = 0; i < 7; i++)
        {
            float top = i * 116, shift = (i % 3 - 1) * .05f;
            using (var plank = new SKPaint { Shader = Tint.Down(top, top + 116, new SKColor(136, 72, 78).Tone(shift), new SKColor(104, 50, 70).Tone(shift)) })
                c.DrawRect(0, top, 640, 116, plank);
            using (var light = new SKPaint { Color = new SKColor(255, 206, 150).Alpha(.30f) }) c.DrawRect(0, top, 640, 1.6f, light);
            using (var gap = new SKPaint { Color = Tint.Dark.Alpha(.65f) }) c.DrawRect(0, top + 113, 640, 3, gap);
            using var grain = new Pen(1.3f, Tint.Dark.Alpha(.22f));
            for (var k = 0; k < 6; k++)
            {
                float y = top + 12 + k * 17 + chance.NextSingle() * 8, bend = chance.NextSingle() * 14 - 7;
                using var line = Make(b => { b.MoveTo(0, y); b.CubicTo(200, y + bend, 420, y - bend, 640, y + bend * .4f); });
                c.DrawPath(line, grain);
            }

            // Holes where something has hung.
            using var hole = new Brush(Tint.Dark.Alpha(.6f));
            for (var k = 0; k < 4; k++) c.DrawCircle(20 + chance.NextSingle() * 600, top + 14 + chance.NextSingle() * 88, 2.2f, hole);
        }

        GoldenEdge(c, 0, 3);
    }

    /// <summary>White, so that each Fold gives it its colour.</summary>
    private static void Pin(SKCanvas c)
    {
        using (var spot = Make(b => b.AddOval(new(10, 18, 36, 40)))) Shadow(c, spot, 0, 3, .7f);
        (float X, float Y)[] rim = [.. Enumerable.Range(0, 6).Select(i => (20 + 14 * MathF.Sin(i * MathF.PI / 3), 18 - 14 * MathF.Cos(i * MathF.PI / 3)))];
        float[] tones = [255, 232, 190, 168, 204, 246];
        for (var i = 0; i < 6; i++)
        {
            var (a, b) = (rim[i], rim[(i + 1) % 6]);
            var t = (byte)tones[i];
            Paper.Polygon(c, new(t, t, t), 20, 17, a.X, a.Y, b.X, b.Y);
        }
    }

    /// <summary>Forty slips in a ring, one for each card of a deck.</summary>
    private static void Slips(SKCanvas c, bool owned)
    {
        c.Translate(68, 68);
        if (owned) Lights.Glow(c, 0, 0, 67, new SKColor(255, 190, 80).Alpha(.25f));
        for (var i = 0; i < 40; i++)
        {
            c.Save();
            c.RotateDegrees((i + .5f) * 9f);
            if (owned)
            {
                Paper.Polygon(c, new(255, 178, 62), -2.9f, -62, 0, -62, 0, -46, -2.2f, -46);
                Paper.Polygon(c, new(232, 116, 44), 0, -62, 2.9f, -62, 2.2f, -46, 0, -46);
            }
            else
            {
                Paper.Polygon(c, new SKColor(126, 82, 108).Alpha(.38f), -2.6f, -61, 2.6f, -61, 2, -47, -2, -47);
            }

            c.Restore();
        }
    }
}
