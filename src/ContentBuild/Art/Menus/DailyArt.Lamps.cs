using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Strings of lanterns that show how loud it is, and switches with a lamp in them.</summary>
public static partial class DailyArt
{
    private static void Lantern(SKCanvas c, float x, float y, float size, bool on, float warm, bool glow = true)
    {
        if (on && glow) Lights.Glow(c, x, y, size * .95f, new SKColor(255, 170, 70).Alpha(.95f));
        var body = on ? new SKColor(255, 226, 140).Mix(new(255, 140, 66), warm) : new SKColor(92, 60, 112);
        var (a, b, h) = (size * .34f, size * .52f, size * .58f);
        Paper.Polygon(c, body.Tone(on ? .42f : .10f), x - a, y - h, x, y - h, x, y + h, x - a, y + h, x - b, y);
        Paper.Polygon(c, body.Tone(on ? .06f : -.14f), x, y - h, x + a, y - h, x + b, y, x + a, y + h, x, y + h);
        if (on) Lights.Glow(c, x, y + size * .08f, size * .42f, new SKColor(255, 255, 236).Alpha(.95f));
        var cap = on ? new SKColor(150, 62, 42) : new SKColor(48, 26, 66);
        Round(c, x - a - 1, y - h - 3, 2 * a + 2, 4, 1.5f, cap);
        Round(c, x - a - 1, y + h - 1, 2 * a + 2, 4, 1.5f, cap);
    }

    /// <summary>Ten lanterns on a thread; the lit ones are a copy that a mask shows up to the value.</summary>
    private static void Lamps(SKCanvas c, bool on)
    {
        float Y(float x) => 8 + 12 * (1 - MathF.Pow((x - 192) / 192, 2));
        using (var thread = new Pen(2.4f, on ? new(255, 206, 130) : new(134, 92, 140)))
        using (var line = Make(b =>
        {
            b.MoveTo(0, 8);
            b.QuadTo(192, 32, 384, 8);
        })) c.DrawPath(line, thread);
        for (var i = 0; i < 10; i++)
        {
            var x = 19.2f + i * 38.4f;
            Lantern(c, x, Y(x) + 22, 27, on, i / 11f);
        }
    }

    /// <summary>What the finger holds: a drop of brass on the thread.</summary>
    private static void Bead(SKCanvas c)
    {
        Shadow(c, 8, 8, 20, 30, 10, 3, .8f);
        Paper.Polygon(c, new(255, 246, 214), 18, 2, 32, 16, 18, 20);
        Paper.Polygon(c, new(255, 226, 150), 18, 2, 4, 16, 18, 20);
        Paper.Polygon(c, new(250, 190, 84), 4, 16, 18, 42, 18, 20);
        Paper.Polygon(c, new(206, 124, 44), 32, 16, 18, 42, 18, 20);
        using var edge = new Pen(1.6f, new(255, 252, 236)) { StrokeJoin = SKStrokeJoin.Round };
        using var shape = Flat(new(18, 2), new(32, 16), new(18, 42), new(4, 16));
        c.DrawPath(shape, edge);
    }

    private static void Switch(SKCanvas c, bool on)
    {
        Round(c, 2, 6, 108, 48, 24, on ? new(150, 62, 44) : new(22, 8, 34), on ? new(226, 118, 52) : new(46, 24, 66));
        c.Save();
        using (var inside = Make(b => b.AddRoundRect(new SKRoundRect(new(2, 6, 110, 54), 24)))) c.ClipPath(inside, SKClipOperation.Intersect, true);
        if (on) Lights.Glow(c, 84, 30, 60, new SKColor(255, 214, 120).Alpha(.9f));
        Lantern(c, on ? 84 : 29, 30, 38, on, .1f, false);
        c.Restore();
        var dull = new SKColor(190, 150, 196);
        Rim(c, 3, 7, 106, 46, 23, 2, on ? new(255, 226, 150) : dull.Alpha(.55f), on ? new(255, 190, 96) : dull.Alpha(.3f));
    }

    private static void Note(SKCanvas c)
    {
        Shadow(c, 8, 12, 34, 38, 6, 3, .5f);
        Paper.Polygon(c, new(255, 248, 226), 17, 6, 42, 2, 42, 11, 17, 15);
        Paper.Polygon(c, new(238, 206, 150), 17, 6, 21, 5.4f, 21, 44, 17, 44);
        Paper.Polygon(c, new(238, 206, 150), 38, 3, 42, 2, 42, 38, 38, 38);
        Paper.Polygon(c, new(255, 236, 190), 4, 46, 12, 38, 21, 41, 21, 46, 12, 53);
        Paper.Polygon(c, new(255, 236, 190), 25, 40, 33, 32, 42, 35, 42, 40, 33, 47);
    }
}
