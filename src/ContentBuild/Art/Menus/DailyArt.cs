using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What the plain menus are made of: a chest of drawers, strings of lanterns that tell how loud, switches with a lamp in them, a front door.</summary>
public static class DailyArt
{
    private static readonly SKColor Cream = new(255, 240, 210), Wood = new(142, 60, 74), Dark = new(26, 9, 44);

    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        Sheet("chest", 640, 664, Chest),
        Sheet("drawer", 184, 120, c => Drawer(c, 184, 120, 152, 42, false)),
        Sheet("drawerCat", 184, 120, c => Drawer(c, 184, 120, 152, 42, false, true)),
        Sheet("drawerBig", 280, 196, c => Drawer(c, 280, 196, 216, 54, false)),
        Sheet("drawerLit", 280, 196, c => Drawer(c, 280, 196, 216, 54, true)),
        Sheet("idCard", 372, 216, IdCard),
        Sheet("lampsOff", 384, 64, c => Lamps(c, false)),
        Sheet("lampsOn", 384, 64, c => Lamps(c, true)),
        Sheet("bead", 36, 44, Bead),
        Sheet("switchOff", 112, 60, c => Switch(c, false)),
        Sheet("switchOn", 112, 60, c => Switch(c, true)),
        Sheet("door", 640, 380, Door),
        Sheet("ticket", 240, 104, Ticket),
        Sheet("house", 608, 116, c => House(c, false)),
        Sheet("houseLit", 608, 116, c => House(c, true)),
        Sheet("note", 48, 56, Note),
        Sheet("path", 604, 104, c => Path(c, false)),
        Sheet("pathLit", 604, 104, c => Path(c, true)),
        Sheet("pathEnd", 84, 84, PathEnd),
        Sheet("slip", 520, 108, c => Slip(c, 520, 96, true)),
        Sheet("callingCard", 608, 188, c => Slip(c, 608, 176, false)),
    ];

    private static void Round(SKCanvas c, float x, float y, float w, float h, float r, params SKColor[] down)
    {
        using var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(y, y + h, down.Length == 1 ? [down[0], down[0]] : down) };
        c.DrawRoundRect(x, y, w, h, r, r, fill);
    }

    private static void Rim(SKCanvas c, float x, float y, float w, float h, float r, float width, params SKColor[] down)
    {
        using var line = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Shader = Tint.Down(y, y + h, down.Length == 1 ? [down[0], down[0]] : down) };
        c.DrawRoundRect(x, y, w, h, r, r, line);
    }

    private static void Shadow(SKCanvas c, float x, float y, float w, float h, float r, float soft, float alpha)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft);
        using var paint = new SKPaint { IsAntialias = true, Color = Dark.Alpha(alpha), MaskFilter = blur };
        c.DrawRoundRect(x, y, w, h, r, r, paint);
    }

    /// <summary>Seen a little from above: the board on top catches the light of the window.</summary>
    private static void Chest(SKCanvas c)
    {
        Shadow(c, 6, 40, 628, 600, 8, 10, .7f);
        Round(c, 14, 34, 612, 626, 6, new(104, 40, 66), new(58, 24, 56));
        Round(c, 24, 46, 592, 586, 4, new(40, 14, 44), new(28, 10, 40));
        // The skirt below the drawers.
        for (var i = 0; i < 9; i++) Paper.Polygon(c, Wood.Tone(i % 2 == 0 ? -.08f : -.22f), 24 + i * 65.8f, 632, 24 + (i + 1) * 65.8f, 632, 24 + (i + .5f) * 65.8f, 654);
        using (var gold = new SKPaint { IsAntialias = true, StrokeWidth = 2, Color = Gold.Alpha(.75f) }) c.DrawLine(24, 632, 616, 632, gold);
        Paper.Polygon(c, new(232, 140, 96), 26, 0, 614, 0, 640, 26, 0, 26);
        Paper.Polygon(c, new(250, 176, 116), 26, 0, 320, 0, 250, 26, 0, 26);
        Round(c, 0, 26, 640, 18, 3, new(178, 78, 78), new(122, 46, 70));
        using var line = new SKPaint { IsAntialias = true, StrokeWidth = 2, Color = Light.Alpha(.85f) };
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
            using var brass = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, StrokeCap = SKStrokeCap.Round, Shader = Tint.Down(h - 36, h - 14, new SKColor(255, 224, 140), new SKColor(196, 112, 40)) };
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
        using (var ball = new SKPaint { IsAntialias = true, Shader = Tint.Around(46, 14, 26, new SKColor(110, 214, 206), new SKColor(34, 128, 152)) }) c.DrawCircle(50, 22, 19, ball);
        using (var thread = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Color = new(190, 246, 236) })
        {
            c.DrawOval(50, 22, 18, 8, thread);
            c.DrawOval(50, 22, 8, 18, thread);
        }

        using var bone = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, StrokeCap = SKStrokeCap.Round, Color = Cream };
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
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(6, 204, new SKColor(255, 250, 234), new SKColor(244, 222, 186)) })
        using (var gold = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Shader = Tint.Down(6, 204, new SKColor(255, 224, 140), new SKColor(196, 112, 40)) })
        using (var thin = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.2f, Color = new SKColor(206, 138, 64).Alpha(.8f) })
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

    /// <summary>Ten lanterns on a thread; the lit ones are a copy that a mask shows as far as the value goes.</summary>
    private static void Lamps(SKCanvas c, bool on)
    {
        float Y(float x) => 8 + 12 * (1 - MathF.Pow((x - 192) / 192, 2));
        using (var thread = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.4f, Color = on ? new(255, 206, 130) : new(134, 92, 140) })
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
        using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.6f, StrokeJoin = SKStrokeJoin.Round, Color = new(255, 252, 236) };
        using var shape = Make(b => b.AddPoly([new(18, 2), new(32, 16), new(18, 42), new(4, 16)]));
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
        Rim(c, 3, 7, 106, 46, 23, 2, on ? new(255, 226, 150) : new SKColor(190, 150, 196).Alpha(.55f), on ? new(255, 190, 96) : new SKColor(190, 150, 196).Alpha(.3f));
    }

    /// <summary>A house at night with an open door: whoever wants to be a friend stands in its light.</summary>
    private static void Door(SKCanvas c)
    {
        SKColor wall = new(92, 42, 92);
        using (var paint = new SKPaint { Shader = Tint.Down(30, 360, wall.Tone(.06f), wall.Tone(-.34f)) }) c.DrawRect(0, 30, 640, 350, paint);
        for (var row = 0; row < 11; row++)
            for (var i = 0; i < 9; i++)
                if ((row * 7 + i * 5) % 4 == 0) Round(c, i * 78 - row % 2 * 38, 60 + row * 27, 66, 19, 4, wall.Tone((row + i) % 3 * .05f - .02f).Alpha(.55f));
        // The eaves.
        for (var i = 0; i < 11; i++) Paper.Polygon(c, new SKColor(150, 56, 82).Tone(i % 2 * -.12f), i * 64 - 32, 0, i * 64 + 32, 0, i * 64 + 32, 34, i * 64, 50, i * 64 - 32, 34);
        using (var edge = new SKPaint { IsAntialias = true, StrokeWidth = 2, Color = Light.Alpha(.6f) }) c.DrawLine(0, 1, 640, 1, edge);

        Lights.Glow(c, 450, 220, 260, new SKColor(255, 150, 70).Alpha(.55f));
        using (var frame = Make(b => Arch(b, 322, 66, 578, 352)))
        using (var hole = Make(b => Arch(b, 338, 82, 562, 352)))
        using (var light = new SKPaint { IsAntialias = true, Shader = Tint.Around(450, 230, 190, new SKColor(255, 250, 224), new SKColor(255, 214, 124), new SKColor(246, 142, 66)) })
        {
            Paper.Sheet(c, frame, new(196, 86, 84), 6);
            c.DrawPath(hole, light);
        }

        // The door's leaf stands open to the left.
        Paper.Polygon(c, new(64, 130, 146), 338, 132, 290, 112, 290, 372, 338, 352);
        Paper.Polygon(c, new(40, 94, 122), 329, 150, 299, 138, 299, 230, 329, 228);
        Paper.Polygon(c, new(40, 94, 122), 329, 246, 299, 250, 299, 346, 329, 336);
        Lights.Glow(c, 296, 244, 5, new(255, 226, 140));
        // The street, and steps in the light.
        using (var street = new SKPaint { Shader = Tint.Down(356, 380, new SKColor(112, 52, 84), new SKColor(58, 26, 70)) }) c.DrawRect(0, 356, 640, 24, street);
        for (var i = 0; i < 16; i++) Paper.Polygon(c, new SKColor(255, 190, 150).Alpha(i % 3 * .05f + .03f), i * 42 - 10, 357, i * 42 + 24, 357, i * 42 + 14, 380, i * 42 - 24, 380);
        Paper.Polygon(c, new(255, 206, 130), 322, 350, 578, 350, 600, 364, 300, 364);
        Paper.Polygon(c, new(196, 108, 84), 300, 364, 600, 364, 600, 380, 300, 380);
        Lantern(c, 612, 150, 44, true, .2f);
    }

    /// <summary>A row as a house front with an arched window cut out of it. Who lives there stands behind the sheet.</summary>
    private static void House(SKCanvas c, bool lit)
    {
        using var window = Make(b => Arch(b, 16, 10, 112, 102));
        c.Save();
        c.ClipPath(window, SKClipOperation.Difference, true);
        Shadow(c, 4, 8, 600, 102, 16, 5, .8f);
        Round(c, 2, 2, 604, 108, 16, new(80, 36, 98), new(48, 21, 70));
        if (lit)
        {
            using var inside = Make(b => b.AddRoundRect(new SKRoundRect(new(2, 2, 606, 110), 16)));
            c.ClipPath(inside, SKClipOperation.Intersect, true);
            Lights.Glow(c, 64, 60, 210, new SKColor(255, 170, 80).Alpha(.60f));
        }

        c.Restore();
        Rim(c, 3, 3, 602, 106, 15, 1.8f, Gold.Alpha(lit ? .95f : .55f), Gold.Alpha(lit ? .55f : .25f));
        // The sheet's own shadow falls into the window.
        c.Save();
        c.ClipPath(window, SKClipOperation.Intersect, true);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5))
        using (var shade = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 9, Color = Dark.Alpha(lit ? .45f : .85f), MaskFilter = blur }) c.DrawPath(window, shade);
        c.Restore();
        using (var frame = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 4, Shader = lit ? Tint.Down(10, 102, Light, Gold) : Tint.Down(10, 102, new SKColor(176, 100, 140), new SKColor(122, 64, 112)) }) c.DrawPath(window, frame);
        Round(c, 8, 99, 112, 9, 2, lit ? new(255, 214, 120) : new(164, 88, 126), lit ? new(226, 136, 56) : new(104, 52, 98));
    }

    /// <summary>A path that comes nearer bend by bend; the lit copy is shown as far as it has come.</summary>
    private static void Path(SKCanvas c, bool lit)
    {
        using var line = Make(b =>
        {
            b.MoveTo(-20, 52);
            for (var x = -20; x < 640; x += 5) b.LineTo(x + 5, 52 + 15 * MathF.Sin((x + 5) / 46f));
        });
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6))
        using (var under = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 46, Color = lit ? new SKColor(255, 200, 96).Alpha(.7f) : Dark.Alpha(.6f), MaskFilter = blur }) c.DrawPath(line, under);
        foreach (var (width, colour) in lit
            ? new[] { (44f, new SKColor(178, 108, 46)), (40f, new SKColor(255, 226, 150)), (30f, new SKColor(255, 242, 202)) }
            : [(44f, new SKColor(120, 92, 138)), (40f, new SKColor(44, 24, 62)), (30f, new SKColor(56, 32, 76))])
        {
            using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = colour };
            c.DrawPath(line, paint);
        }

        for (var i = 0; i < 16; i++)
        {
            var x = 18 + i * 38f;
            var y = 52 + 15 * MathF.Sin(x / 46f);
            var stone = lit ? new SKColor(236, 178, 104) : new SKColor(84, 54, 106);
            Paper.Polygon(c, stone.Tone(.14f), x - 12, y + i % 2 * 4 - 2, x - 6, y - 8, x + 7, y - 7, x + 2, y + 1);
            Paper.Polygon(c, stone.Tone(-.08f), x - 12, y + i % 2 * 4 - 2, x + 2, y + 1, x + 7, y - 7, x + 12, y + 1, x + 4, y + 8, x - 7, y + 7);
        }
    }

    /// <summary>The path's shy end: it looks out and draws back.</summary>
    private static void PathEnd(SKCanvas c)
    {
        Lights.Glow(c, 42, 42, 41, new SKColor(255, 210, 110).Alpha(.9f));
        using (var rim = new SKPaint { IsAntialias = true, Color = new(178, 108, 46) }) c.DrawCircle(42, 42, 30, rim);
        using (var face = new SKPaint { IsAntialias = true, Shader = Tint.Around(34, 30, 40, new SKColor(255, 250, 226), new SKColor(255, 222, 150)) }) c.DrawCircle(42, 42, 27.5f, face);
        foreach (var x in new[] { 36f, 54f })
        {
            using var eye = new SKPaint { IsAntialias = true, Color = new(52, 22, 66) };
            c.DrawOval(x, 40, 4.4f, 6.4f, eye);
            using var shine = new SKPaint { IsAntialias = true, Color = SKColors.White };
            c.DrawCircle(x + 1.4f, 37.4f, 1.8f, shine);
            using var blush = new SKPaint { IsAntialias = true, Color = new SKColor(240, 110, 80).Alpha(.45f) };
            c.DrawOval(x + (x < 40 ? -7 : 7), 50, 4.5f, 2.8f, blush);
        }

        using var mouth = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.2f, StrokeCap = SKStrokeCap.Round, Color = new(52, 22, 66) };
        using var smile = Make(b =>
        {
            b.MoveTo(42, 51);
            b.QuadTo(45, 54, 48, 51);
        });
        c.DrawPath(smile, mouth);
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

    private static void Arch(SKPathBuilder b, float left, float top, float right, float bottom)
    {
        var r = (right - left) / 2;
        b.MoveTo(left, bottom);
        b.LineTo(left, top + r * .8f);
        b.CubicTo(left, top + r * .2f, left + r * .4f, top, left + r, top);
        b.CubicTo(right - r * .4f, top, right, top + r * .2f, right, top + r * .8f);
        b.LineTo(right, bottom);
        b.Close();
    }

    /// <summary>A number is written on it; the ends are torn from a roll.</summary>
    private static void Ticket(SKCanvas c)
    {
        using var shape = Make(b =>
        {
            b.MoveTo(6, 6);
            b.LineTo(234, 6);
            for (var i = 0; i < 6; i++)
            {
                b.LineTo(226, 6 + i * 15 + 7.5f);
                b.LineTo(234, 6 + i * 15 + 15);
            }

            b.LineTo(6, 96);
            for (var i = 5; i >= 0; i--)
            {
                b.LineTo(14, 6 + i * 15 + 7.5f);
                b.LineTo(6, 6 + i * 15);
            }

            b.Close();
        });
        Shadow(c, 8, 10, 224, 88, 4, 4, .7f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(6, 96, new SKColor(255, 250, 234), new SKColor(242, 218, 180)) }) c.DrawPath(shape, fill);
        using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.6f, Color = new(255, 255, 255) };
        c.DrawPath(shape, edge);
        Rim(c, 24, 16, 192, 70, 6, 1.4f, new SKColor(214, 130, 62).Alpha(.75f));
    }

    /// <summary>A strip of paper to write on.</summary>
    private static void Slip(SKCanvas c, float w, float h, bool line)
    {
        Shadow(c, 8, 12, w - 16, h - 10, 6, 5, .7f);
        Round(c, 6, 6, w - 12, h - 6, 8, new(255, 250, 234), new(244, 222, 186));
        Paper.Polygon(c, new SKColor(255, 255, 255).Alpha(.5f), 8, 8, 300, 8, 200, h - 1, 8, h - 1);
        Paper.Polygon(c, new(222, 186, 140), w - 6, h - 26, w - 6, h, w - 34, h);
        Paper.Polygon(c, new(255, 248, 228), w - 6, h - 26, w - 34, h, w - 32, h - 24);
        if (!line) return;
        using var ink = new SKPaint { IsAntialias = true, StrokeWidth = 2, Color = new SKColor(107, 58, 36).Alpha(.45f) };
        c.DrawLine(30, 76, w - 50, 76, ink);
    }
}
