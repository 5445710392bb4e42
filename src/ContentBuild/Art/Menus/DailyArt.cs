using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What the plain menus are made of: a chest of drawers, strings of lanterns as volume controls, switches with a lamp in them, a front door.</summary>
public static partial class DailyArt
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
        Sheet("door", 640, 380, c => Door(c, true)),
        Sheet("doorShut", 640, 380, c => Door(c, false)),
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
        using var fill = new Brush { Shader = Tint.Down(y, y + h, down.Length == 1 ? [down[0], down[0]] : down) };
        c.DrawRoundRect(x, y, w, h, r, r, fill);
    }

    private static void Rim(SKCanvas c, float x, float y, float w, float h, float r, float width, params SKColor[] down)
    {
        using var line = new Pen(width) { Shader = Tint.Down(y, y + h, down.Length == 1 ? [down[0], down[0]] : down) };
        c.DrawRoundRect(x, y, w, h, r, r, line);
    }

    private static void Shadow(SKCanvas c, float x, float y, float w, float h, float r, float soft, float alpha)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft);
        using var paint = new Brush(Dark.Alpha(alpha)) { MaskFilter = blur };
        c.DrawRoundRect(x, y, w, h, r, r, paint);
    }

    /// <summary>A ticket torn from a roll, with room for a number.</summary>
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
        using (var fill = new Brush { Shader = Tint.Down(6, 96, new SKColor(255, 250, 234), new SKColor(242, 218, 180)) }) c.DrawPath(shape, fill);
        using var edge = new Pen(1.6f, new(255, 255, 255));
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
        using var ink = new Pen(2, new SKColor(107, 58, 36).Alpha(.45f));
        c.DrawLine(30, 76, w - 50, 76, ink);
    }
}
