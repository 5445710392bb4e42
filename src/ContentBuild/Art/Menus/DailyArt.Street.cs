using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Houses that are asleep or not, and the way between them.</summary>
public static partial class DailyArt
{
    /// <summary>A house at night. A player who asks to be a friend stands in the light of its open door.</summary>
    private static void Door(SKCanvas c, bool open)
    {
        SKColor wall = new(92, 42, 92);
        using (var paint = new SKPaint { Shader = Tint.Down(30, 360, wall.Tone(.06f), wall.Tone(-.34f)) }) c.DrawRect(0, 30, 640, 350, paint);
        for (var row = 0; row < 11; row++)
            for (var i = 0; i < 9; i++)
                if ((row * 7 + i * 5) % 4 == 0) Round(c, i * 78 - row % 2 * 38, 60 + row * 27, 66, 19, 4, wall.Tone((row + i) % 3 * .05f - .02f).Alpha(.55f));
        // The eaves.
        for (var i = 0; i < 11; i++)
            Paper.Polygon(c, new SKColor(150, 56, 82).Tone(i % 2 * -.12f), i * 64 - 32, 0, i * 64 + 32, 0, i * 64 + 32, 34, i * 64, 50, i * 64 - 32, 34);
        using (var edge = new Pen(2, Light.Alpha(.6f))) c.DrawLine(0, 1, 640, 1, edge);

        Lights.Glow(c, 450, 220, 260, new SKColor(255, 150, 70).Alpha(open ? .55f : .18f));
        using (var frame = Make(b => Arch(b, 322, 66, 578, 352)))
        using (var hole = Make(b => Arch(b, 338, 82, 562, 352)))
        using (var light = new Brush { Shader = Tint.Around(450, 230, 190, new SKColor(255, 250, 224), new SKColor(255, 214, 124), new SKColor(246, 142, 66)) })
        {
            Paper.Sheet(c, frame, new(196, 86, 84), 6);
            c.DrawPath(hole, light);
        }

        if (open) OpenLeaf(c);
        else ShutLeaf(c);
        // The street, and steps in the light.
        using (var street = new SKPaint { Shader = Tint.Down(356, 380, new SKColor(112, 52, 84), new SKColor(58, 26, 70)) })
            c.DrawRect(0, 356, 640, 24, street);
        for (var i = 0; i < 16; i++)
            Paper.Polygon(c, new SKColor(255, 190, 150).Alpha(i % 3 * .05f + .03f), i * 42 - 10, 357, i * 42 + 24, 357, i * 42 + 14, 380, i * 42 - 24, 380);
        Paper.Polygon(c, open ? new(255, 206, 130) : new(146, 84, 110), 322, 350, 578, 350, 600, 364, 300, 364);
        Paper.Polygon(c, open ? new(196, 108, 84) : new(104, 54, 88), 300, 364, 600, 364, 600, 380, 300, 380);
        Lantern(c, 612, 150, 44, true, .2f);
    }

    /// <summary>The door's leaf, open to the left and seen from its edge.</summary>
    private static void OpenLeaf(SKCanvas c)
    {
        Paper.Polygon(c, new(64, 130, 146), 338, 132, 290, 112, 290, 372, 338, 352);
        Paper.Polygon(c, new(40, 94, 122), 329, 150, 299, 138, 299, 230, 329, 228);
        Paper.Polygon(c, new(40, 94, 122), 329, 246, 299, 250, 299, 346, 329, 336);
        Lights.Glow(c, 296, 244, 5, new(255, 226, 140));
    }

    /// <summary>The door's leaf from the front: two boards, and a small window, since somebody is still awake.</summary>
    private static void ShutLeaf(SKCanvas c)
    {
        SKColor wood = new(46, 102, 126);
        using (var leaf = Make(b => Arch(b, 340, 84, 560, 352))) Paper.Sheet(c, leaf, wood, 5);
        foreach (var x in new[] { 362f, 462f })
        {
            Round(c, x, 250, 76, 84, 8, wood.Tone(-.18f), wood.Tone(-.28f));
            Rim(c, x, 250, 76, 84, 8, 2, wood.Tone(.16f));
        }

        Lights.Glow(c, 450, 176, 96, new SKColor(255, 190, 96).Alpha(.6f));
        using (var pane = new Brush { Shader = Tint.Around(450, 176, 44, new SKColor(255, 248, 214), new SKColor(255, 196, 104)) })
            c.DrawCircle(450, 176, 40, pane);
        using (var bar = new Pen(6, wood.Tone(-.12f)))
        {
            c.DrawCircle(450, 176, 41, bar);
            c.DrawLine(450, 136, 450, 216, bar);
            c.DrawLine(410, 176, 490, 176, bar);
        }

        Lights.Glow(c, 544, 262, 14, new(255, 226, 140));
        using var knob = new Brush(Light);
        c.DrawCircle(544, 262, 6, knob);
    }

    /// <summary>A row as a house front with an arched window cut out of it. The friend who lives there stands behind the sheet.</summary>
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
        using (var shade = new Pen(9, Dark.Alpha(lit ? .45f : .85f)) { MaskFilter = blur }) c.DrawPath(window, shade);
        c.Restore();
        SKColor[] wood = lit ? [Light, Gold] : [new(176, 100, 140), new(122, 64, 112)];
        using (var frame = new Pen(4) { Shader = Tint.Down(10, 102, wood) }) c.DrawPath(window, frame);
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
        using (var under = new Pen(46, lit ? new SKColor(255, 200, 96).Alpha(.7f) : Dark.Alpha(.6f)) { MaskFilter = blur }) c.DrawPath(line, under);
        foreach (var (width, colour) in lit
            ? new[] { (44f, new SKColor(178, 108, 46)), (40f, new SKColor(255, 226, 150)), (30f, new SKColor(255, 242, 202)) }
            : [(44f, new SKColor(120, 92, 138)), (40f, new SKColor(44, 24, 62)), (30f, new SKColor(56, 32, 76))])
        {
            using var paint = new Pen(width, colour);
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
        using (var rim = new Brush(new(178, 108, 46))) c.DrawCircle(42, 42, 30, rim);
        using (var face = new Brush { Shader = Tint.Around(34, 30, 40, new SKColor(255, 250, 226), new SKColor(255, 222, 150)) })
            c.DrawCircle(42, 42, 27.5f, face);
        foreach (var x in new[] { 36f, 54f })
        {
            using var eye = new Brush(new(52, 22, 66));
            c.DrawOval(x, 40, 4.4f, 6.4f, eye);
            using var shine = new Brush(SKColors.White);
            c.DrawCircle(x + 1.4f, 37.4f, 1.8f, shine);
            using var blush = new Brush(new SKColor(240, 110, 80).Alpha(.45f));
            c.DrawOval(x + (x < 40 ? -7 : 7), 50, 4.5f, 2.8f, blush);
        }

        using var mouth = new Pen(2.2f, new(52, 22, 66)) { StrokeCap = SKStrokeCap.Round };
        using var smile = Make(b =>
        {
            b.MoveTo(42, 51);
            b.QuadTo(45, 54, 48, 51);
        });
        c.DrawPath(smile, mouth);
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
}
