using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Where people meet: the fight tab's small theatre, the door behind which somebody waits, the table seen from above, the card about oneself.</summary>
public static class PeopleArt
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

    private static void Mirrored(SKCanvas c, Action draw)
    {
        draw();
        c.Save();
        c.Translate(Width, 0);
        c.Scale(-1, 1);
        draw();
        c.Restore();
    }

    // --- The fight tab's theatre ---

    public static void Playhouse(SKCanvas c, ArtBook book)
    {
        var scene = book.Scenes["eveningtown"];
        var s = scene.Open(c, Width, Height, "playhouse");
        c.Clear(Night);
        c.Save();
        c.ClipRect(new(0, 0, 640, 640));
        Town(c, scene, "playhouse", 320, 352, 1.3f);
        Lights.Glow(c, 320, 352, 330, new SKColor(255, 190, 100).Alpha(.55f), SKBlendMode.Plus);
        c.Restore();

        // Boards that run to the light.
        using (var floor = Make(b => b.AddPoly([new(-20, 660), new(-20, 600), new(60, 566), new(580, 566), new(660, 600), new(660, 660)]))) Paper.Sheet(c, floor, new(150, 66, 72), 10);
        for (var i = -7; i <= 7; i++) s.Line(Tint.Dark.Alpha(.38f), 1.6f, new(320 + i * 38, 567), new(320 + i * 58, 646));
        c.Save();
        c.Translate(0, 606);
        c.Scale(1, .16f);
        Lights.Glow(c, 320, 0, 270, new SKColor(255, 214, 130).Alpha(.85f), SKBlendMode.Plus);
        c.Restore();

        Mirrored(c, () => Curtain(c));
        Swags(c);

        // The front of the stage, its lamps, and who sits before it.
        Box(c, -10, 640, 650, 1160, new(62, 26, 78), 10);
        using (var edge = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(640, 0), [Gold.Tone(-.35f), Light, Gold.Tone(-.35f)], SKShaderTileMode.Clamp) }) c.DrawRect(0, 638, 640, 5, edge);
        for (var i = 0; i < 6; i++)
        {
            var x = 70 + i * 100f;
            Lights.Glow(c, x, 626, 66, new SKColor(255, 208, 120).Alpha(.75f), SKBlendMode.Plus);
            Paper.Polygon(c, new(255, 236, 170), x - 15, 640, x - 11, 627, x, 622, x, 640);
            Paper.Polygon(c, new(240, 160, 70), x + 15, 640, x + 11, 627, x, 622, x, 640);
        }

        Audience(c, book);
        using (var shade = new SKPaint { Shader = Tint.Down(650, 1000, Night.Alpha(0), Night.Alpha(.9f)) }) c.DrawRect(0, 650, 640, 490, shade);
        Motes.Draw(s, Motes.All["dust"]);
        Finish.Draw(s);
    }

    /// <summary>Who sits in the first row, from behind.</summary>
    private static void Audience(SKCanvas c, ArtBook book)
    {
        string[] row = ["hare", "cat", "bear", "owl", "fox", "mouse", "hare", "cat"];
        using var dark = SKColorFilter.CreateBlendMode(new(58, 22, 74), SKBlendMode.SrcIn);
        using var rim = SKColorFilter.CreateBlendMode(new(255, 206, 128, 235), SKBlendMode.SrcIn);
        using var black = new SKPaint { ColorFilter = dark };
        using var light = new SKPaint { ColorFilter = rim };
        for (var i = 0; i < row.Length; i++)
        {
            var figure = book.Figures[row[i]];
            using var easel = new Easel(320, 320);
            easel.Canvas.Translate(160 - figure.Head.X * 104, 150 - figure.Head.Y * 104);
            easel.Canvas.Scale(104);
            figure.Paint(easel.Canvas, figure.Home, true);
            using var picture = easel.Picture();
            var place = SKRect.Create(-22 + i * 78, 588 + (i % 3) * 6, 124, 124);
            var smooth = new SKSamplingOptions(SKCubicResampler.Mitchell);
            c.DrawImage(picture, SKRect.Create(place.Left, place.Top - 2.4f, 124, 124), smooth, light);
            c.DrawImage(picture, place, smooth, black);
        }
    }

    /// <summary>Red cloth, drawn aside and held by a gold band.</summary>
    private static void Curtain(SKCanvas c)
    {
        for (var i = 3; i >= 0; i--)
        {
            var (reach, waist) = (64 + i * 36f, 20 + i * 13f);
            using var pleat = Make(b =>
            {
                b.MoveTo(-20, 20);
                b.LineTo(reach, 20);
                b.CubicTo(reach + 4, 210, waist + 34, 330, waist, 432);
                b.CubicTo(waist + 10, 500, waist + 30, 570, waist + 26, 646);
                b.LineTo(-20, 646);
                b.Close();
            });
            Paper.Sheet(c, pleat, Wine.Tone(-.2f + i * .1f), 8);
        }

        Paper.Polygon(c, Gold.Tone(-.25f), -10, 420, 30, 430, 64, 421, 62, 436, 30, 446, -10, 436);
        Paper.Polygon(c, Gold.Tone(.1f), -10, 420, 30, 430, 64, 421, 64, 426, 30, 435, -10, 425);
        Paper.Polygon(c, Gold.Tone(.05f), 46, 437, 55, 448, 51, 486, 46, 490);
        Paper.Polygon(c, Gold.Tone(-.3f), 46, 437, 37, 448, 41, 486, 46, 490);
    }

    private static void Swags(SKCanvas c)
    {
        foreach (var (drop, shift, tone) in new[] { (142f, 64f, -.16f), (122f, 0f, .04f) })
            for (var i = -1; i < 6; i++)
            {
                var x = i * 128 + shift;
                using var swag = Make(b =>
                {
                    b.MoveTo(x, 20);
                    b.LineTo(x, drop - 26);
                    b.QuadTo(x + 64, drop + 30, x + 128, drop - 26);
                    b.LineTo(x + 128, 20);
                    b.Close();
                });
                Paper.Sheet(c, swag, Wine.Tone(tone), 7);
                using var hem = Make(b =>
                {
                    b.MoveTo(x, drop - 26);
                    b.QuadTo(x + 64, drop + 30, x + 128, drop - 26);
                });
                using var gold = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Color = Gold.Tone(tone) };
                c.DrawPath(hem, gold);
            }
    }

    // --- The door: a wall in the dusk, and paper lit from behind ---

    public static void Door(SKCanvas c, ArtBook book)
    {
        var s = book.Scenes["oldtown"].Open(c, Width, Height, "door");
        Box(c, -10, -10, 650, 1150, new(58, 28, 92), 2);
        for (var y = 0; y < 18; y++)
            for (var x = 0; x < 9; x++)
            {
                var (px, py) = (x * 80f + (y % 2) * 40, y * 56f);
                Paper.Polygon(c, SKColors.White.Alpha(.035f), px, py - 17, px + 11, py, px, py + 17);
                Paper.Polygon(c, Tint.Dark.Alpha(.14f), px, py - 17, px - 11, py, px, py + 17);
            }

        Lights.Glow(c, 150, 300, 400, new SKColor(226, 96, 84).Alpha(.75f));
        s.Line(Tint.Dark, 2.4f, new(150, 60), new(150, 150));
        Lights.Glow(c, 150, 190, 150, new SKColor(255, 190, 104).Alpha(.95f));
        Paper.Polygon(c, new(120, 44, 62), 128, 156, 150, 142, 172, 156);
        Paper.Polygon(c, new(255, 206, 116), 118, 188, 130, 156, 150, 156, 150, 222, 130, 222);
        Paper.Polygon(c, new(244, 160, 76), 182, 188, 170, 156, 150, 156, 150, 222, 170, 222);
        Paper.Polygon(c, new(255, 250, 226), 150, 168, 138, 190, 150, 212, 162, 190);
        Paper.Polygon(c, new(120, 44, 62), 130, 222, 170, 222, 164, 230, 136, 230);

        // The paper, and the lamp behind it.
        var door = new SKRect(300, 112, 622, 826);
        Box(c, 278, 92, 660, 850, new(92, 38, 70), 12);
        using (var paper = new SKPaint { Shader = SKShader.CreateRadialGradient(new(462, 400), 470, [new(255, 247, 214), new(255, 214, 132), new(247, 146, 82), new(186, 62, 84)], [0, .34f, .68f, 1], SKShaderTileMode.Clamp) }) c.DrawRect(door, paper);
        c.Save();
        c.ClipRect(door);
        // Fibres in the sheet.
        for (var i = 0; i < 130; i++)
        {
            var (x, y) = (s.Dice.Between(300, 622), s.Dice.Between(112, 826));
            s.Line(SKColors.White.Alpha(s.Dice.Between(.05f, .24f)), s.Dice.Between(.6f, 1.6f), new(x, y), new(x + s.Dice.Swing(26), y + s.Dice.Swing(16)), new(x + s.Dice.Swing(46), y + s.Dice.Swing(26)));
        }

        c.Restore();

        // Floor, with what falls through the paper.
        using (var floor = Make(b => b.AddRect(new(-10, 846, 650, 1160)))) Paper.Sheet(c, floor, new(84, 38, 76), 10);
        for (var i = -8; i <= 8; i++) s.Line(Tint.Dark.Alpha(.4f), 2, new(320 + i * 60, 848), new(320 + i * 150, 1140));
        using (var patch = Make(b => b.AddPoly([new(300, 848), new(622, 848), new(560, 1140), new(20, 1140)])))
        using (var light = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Plus, Shader = Tint.Down(848, 1130, new SKColor(255, 160, 80).Alpha(.75f), new SKColor(255, 130, 80).Alpha(0)) }) c.DrawPath(patch, light);
        Lights.Glow(c, 470, 500, 520, new SKColor(255, 160, 80).Alpha(.22f), SKBlendMode.Plus);
        Motes.Draw(s, Motes.All["dust"]);
        Finish.Draw(s);
    }

    /// <summary>Fighters and a few who only pass, as the lamp throws them on the paper.</summary>
    public static IEnumerable<Drawing> Shadows(ArtBook book)
    {
        var painter = new FighterPainter(book);
        foreach (var (name, fighter) in book.Fighters)
        {
            using var whole = painter.Whole(fighter, "normal");
            using var picture = whole.Picture();
            yield return Soft(name, 400, 562, picture, 6);
        }

        foreach (var name in new[] { "fox", "moth", "heron", "hare", "crane", "stag" })
        {
            using var easel = new Easel(400, 400);
            easel.Canvas.Translate(200, 196);
            easel.Canvas.Scale(150);
            book.Figures[name].Paint(easel.Canvas, book.Figures[name].Home, true);
            using var picture = easel.Picture();
            yield return Soft(name, 200, 200, picture, 4);
        }
    }

    private static Drawing Soft(string name, int width, int height, SKImage picture, float blur) => Easel.Draw(name, width, height, c =>
    {
        using var filter = SKImageFilter.CreateBlur(blur * .5f, blur * .5f);
        using var dark = SKColorFilter.CreateBlendMode(new(66, 18, 62), SKBlendMode.SrcIn);
        using var paint = new SKPaint { ImageFilter = filter, ColorFilter = dark };
        c.DrawImage(picture, SKRect.Create(0, 0, width, height), new SKSamplingOptions(SKCubicResampler.Mitchell), paint);
    }) with
    { Density = 1 };

    // --- The table, seen from the lamp above it ---

    private static SKPoint[] Six(float x, float y, float radius, float turn = 0) =>
        [.. Enumerable.Range(0, 6).Select(i => new SKPoint(x + radius * MathF.Cos((i * 60 + turn) * MathF.PI / 180), y + radius * MathF.Sin((i * 60 + turn) * MathF.PI / 180)))];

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

        using var hem = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.6f, Color = Gold.Alpha(.7f) };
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
        using (var paint = new SKPaint { IsAntialias = true, Color = Tint.Dark.Alpha(.75f), MaskFilter = blur }) c.DrawPath(shadow, paint);
        using (var foot = Hexagon(x, y + 9, radius)) Paper.Sheet(c, foot, new(92, 36, 50), 4);
        using (var top = Hexagon(x, y, radius)) Paper.Sheet(c, top, new(200, 112, 62), 4);
        var corners = Six(x, y, radius - 16);
        float[] tones = [-.12f, -.04f, .05f, .12f, .16f, .02f];
        for (var i = 0; i < 6; i++) Paper.Polygon(c, new SKColor(160, 78, 50).Tone(tones[i]), x, y, corners[i].X, corners[i].Y, corners[(i + 1) % 6].X, corners[(i + 1) % 6].Y);
        using (var inlay = Hexagon(x, y, radius - 16)) s.Line(Light.Alpha(.9f), 2.4f, inlay);
        using (var inner = Hexagon(x, y, radius - 30)) s.Line(Gold.Alpha(.45f), 1.4f, inner);

        // The lamp over it.
        Lights.Glow(c, x, y, 220, new SKColor(255, 220, 140).Alpha(.85f), SKBlendMode.Plus);
        using (var cap = Hexagon(x, y, 42)) Paper.Sheet(c, cap, new(150, 60, 52), 6);
        var panes = Six(x, y, 36);
        for (var i = 0; i < 6; i++) Paper.Polygon(c, new SKColor(255, 214, 126).Tone(tones[i] * 1.6f), x, y, panes[i].X, panes[i].Y, panes[(i + 1) % 6].X, panes[(i + 1) % 6].Y);
        using (var hem = Hexagon(x, y, 38)) s.Line(new(255, 246, 214), 2, hem);
        Lights.Glow(c, x, y, 40, SKColors.White.Alpha(.9f));
        Finish.Draw(s);
    }

    /// <summary>A seat that waits: paper, lit from behind, with a thread of stitches round it.</summary>
    private static void Free(SKCanvas c)
    {
        Lights.Glow(c, 70, 70, 70, new SKColor(255, 200, 110).Alpha(.9f));
        using var paper = new SKPaint { IsAntialias = true, Shader = Tint.Around(70, 70, 58, new(255, 246, 214), new(255, 208, 126), new(238, 132, 78)) };
        c.DrawCircle(70, 70, 56, paper);
        using var rim = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Color = new(255, 250, 226) };
        c.DrawCircle(70, 70, 56, rim);
        using var stitches = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.6f, StrokeCap = SKStrokeCap.Round, Color = new(168, 70, 56), PathEffect = SKPathEffect.CreateDash([8, 7.6f], 0) };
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

    // --- The card about oneself: paper with cut corners, and a window for a picture ---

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
        using (var shadow = new SKPaint { IsAntialias = true, Color = Tint.Dark.Alpha(.7f), MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 8);
            c.DrawPath(card, shadow);
            c.Restore();
        }

        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(0, 650, new(255, 250, 234), new(255, 243, 216), new(244, 218, 170)) }) c.DrawPath(card, fill);
        // Folds in the paper.
        c.Save();
        c.ClipPath(card, antialias: true);
        Paper.Polygon(c, SKColors.White.Alpha(.5f), 0, 402, 330, 402, 120, 660, 0, 660);
        Paper.Polygon(c, new SKColor(214, 150, 90).Alpha(.10f), 600, 470, 600, 660, 330, 660);
        c.Restore();
        using var gold = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 4, Shader = Tint.Down(0, 650, Light, Gold, new(206, 122, 44)) };
        c.DrawPath(whole, gold);
        using var thin = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.4f, Color = new SKColor(196, 122, 56).Alpha(.8f) };
        using (var inset = Ticket(24, 20, 576, 632, 26)) c.DrawPath(inset, thin);
        c.DrawPath(window, gold);
    }

    /// <summary>The frame of a mirror, for ten lamps; open below, where the points stand.</summary>
    private static void Ring(SKCanvas c)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
        using var shadow = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 46, Color = Tint.Dark.Alpha(.55f), MaskFilter = blur };
        c.DrawCircle(196, 202, 158, shadow);
        foreach (var (width, top, foot) in new[] { (52f, Light, new SKColor(196, 110, 44)), (45f, new SKColor(112, 44, 96), new SKColor(52, 22, 72)) })
        {
            using var band = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Shader = Tint.Down(12, 380, top, foot) };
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
        using var edge = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(640, 0), [Gold.Tone(-.35f), Gold, Light, Gold.Tone(-.1f)], [0, .35f, .72f, 1], SKShaderTileMode.Clamp) };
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
        for (var i = 0; i < 6; i++) Paper.Polygon(c, colour.Tone(.25f - .11f * ((i + 5) % 6)), 20, 20, corners[i].X, corners[i].Y, corners[(i + 1) % 6].X, corners[(i + 1) % 6].Y);
        using var rim = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.5f, Color = lit ? new SKColor(255, 250, 226) : Gold.Alpha(.55f) };
        using var path = Hexagon(20, 20, 9.5f, 30);
        c.DrawPath(path, rim);
    }
}
