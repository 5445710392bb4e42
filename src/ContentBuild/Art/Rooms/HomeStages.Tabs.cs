using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What stands on each stage.</summary>
public static partial class HomeStages
{
    /// <summary>A wall with a large window, its sill and what lies on it.</summary>
    private static void HallWall(SKCanvas c, Stage s)
    {
        using var hole = StageThings.Arch(320, 112, 236, 690);
        using var outer = StageThings.Arch(320, 92, 256, 716);
        using var frame = outer.Op(hole, SKPathOp.Difference);
        using var whole = Make(b => b.AddRect(new(-Left - 10, -Top - 10, Right + 10, Foot + 10)));
        using var wall = whole.Op(outer, SKPathOp.Difference);
        using (var bars = Make(b =>
        {
            b.AddRect(new(316, 100, 324, 700));
            foreach (var y in new[] { 268f, 470f }) b.AddRect(new(70, y, 570, y + 7));
        })) Paper.Sheet(c, bars, Wood.Tone(-.1f), 3);
        Paper.Sheet(c, wall, new(66, 32, 92), 12);
        Wallpaper(c, wall);
        Paper.Sheet(c, frame, new(134, 62, 92), 7);
        using (var rim = new Pen(2.5f, new SKColor(255, 222, 150).Alpha(.9f))) c.DrawPath(hole, rim);
        Box(c, 34, 704, 606, 724, new(158, 76, 92), 7);
        StageThings.Books(c, s, 92, 704);
        StageThings.Plant(c, 560, 704);
        Boards(c, s, 880, new(82, 38, 74));
    }

    private static void HallCloth(SKCanvas c, Stage s)
    {
        Mirrored(c, () => Drape(c, new(112, 54, 138), 4, 40, Foot, 560));
        c.Save();
        c.Translate(0, 92);
        Props.All["lamps"](s);
        c.Restore();
    }

    /// <summary>The desk at home: figures end at the hip, which it hides.</summary>
    private static void HallDesk(SKCanvas c, Stage s)
    {
        using (var top = Flat(new(40, 752), new(600, 752), new(Right, 792), new(-Left, 792))) Paper.Sheet(c, top, new(158, 76, 92), 9);
        Front(c, s, 788, new(74, 34, 88));
    }

    /// <summary>The boards of the small theatre, its lamps, and nothing above them.</summary>
    private static void PlayFloor(SKCanvas c, Stage s)
    {
        using (var floor = Flat(new(-Left, 700), new(-Left, 600), new(60, 566), new(580, 566), new(Right, 600), new(Right, 700)))
            Paper.Sheet(c, floor, new(150, 66, 72), 10);
        for (var i = -9; i <= 9; i++) s.Line(Tint.Dark.Alpha(.38f), 1.6f, new(320 + i * 38, 567), new(320 + i * 62, 700));
        Box(c, -Left - 10, 640, Right + 10, Foot + 10, new(62, 26, 78), 10);
        Box(c, -Left - 10, 638, Right + 10, 643, Gold, 2);
        for (var i = -1; i < 8; i++)
        {
            var x = 20 + i * 100f;
            Lights.Glow(c, x, 626, 66, new SKColor(255, 208, 120).Alpha(.75f));
            Paper.Polygon(c, new(255, 236, 170), x - 15, 640, x - 11, 627, x, 622, x, 640);
            Paper.Polygon(c, new(240, 160, 70), x + 15, 640, x + 11, 627, x, 622, x, 640);
        }
    }

    private static void PlayCloth(SKCanvas c, Stage s)
    {
        Mirrored(c, () => Drape(c, Wine, 4, 38, 700, 432));
        foreach (var (drop, shift, tone) in new[] { (142f, 64f, -.16f), (122f, 0f, .04f) })
            for (var i = -3; i < 8; i++) Swag(c, i * 128 + shift, 128, drop, Wine.Tone(tone));
    }

    /// <summary>The rail of the small theatre: it hides where the figures behind it end, at the hip.</summary>
    private static void PlayRail(SKCanvas c, Stage s) => Front(c, s, 738, new(84, 32, 74));

    /// <summary>A wall with paper in rolls, and a star of sheets behind the one who works here.</summary>
    private static void BenchWall(SKCanvas c, Stage s)
    {
        using var wall = Make(b => b.AddRect(new(-Left - 10, -Top - 10, Right + 10, Foot + 10)));
        Paper.Sheet(c, wall, new(112, 44, 88), 2);
        Wallpaper(c, wall);
        Lights.Glow(c, 320, 400, 520, new SKColor(255, 160, 90).Alpha(.6f));
        foreach (var (radius, turn, colour) in new[]
        {
            (262f, 0f, new SKColor(196, 74, 82)), (224, 30, new(232, 118, 74)), (182, 0, new(255, 190, 104)), (138, 30, new(255, 226, 160)),
        })
        {
            using var sheet = Six(320, 398, radius, turn);
            Paper.Sheet(c, sheet, colour, 9);
        }

        foreach (var y in new[] { 262f, 560 })
        {
            Box(c, -Left, y, 26, y + 14, new(150, 72, 88), 7);
            Box(c, 614, y, Right, y + 14, new(150, 72, 88), 7);
            for (var i = 0; i < 9; i++)
            {
                SKColor[] papers = [new(240, 96, 58), new(247, 185, 72), new(42, 157, 184), new(107, 165, 58), new(255, 246, 227), new(122, 86, 216)];
                var (x, high) = (i < 4 ? -30 + i * -38f : 640 + (i - 4) * 38f, 70 + (i * 37 + (int)y) % 50);
                Box(c, x, y - high, x + 26, y, papers[(i * 5 + (int)y) % 6].Tone(-.1f), 4);
                s.Disc(papers[(i * 5 + (int)y) % 6].Tone(.35f), x + 13, y - high, 13);
                s.Disc(Tint.Dark.Alpha(.5f), x + 13, y - high, 5);
            }
        }
    }

    /// <summary>The workbench: scraps, scissors, and a lamp.</summary>
    private static void BenchTop(SKCanvas c, Stage s)
    {
        using (var top = Flat(new(-Left, 640), new(60, 592), new(580, 592), new(Right, 640), new(Right, 700), new(-Left, 700)))
            Paper.Sheet(c, top, new(176, 92, 84), 9);
        Box(c, -Left - 10, 660, Right + 10, Foot + 10, new(92, 42, 78), 6);
        foreach (var (x, y, size, colour) in new[]
        {
            (84f, 626f, 20f, new SKColor(255, 246, 227)), (126, 612, 13, new(240, 96, 58)), (168, 632, 15, new(247, 185, 72)),
            (470, 616, 14, new(42, 157, 184)), (512, 634, 19, new(255, 246, 227)), (430, 638, 11, new(107, 165, 58)),
        })
        {
            Paper.Polygon(c, colour.Tone(.1f), x - size, y, x, y - size * .5f, x + size * .8f, y + size * .2f);
            Paper.Polygon(c, colour.Tone(-.2f), x - size, y, x + size * .8f, y + size * .2f, x - size * .2f, y + size * .5f);
        }

        // Scissors, half open.
        foreach (var side in new[] { -1f, 1 })
        {
            Paper.Polygon(c, new SKColor(226, 226, 240).Tone(side * .1f), 560, 622 + side * 3, 622, 612 - side * 9, 618, 616 - side * 7, 560, 627 + side * 3);
            using var grip = new Pen(6, new(240, 96, 58));
            c.DrawOval(545, 624 + side * 10, 13, 8, grip);
        }

        Lantern(c, s, 36, 470, 566, .9f);
    }

    /// <summary>The posts and the shelf behind the seller.</summary>
    private static void StallBack(SKCanvas c, Stage s)
    {
        foreach (var x in new[] { -8f, 614 }) Box(c, x, -Top, x + 34, 700, new(84, 36, 78), 8);
        Box(c, -Left, 496, 26, 508, new(190, 100, 92), 6);
        Box(c, 614, 496, Right, 508, new(190, 100, 92), 6);
        Box(c, -Left - 10, 600, Right + 10, Foot + 10, new(56, 26, 76), 10);
    }

    /// <summary>The awning above the seller and the counter in front.</summary>
    private static void StallFront(SKCanvas c, Stage s)
    {
        for (var i = -3; i < 11; i++) Swag(c, i * 80, 80, 152, i % 2 == 0 ? new(214, 48, 66) : new(255, 216, 146), hem: false);
        foreach (var x in new[] { 58f, 582 }) Lantern(c, s, x, 130, 214, .92f);
        using (var top = Flat(new(30, 598), new(610, 598), new(Right, 640), new(-Left, 640))) Paper.Sheet(c, top, new(176, 80, 88), 9);
        Front(c, s, 636, new(66, 30, 84));
    }

    /// <summary>Boards below a bright edge.</summary>
    private static void Front(SKCanvas c, Stage s, float y, SKColor colour)
    {
        Box(c, -Left - 10, y, Right + 10, Foot + 10, colour, 6);
        Box(c, -Left - 10, y - 2, Right + 10, y + 5, new(236, 150, 98), 4);
        for (var i = -3; i < 11; i++) s.Line(Tint.Dark.Alpha(.35f), 2, new(i * 80, y + 6), new(i * 80, Foot));
    }

    /// <summary>A wall with a hole for the door. Behind it the lamp is on.</summary>
    private static void DoorWall(SKCanvas c, Stage s)
    {
        using var hole = StageThings.Arch(320, 196, 170, 790);
        using var outer = StageThings.Arch(320, 170, 196, 790);
        using var frame = outer.Op(hole, SKPathOp.Difference);
        using var whole = Make(b => b.AddRect(new(-Left - 10, -Top - 10, Right + 10, Foot + 10)));
        using var wall = whole.Op(outer, SKPathOp.Difference);
        Paper.Sheet(c, wall, new(58, 28, 92), 10);
        Wallpaper(c, wall);
        Paper.Sheet(c, frame, new(150, 70, 86), 8);
        Boards(c, s, 790, new(84, 38, 76));
        using (var patch = Flat(new(150, 790), new(490, 790), new(640, Foot), new(0, Foot)))
        using (var light = new Brush { Shader = Tint.Down(790, 1080, new SKColor(255, 196, 110).Alpha(.75f), new SKColor(255, 130, 80).Alpha(0)) })
            c.DrawPath(patch, light);
        foreach (var x in new[] { 66f, 574 }) Lantern(c, s, x, -Top, 250, .9f);
    }

    private static void DoorLeaf(SKCanvas c, Stage s)
    {
        using var leaf = StageThings.Arch(320, 200, 166, 782);
        Paper.Sheet(c, leaf, new(64, 130, 146), 6);
        foreach (var left in new[] { 196f, 334 })
            foreach (var (top, foot) in new[] { (420f, 580f), (606, 750) }) Box(c, left, top, left + 110, foot, new(46, 102, 126), 4);
        using (var window = Six(320, 316, 62, 0)) Paper.Sheet(c, window, new(255, 226, 150), 6);
        s.Disc(Gold, 456, 596, 11);
        s.Disc(Light, 453, 593, 5);
    }

    private static SKPath Six(float x, float y, float radius, float turn) =>
        Flat([.. Enumerable.Range(0, 6)
            .Select(i => (i * 60 + turn) * MathF.PI / 180)
            .Select(a => new SKPoint(x + radius * MathF.Sin(a), y - radius * MathF.Cos(a)))]);

    private static void Swag(SKCanvas c, float x, float wide, float drop, SKColor colour, bool hem = true)
    {
        using var swag = Make(b =>
        {
            b.MoveTo(x, -Top - 10);
            b.LineTo(x, drop - 26);
            b.QuadTo(x + wide / 2, drop + 26, x + wide, drop - 26);
            b.LineTo(x + wide, -Top - 10);
            b.Close();
        });
        Paper.Sheet(c, swag, colour, 7);
        if (!hem) return;
        using var line = Make(b =>
        {
            b.MoveTo(x, drop - 26);
            b.QuadTo(x + wide / 2, drop + 26, x + wide, drop - 26);
        });
        using var gold = new Pen(3, Gold);
        c.DrawPath(line, gold);
    }
}
