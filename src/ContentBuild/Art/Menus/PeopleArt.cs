using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// Where people meet: the fight tab's small theatre, the door behind which somebody waits, the table seen from above, the player's own card.
/// </summary>
public static partial class PeopleArt
{
    private const int Width = 640, Height = 1136;
    private static readonly SKColor Wine = new(142, 42, 74);

    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        Sheet("visit", 600, 664, Visit),
        Sheet("bulb", 40, 40, c => Bulb(c, true)),
        Sheet("bulbOff", 40, 40, c => Bulb(c, false)),
        Sheet("cushion", 96, 96, c => Cushion(c, 48, 46, 42, Dusk)),
        Sheet("free", 140, 140, Free),
        Sheet("cup", 72, 72, c => Cup(c, w.Book)),
        Sheet("ring", 392, 392, Ring),
        Sheet("front", 640, 340, Front),
        Sheet("lattice", 322, 714, Lattice),
    ];

    private static SKPath Ticket(float left, float top, float right, float bottom, float bite) => Make(b =>
    {
        b.MoveTo(left + bite, top);
        b.LineTo(right - bite, top);
        b.ArcTo(new SKRect(right - bite, top - bite, right + bite, top + bite), 180, -90, false);
        b.LineTo(right, bottom - bite);
        b.ArcTo(new SKRect(right - bite, bottom - bite, right + bite, bottom + bite), 270, -90, false);
        b.LineTo(left + bite, bottom);
        b.ArcTo(new SKRect(left - bite, bottom - bite, left + bite, bottom + bite), 0, -90, false);
        b.LineTo(left, top + bite);
        b.ArcTo(new SKRect(left - bite, top - bite, left + bite, top + bite), 90, -90, false);
        b.Close();
    });

    private static void Visit(SKCanvas c)
    {
        using var whole = Ticket(14, 10, 586, 642, 24);
        using var window = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(34, 30, 566, 402), 12)));
        using var card = whole.Op(window, SKPathOp.Difference);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8))
        using (var shadow = new Brush(Tint.Dark.Alpha(.7f)) { MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 8);
            c.DrawPath(card, shadow);
            c.Restore();
        }

        using (var fill = new Brush { Shader = Tint.Down(0, 650, new(255, 250, 234), new(255, 243, 216), new(244, 218, 170)) }) c.DrawPath(card, fill);
        // Folds in the paper.
        c.Save();
        c.ClipPath(card, antialias: true);
        Paper.Polygon(c, SKColors.White.Alpha(.5f), 0, 402, 330, 402, 120, 660, 0, 660);
        Paper.Polygon(c, new SKColor(214, 150, 90).Alpha(.10f), 600, 470, 600, 660, 330, 660);
        c.Restore();
        using var gold = new Pen(4) { Shader = Tint.Down(0, 650, Light, Gold, new(206, 122, 44)) };
        c.DrawPath(whole, gold);
        using var thin = new Pen(1.4f, new SKColor(196, 122, 56).Alpha(.8f));
        using (var inset = Ticket(24, 20, 576, 632, 26)) c.DrawPath(inset, thin);
        c.DrawPath(window, gold);
    }

    /// <summary>The frame of a mirror, for ten lamps; open below, where the points are.</summary>
    private static void Ring(SKCanvas c)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
        using var shadow = new Pen(46, Tint.Dark.Alpha(.55f)) { MaskFilter = blur };
        c.DrawCircle(196, 202, 158, shadow);
        foreach (var (width, top, foot) in new[] { (52f, Light, new SKColor(196, 110, 44)), (45f, new SKColor(112, 44, 96), new SKColor(52, 22, 72)) })
        {
            using var band = new Pen(width) { Shader = Tint.Down(12, 380, top, foot) };
            c.DrawCircle(196, 196, 158, band);
        }
    }

    /// <summary>The front of a stage, warm where the door's light falls on it.</summary>
    private static void Front(SKCanvas c)
    {
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8))
        using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.7f), MaskFilter = blur }) c.DrawRect(-20, 12, 680, 60, shadow);
        using (var face = new SKPaint { Shader = Tint.Down(18, 340, new(78, 34, 92), new(46, 18, 64), Tint.Dark) }) c.DrawRect(0, 18, 640, 330, face);
        c.Save();
        c.ClipRect(new(0, 18, 640, 340));
        Lights.Glow(c, 462, 18, 260, new SKColor(255, 150, 90).Alpha(.42f), SKBlendMode.Plus);
        c.Restore();
        SKColor[] shine = [Gold.Tone(-.35f), Gold, Light, Gold.Tone(-.1f)];
        using var gold = SKShader.CreateLinearGradient(new(0, 0), new(640, 0), shine, [0, .35f, .72f, 1], SKShaderTileMode.Clamp);
        using var edge = new SKPaint { Shader = gold };
        c.DrawRect(0, 18, 640, 4, edge);
    }

    /// <summary>The bars of a paper door, and its handle.</summary>
    private static void Lattice(SKCanvas c)
    {
        using var bar = new SKPaint { Color = new(112, 42, 62) };
        using var lit = new SKPaint { Color = new SKColor(255, 210, 140).Alpha(.5f) };
        foreach (var x in new[] { 0f, 105, 211, 316 })
        {
            c.DrawRect(x, 0, 6, 714, bar);
            c.DrawRect(x, 0, 1.2f, 714, lit);
        }

        foreach (var y in new[] { 0f, 176, 354, 532 })
        {
            c.DrawRect(0, y, 322, 6, bar);
            c.DrawRect(0, y, 322, 1.2f, lit);
        }
    }

    /// <summary>One of the lamps round a mirror.</summary>
    private static void Bulb(SKCanvas c, bool lit)
    {
        if (lit) Lights.Glow(c, 20, 20, 20, new SKColor(255, 196, 90).Alpha(.95f));
        var colour = lit ? new SKColor(255, 222, 132) : new SKColor(96, 50, 92);
        var corners = Six(20, 20, 9.5f, 30);
        for (var i = 0; i < 6; i++)
            Paper.Polygon(c, colour.Tone(.25f - .11f * ((i + 5) % 6)), 20, 20, corners[i].X, corners[i].Y, corners[(i + 1) % 6].X, corners[(i + 1) % 6].Y);
        using var rim = new Pen(1.5f, lit ? new SKColor(255, 250, 226) : Gold.Alpha(.55f));
        using var path = Hexagon(20, 20, 9.5f, 30);
        c.DrawPath(path, rim);
    }
}
