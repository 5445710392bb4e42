using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>A chest of drawers: what waits inside shines out above the front.</summary>
public static partial class DailyArt
{
    /// <summary>The chest is seen a little from above: the board on top catches the light of the window.</summary>
    private static void Chest(SKCanvas c)
    {
        Shadow(c, 6, 40, 628, 600, 8, 10, .7f);
        Round(c, 14, 34, 612, 626, 6, new(104, 40, 66), new(58, 24, 56));
        Round(c, 24, 46, 592, 586, 4, new(40, 14, 44), new(28, 10, 40));
        // The skirt below the drawers.
        for (var i = 0; i < 9; i++)
            Paper.Polygon(c, Wood.Tone(i % 2 == 0 ? -.08f : -.22f), 24 + i * 65.8f, 632, 24 + (i + 1) * 65.8f, 632, 24 + (i + .5f) * 65.8f, 654);
        using (var gold = new Pen(2, Gold.Alpha(.75f))) c.DrawLine(24, 632, 616, 632, gold);
        Paper.Polygon(c, new(232, 140, 96), 26, 0, 614, 0, 640, 26, 0, 26);
        Paper.Polygon(c, new(250, 176, 116), 26, 0, 320, 0, 250, 26, 0, 26);
        Round(c, 0, 26, 640, 18, 3, new(178, 78, 78), new(122, 46, 70));
        using var line = new Pen(2, Light.Alpha(.85f));
        c.DrawLine(1, 27, 639, 27, line);
    }

    /// <summary>A drawer's front of folded paper with a label in a brass frame. What waits inside shines out above the front.</summary>
    private static void Drawer(SKCanvas c, float w, float h, float label, float high, bool lit, bool cat = false)
    {
        var top = lit ? 36f : cat ? 26f : 4f;
        if (cat) Nest(c, w);
        if (lit)
        {
            Round(c, 3, 2, w - 6, 60, 5, new(255, 250, 222), new(255, 196, 92), new(236, 120, 60));
            // What peeps out: letters.
            Paper.Polygon(c, new(255, 252, 240), 26, 40, 34, 13, 104, 6, 112, 40);
            Paper.Polygon(c, new(236, 206, 170), 34, 13, 104, 6, 72, 28);
            Paper.Polygon(c, new(250, 226, 190), 176, 40, 172, 10, 244, 16, 250, 40);
            Paper.Polygon(c, new(224, 186, 146), 172, 10, 244, 16, 206, 34);
            Paper.Polygon(c, new(226, 74, 62), 84, 24, 90, 30, 84, 36, 78, 30);
        }

        Shadow(c, 4, top + 4, w - 8, h - top - 8, 8, 4, .9f);
        var (x, y, right, bottom) = (4f, top, w - 4, h - 6);
        var front = lit ? Wood.Tone(.08f) : Wood;
        Round(c, x, y, right - x, bottom - y, 8, front.Tone(.04f), front.Tone(-.30f));
        c.Save();
        using (var outside = Make(b => b.AddRoundRect(new SKRoundRect(new(x, y, right, bottom), 8)))) c.ClipPath(outside, SKClipOperation.Intersect, true);
        // One crease across, and edges folded back: the upper one catches the light of the window.
        Paper.Polygon(c, new SKColor(255, 170, 130).Alpha(.10f), x, y, x + (right - x) * .64f, y, x + (right - x) * .34f, bottom, x, bottom);
        Paper.Polygon(c, new SKColor(255, 186, 138).Alpha(.62f), x, y, right, y, right - 5, y + 5, x + 5, y + 5);
        Paper.Polygon(c, new SKColor(255, 160, 140).Alpha(.20f), x, y, x + 5, y + 5, x + 5, bottom - 5, x, bottom);
        Paper.Polygon(c, Dark.Alpha(.20f), right, y, right, bottom, right - 5, bottom - 5, right - 5, y + 5);
        Paper.Polygon(c, Dark.Alpha(.40f), x, bottom, x + 5, bottom - 5, right - 5, bottom - 5, right, bottom);
        c.Restore();

        var pull = h > 150;
        var (lx, ly) = ((w - label) / 2, h - (pull ? 36 : 18) - high);
        if (pull)
        {
            using var brass = new Pen(5) { StrokeCap = SKStrokeCap.Round, Shader = Tint.Down(h - 36, h - 14, new(255, 224, 140), new(196, 112, 40)) };
            using var arc = Make(b =>
            {
                b.MoveTo(w / 2 - 26, h - 34);
                b.CubicTo(w / 2 - 22, h - 13, w / 2 + 22, h - 13, w / 2 + 26, h - 34);
            });
            c.DrawPath(arc, brass);
        }

        Shadow(c, lx - 2, ly, label + 4, high + 3, 7, 2.5f, .6f);
        Round(c, lx - 2.5f, ly - 2.5f, label + 5, high + 5, 8, new(255, 220, 130), new(190, 108, 40));
        Round(c, lx, ly, label, high, 6, lit ? new(255, 250, 234) : new(246, 224, 190), lit ? new(255, 234, 192) : new(226, 194, 158));
    }

    /// <summary>What a cat keeps: a ball of yarn and a fish, mostly eaten.</summary>
    private static void Nest(SKCanvas c, float w)
    {
        Round(c, 4, 2, w - 8, 44, 5, new(66, 26, 54), new(24, 8, 34));
        using (var ball = new Brush { Shader = Tint.Around(46, 14, 26, new SKColor(110, 214, 206), new SKColor(34, 128, 152)) }) c.DrawCircle(50, 22, 19, ball);
        using (var thread = new Pen(2, new(190, 246, 236)))
        {
            c.DrawOval(50, 22, 18, 8, thread);
            c.DrawOval(50, 22, 8, 18, thread);
        }

        using var bone = new Pen(3, Cream) { StrokeCap = SKStrokeCap.Round };
        c.DrawLine(106, 30, 152, 12, bone);
        for (var i = 0; i < 4; i++) c.DrawLine(112 + i * 9, 20 - i * 3.4f, 119 + i * 9, 34 - i * 3.4f, bone);
        Paper.Polygon(c, Cream, 148, 13, 166, 3, 162, 14, 170, 22);
    }

    /// <summary>A visiting card that stands on the chest.</summary>
    private static void IdCard(SKCanvas c)
    {
        Shadow(c, 10, 14, 352, 194, 12, 6, .75f);
        SKPath Card(float inset, float cut) => Make(b =>
        {
            var (l, t, r, d) = (8 + inset, 6 + inset, 364 - inset, 204 - inset);
            b.MoveTo(l + cut, t);
            b.LineTo(r - cut, t);
            b.QuadTo(r - cut, t + cut, r, t + cut);
            b.LineTo(r, d);
            b.LineTo(l, d);
            b.LineTo(l, t + cut);
            b.QuadTo(l + cut, t + cut, l + cut, t);
            b.Close();
        });
        using (var outer = Card(0, 18))
        using (var inner = Card(8, 16))
        using (var fill = new Brush { Shader = Tint.Down(6, 204, new SKColor(255, 250, 234), new SKColor(244, 222, 186)) })
        using (var gold = new Pen(3) { Shader = Tint.Down(6, 204, new SKColor(255, 224, 140), new SKColor(196, 112, 40)) })
        using (var thin = new Pen(1.2f, new SKColor(206, 138, 64).Alpha(.8f)))
        {
            c.DrawPath(outer, fill);
            Paper.Polygon(c, new SKColor(255, 255, 255).Alpha(.5f), 30, 8, 210, 8, 100, 204, 30, 204);
            c.DrawPath(inner, thin);
            c.DrawPath(outer, gold);
        }

        // The fold that lets it stand.
        Paper.Polygon(c, new(214, 176, 136), 8, 196, 364, 196, 372, 214, 0, 214);
        Paper.Polygon(c, new(236, 204, 164), 8, 196, 190, 196, 170, 214, 0, 214);
    }
}
