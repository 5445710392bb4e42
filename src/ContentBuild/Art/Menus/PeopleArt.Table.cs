using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>A table for two, seen from the lamp above it.</summary>
public static partial class PeopleArt
{
    private static SKPoint[] Six(float x, float y, float radius, float turn = 0) =>
        [.. Enumerable.Range(0, 6)
            .Select(i => new SKPoint(x + radius * MathF.Cos((i * 60 + turn) * MathF.PI / 180), y + radius * MathF.Sin((i * 60 + turn) * MathF.PI / 180)))];

    private static SKPath Hexagon(float x, float y, float radius, float turn = 0) => Make(b => b.AddPoly(Six(x, y, radius, turn)));

    private static void Cushion(SKCanvas c, float x, float y, float radius, SKColor colour)
    {
        using var body = Hexagon(x, y, radius, 30);
        Paper.Sheet(c, body, colour, radius * .14f);
        var corners = Six(x, y, radius * .8f, 30);
        for (var i = 0; i < 6; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % 6]);
            Paper.Polygon(c, colour.Tone(.16f - .085f * ((i + 5) % 6)), x, y, a.X, a.Y, b.X, b.Y);
        }

        using var hem = new Pen(1.6f, Gold.Alpha(.7f));
        using var line = Hexagon(x, y, radius * .8f, 30);
        c.DrawPath(line, hem);
    }

    public static void Table(SKCanvas c, ArtBook book)
    {
        const float x = 320, y = 486, radius = 232;
        var s = book.Scenes["lanternyard"].Open(c, Width, Height, "table");
        // Floorboards, a rug, and the lamp's circle on both.
        Box(c, -10, -10, 650, 1150, new(74, 32, 78), 2);
        for (var row = 0; row < 15; row++)
        {
            s.Line(Tint.Dark.Alpha(.42f), 2, new(0, row * 78), new(640, row * 78));
            for (var i = 0; i < 3; i++)
            {
                var at = s.Dice.Between(0, 640);
                s.Line(Tint.Dark.Alpha(.42f), 2, new(at, row * 78), new(at, row * 78 + 78));
            }

            using var board = new SKPaint { Color = (row % 2 == 0 ? SKColors.White : Tint.Dark).Alpha(.035f) };
            c.DrawRect(0, row * 78, 640, 78, board);
        }

        using (var rug = Hexagon(x, y + 6, 392, 30)) Paper.Sheet(c, rug, new(112, 34, 74), 10);
        foreach (var (size, width, alpha) in new[] { (374f, 3f, .75f), (360f, 1.4f, .5f) })
            using (var ring = Hexagon(x, y + 6, size, 30)) s.Line(Gold.Alpha(alpha), width, ring);
        Lights.Glow(c, x, y, 430, new SKColor(255, 160, 84).Alpha(.62f), SKBlendMode.Plus);

        // Six facets of a folded table.
        using (var shadow = Hexagon(x + 6, y + 20, radius + 6))
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16))
        using (var paint = new Brush(Tint.Dark.Alpha(.75f)) { MaskFilter = blur }) c.DrawPath(shadow, paint);
        using (var foot = Hexagon(x, y + 9, radius)) Paper.Sheet(c, foot, new(92, 36, 50), 4);
        using (var top = Hexagon(x, y, radius)) Paper.Sheet(c, top, new(200, 112, 62), 4);
        var corners = Six(x, y, radius - 16);
        float[] tones = [-.12f, -.04f, .05f, .12f, .16f, .02f];
        for (var i = 0; i < 6; i++)
            Paper.Polygon(c, new SKColor(160, 78, 50).Tone(tones[i]), x, y, corners[i].X, corners[i].Y, corners[(i + 1) % 6].X, corners[(i + 1) % 6].Y);
        using (var inlay = Hexagon(x, y, radius - 16)) s.Line(Light.Alpha(.9f), 2.4f, inlay);
        using (var inner = Hexagon(x, y, radius - 30)) s.Line(Gold.Alpha(.45f), 1.4f, inner);

        // The lamp over the table.
        Lights.Glow(c, x, y, 220, new SKColor(255, 220, 140).Alpha(.85f), SKBlendMode.Plus);
        using (var cap = Hexagon(x, y, 42)) Paper.Sheet(c, cap, new(150, 60, 52), 6);
        var panes = Six(x, y, 36);
        for (var i = 0; i < 6; i++)
            Paper.Polygon(c, new SKColor(255, 214, 126).Tone(tones[i] * 1.6f), x, y, panes[i].X, panes[i].Y, panes[(i + 1) % 6].X, panes[(i + 1) % 6].Y);
        using (var hem = Hexagon(x, y, 38)) s.Line(new(255, 246, 214), 2, hem);
        Lights.Glow(c, x, y, 40, SKColors.White.Alpha(.9f));
        Finish.Draw(s);
    }

    /// <summary>A seat that waits: paper, lit from behind, with a thread of stitches round it.</summary>
    private static void Free(SKCanvas c)
    {
        Lights.Glow(c, 70, 70, 70, new SKColor(255, 200, 110).Alpha(.9f));
        using var paper = new Brush { Shader = Tint.Around(70, 70, 58, new(255, 246, 214), new(255, 208, 126), new(238, 132, 78)) };
        c.DrawCircle(70, 70, 56, paper);
        using var rim = new Pen(3, new(255, 250, 226));
        c.DrawCircle(70, 70, 56, rim);
        using var stitches = new Pen(2.6f, new(168, 70, 56)) { StrokeCap = SKStrokeCap.Round, PathEffect = SKPathEffect.CreateDash([8, 7.6f], 0) };
        c.DrawCircle(70, 70, 48, stitches);
    }

    /// <summary>Tea, from above.</summary>
    private static void Cup(SKCanvas c, ArtBook book)
    {
        const float x = 36, y = 33;
        var s = book.Scenes["lanternyard"].Open(c, 72, 72, "cup");
        s.Disc(Tint.Dark.Alpha(.5f), x + 3, y + 7, 30, 5);
        s.Disc(new(240, 208, 160), x, y, 29);
        s.Disc(new(255, 240, 212), x - 1, y - 1, 26);
        s.Disc(new SKColor(150, 84, 60).Alpha(.55f), x + 2, y + 3, 19, 3);
        Paper.Polygon(c, new(88, 170, 176), x + 12, y - 6, x + 27, y - 13, x + 30, y - 6, x + 14, y + 3);
        s.Disc(new(70, 150, 164), x, y, 17);
        s.Disc(new(150, 214, 210), x - .8f, y - .8f, 15.4f);
        s.Disc(new(176, 84, 40), x, y, 12.6f);
        s.Disc(new SKColor(255, 196, 110).Alpha(.8f), x - 4, y - 4, 3.4f, 1);
    }
}
