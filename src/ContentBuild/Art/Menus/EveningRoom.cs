using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>The player's room: a window on the town, curtains, shelves, boards. One sheet behind the other.</summary>
public static class EveningRoom
{
    public static Easel Draw(ArtBook book)
    {
        var easel = new Easel(1280, 2272);
        var c = easel.Canvas;
        c.Scale(2);
        var scene = book.Scenes["eveningtown"];
        var s = scene.Open(c, 640, 1136, "room");

        // The town in the evening. Its sun is exactly behind the head of the fighter who lives here.
        using var hole = StageThings.Arch(320, 112, 236, 690);
        c.Save();
        c.ClipPath(hole, antialias: true);
        Town(c, scene, "evening", 320, 396, 1.16f);
        c.Restore();

        // Bars, the frame and the wall.
        var wood = new SKColor(104, 48, 92);
        using (var bars = Make(b =>
        {
            b.AddRect(new(316, 100, 324, 700));
            foreach (var y in new[] { 268f, 470f }) b.AddRect(new(70, y, 570, y + 7));
        })) Paper.Sheet(c, bars, wood.Tone(-.1f), 3);
        using var frameOuter = StageThings.Arch(320, 92, 256, 716);
        using var frame = frameOuter.Op(hole, SKPathOp.Difference);
        using var whole = Make(b => b.AddRect(new(-20, -20, 660, 1160)));
        using var wall = whole.Op(frameOuter, SKPathOp.Difference);
        Paper.Sheet(c, wall, new(66, 32, 92), 12);
        c.Save();
        c.ClipPath(wall, antialias: true);
        for (var y = 0; y < 14; y++)
            for (var x = 0; x < 9; x++)
            {
                var (px, py) = (x * 80f + (y % 2) * 40, y * 56f);
                Paper.Polygon(c, SKColors.White.Alpha(.030f), px, py - 17, px + 11, py, px, py + 17);
                Paper.Polygon(c, Tint.Dark.Alpha(.13f), px, py - 17, px - 11, py, px, py + 17);
            }

        Lights.Glow(c, 320, 400, 430, new SKColor(255, 130, 80).Alpha(.26f), SKBlendMode.Plus);
        c.Restore();
        Paper.Sheet(c, frame, new(134, 62, 92), 7);
        using (var rim = new Pen(2.5f, new SKColor(255, 222, 150).Alpha(.9f))) c.DrawPath(hole, rim);

        // Sill, wainscot and floor.
        Box(c, 34, 704, 606, 724, new(158, 76, 92), 7);
        Box(c, -10, 800, 650, 1160, new(52, 24, 72), 8);
        Box(c, -10, 790, 650, 804, new(112, 54, 96), 4);
        using (var floor = Make(b => b.AddRect(new(-10, 880, 650, 1160)))) Paper.Sheet(c, floor, new(82, 38, 74), 9);
        for (var i = -6; i <= 6; i++) s.Line(Tint.Dark.Alpha(.4f), 2, new(320 + i * 66, 880), new(320 + i * 150, 1140));
        var dusk = new SKColor(255, 150, 70);
        using (var patch = Flat(new(150, 880), new(490, 880), new(640, 1140), new(0, 1140)))
        using (var light = new Brush { BlendMode = SKBlendMode.Plus, Shader = Tint.Down(880, 1140, dusk.Alpha(.5f), dusk.Alpha(0)) }) c.DrawPath(patch, light);

        Curtain(c, 1);
        c.Save();
        c.Translate(640, 0);
        c.Scale(-1, 1);
        Curtain(c, 1);
        c.Restore();
        StageThings.Books(c, s, 92, 704);
        Desk(c);
        c.Save();
        c.Translate(0, 92);
        Props.All["lamps"](s);
        c.Restore();
        Motes.Draw(s, Motes.All["dust"]);
        Finish.Draw(s);
        return easel;
    }

    /// <summary>Three pleats, held by a gold band.</summary>
    private static void Curtain(SKCanvas c, float open)
    {
        SKColor[] colours = [new(72, 34, 104), new(92, 44, 124), new(120, 60, 142)];
        for (var i = 2; i >= 0; i--)
        {
            var (reach, waist) = (62 + i * 42f * open, 24 + i * 15f);
            using var pleat = Make(b =>
            {
                b.MoveTo(-20, 40);
                b.LineTo(reach, 40);
                b.CubicTo(reach + 6, 280, waist + 30, 430, waist, 560);
                b.CubicTo(waist + 12, 640, waist + 34, 740, waist + 30, 850);
                b.LineTo(-20, 850);
                b.Close();
            });
            Paper.Sheet(c, pleat, colours[i], 8);
        }

        Paper.Polygon(c, Gold.Tone(-.25f), -10, 548, 30, 558, 60, 550, 58, 563, 30, 572, -10, 562);
        Paper.Polygon(c, Gold.Tone(.1f), -10, 548, 30, 558, 60, 550, 60, 554, 30, 562, -10, 552);
        Paper.Polygon(c, Gold.Tone(.05f), 44, 564, 52, 574, 48, 612, 44, 616);
        Paper.Polygon(c, Gold.Tone(-.3f), 44, 564, 36, 574, 40, 612, 44, 616);
    }

    /// <summary>A lamp and a pot of folded leaves, at the right.</summary>
    private static void Desk(SKCanvas c)
    {
        Lights.Glow(c, 500, 652, 120, new SKColor(255, 196, 96).Alpha(.7f), SKBlendMode.Plus);
        Paper.Polygon(c, new(96, 36, 58), 482, 696, 518, 696, 524, 704, 476, 704);
        Paper.Polygon(c, new(255, 214, 130), 478, 640, 500, 626, 500, 696, 484, 696);
        Paper.Polygon(c, new(246, 170, 80), 522, 640, 500, 626, 500, 696, 516, 696);
        Paper.Polygon(c, new(255, 250, 226), 500, 650, 492, 672, 500, 688, 508, 672);
        Paper.Polygon(c, new(120, 44, 62), 474, 642, 500, 618, 526, 642);
        StageThings.Plant(c, 560, 704);
    }
}
