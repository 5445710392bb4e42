using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Lanterns of the Folds, the deck board with its notices and their ring of fifty slips, slates, play money, the daily pass and heaps of gems.</summary>
public static class ClansArt
{
    private static readonly SKColor Sand = new(226, 196, 150);

    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        Sheet("lantern_lamp", 180, 220, c => Lantern(c, w.Book.Icons["lamp"], new(236, 92, 58))),
        Sheet("lantern_tide", 180, 220, c => Lantern(c, w.Book.Icons["tide"], new(44, 142, 190))),
        Sheet("lantern_bark", 180, 220, c => Lantern(c, w.Book.Icons["bark"], new(92, 150, 62))),
        Sheet("shut", 180, 220, c => Lantern(c, null, new(104, 78, 132))),
        .. Chalk.Select(d => Sheet("chalk_" + d.Name, 72, 72, c => Doodle(c, d.Lines))),
        Sheet("light", 320, 320, c => Lights.Glow(c, 160, 160, 158, SKColors.White)),
        Sheet("notice", 608, 196, c => Notice(c, 608, 196)),
        Sheet("board", 640, 812, Board),
        Sheet("pin", 40, 44, Pin),
        Sheet("slips", 136, 136, c => Slips(c, false)),
        Sheet("slipsOwned", 136, 136, c => Slips(c, true)),
        Sheet("slate", 608, 132, c => Slate(c, 608, 132)),
        Sheet("slateBig", 608, 234, c => Slate(c, 608, 234)),
        Sheet("money", 96, 56, Money),
        Sheet("pass", 608, 262, c => Pass(c, 608, 262)),
        Sheet("hole", 26, 26, c => Day(c, true)),
        Sheet("day", 26, 26, c => Day(c, false)),
        .. new[] { 1, 3, 6, 11 }.Select((n, i) => Sheet("heap" + (i + 1), 200, 170, c => Heap(c, w.Book.Icons["gem"], n))),
    ];

    /// <summary>A folded lantern that stands on the stage's edge, its Fold's sign before the light.</summary>
    private static void Lantern(SKCanvas c, Block? sign, SKColor colour)
    {
        using (var foot = Make(b => b.AddOval(new(34, 194, 146, 212)))) Shadow(c, foot, 0, 5, .8f);
        // The handle, the cap, six folds of paper, the foot.
        using (var wire = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 4, Color = Gold.Tone(-.12f) })
        using (var bow = Make(b => { b.MoveTo(64, 36); b.CubicTo(64, 0, 116, 0, 116, 36); })) c.DrawPath(bow, wire);
        Paper.Polygon(c, Gold.Tone(.1f), 62, 30, 90, 30, 90, 48, 48, 48);
        Paper.Polygon(c, Gold.Tone(-.16f), 90, 30, 118, 30, 132, 48, 90, 48);
        float[] top = [48, 68, 112, 132], waist = [16, 56, 124, 164], low = [44, 66, 114, 136];
        float[] tone = [.10f, .24f, -.12f];
        for (var i = 0; i < 3; i++)
        {
            Paper.Polygon(c, colour.Tone(tone[i] + .06f), top[i], 48, top[i + 1], 48, waist[i + 1], 116, waist[i], 116);
            Paper.Polygon(c, colour.Tone(tone[i] - .14f), waist[i], 116, waist[i + 1], 116, low[i + 1], 190, low[i], 190);
        }

        using (var body = Make(b => b.AddPoly([new(48, 48), new(132, 48), new(164, 116), new(136, 190), new(44, 190), new(16, 116)])))
        {
            c.Save();
            c.ClipPath(body, antialias: true);
            if (sign is not null)
            {
                Lights.Glow(c, 90, 124, 96, new SKColor(255, 222, 140).Alpha(.95f));
                Lights.Glow(c, 90, 128, 70, new SKColor(255, 250, 226));
            }

            c.Restore();
            using var rim = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Shader = Tint.Down(48, 190, new(255, 246, 220), colour.Tone(.3f)) };
            c.DrawPath(body, rim);
        }

        Paper.Polygon(c, Gold.Tone(.06f), 40, 190, 90, 190, 90, 204, 34, 204);
        Paper.Polygon(c, Gold.Tone(-.2f), 90, 190, 140, 190, 146, 204, 90, 204);
        if (sign is null) return;
        c.Save();
        c.Translate(90, 120);
        CardIcons.Sign(c, sign, 3.1f);
        c.Restore();
    }

    /// <summary>What a lesson is about, as somebody draws it with chalk: paths in a square of 72.</summary>
    private static readonly (string Name, string Lines)[] Chalk =
    [
        ("hold", "M8,30 L24,24 L34,56 L18,62 Z M28,22 L44,20 L47,54 L36,56 M50,10 L66,12 L62,44 L46,42 Z M56,52 L56,64 M50,58 L56,65 L62,58"),
        ("top", "M14,32 L50,32 L50,64 L14,64 Z M18,26 L55,26 L55,58 M24,20 L60,20 L60,52 M26,44 C26,36 39,36 38,44 C37,49 32,48 32,53 M32,58 L32,59"),
        ("six", "M12,14 L12,58 M23,13 L23,58 M34,14 L34,59 M45,13 L45,58 M4,50 L54,22 M62,16 L62,26 M62,32 L62,42 M62,48 L62,57"),
        ("all", "M14,60 L14,30 M5,40 L14,28 L23,40 M36,60 L36,16 M27,26 L36,14 L45,26 M58,60 L58,30 M49,40 L58,28 L67,40"),
        ("first", "M10,24 L20,14 L20,58 M10,58 L30,58 M42,20 L62,20 M42,36 L58,36 M42,52 L64,52"),
    ];

    private static void Doodle(SKCanvas c, string lines)
    {
        using var path = SKPath.ParseSvgPathData(lines);
        foreach (var (seed, width, alpha) in new[] { (1u, 4f, .85f), (7u, 2.4f, .6f) })
        {
            using var rough = SKPathEffect.CreateDiscrete(6, .7f, seed);
            using var chalk = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, Color = new SKColor(244, 248, 240).Alpha(alpha), PathEffect = rough };
            c.DrawPath(path, chalk);
        }
    }

    /// <summary>A sheet on the board: folded once, its corner a little up.</summary>
    private static void Notice(SKCanvas c, float width, float height)
    {
        float left = 8, top = 8, right = width - 8, foot = height - 14;
        using var sheet = Make(b => b.AddPoly([new(left, top + 2), new(right, top), new(right - 1, foot - 26), new(right - 30, foot), new(left + 2, foot + 1)]));
        Shadow(c, sheet, 6, 6, .75f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(top, foot, new(255, 249, 234), new(246, 228, 196)) }) c.DrawPath(sheet, fill);
        c.Save();
        c.ClipPath(sheet, antialias: true);
        Paper.Polygon(c, new SKColor(226, 186, 136).Alpha(.20f), left, height * .52f, right, height * .49f, right, foot, left, foot + 2);
        using (var crease = new SKPaint { IsAntialias = true, StrokeWidth = 1.4f, Color = SKColors.White.Alpha(.8f) }) c.DrawLine(left, height * .52f, right, height * .49f, crease);
        c.Restore();
        Paper.Polygon(c, new(222, 184, 138), right - 30, foot, right - 1, foot - 26, right - 28, foot - 24);
        using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.4f, Shader = Tint.Down(top, foot, SKColors.White, Sand) };
        c.DrawPath(sheet, edge);
    }

    /// <summary>Old planks that have seen many pins.</summary>
    private static void Board(SKCanvas c)
    {
        var chance = new Random(7);
        for (var i = 0; i < 7; i++)
        {
            float top = i * 116, shift = (i % 3 - 1) * .05f;
            using (var plank = new SKPaint { Shader = Tint.Down(top, top + 116, new SKColor(136, 72, 78).Tone(shift), new SKColor(104, 50, 70).Tone(shift)) }) c.DrawRect(0, top, 640, 116, plank);
            using (var light = new SKPaint { Color = new SKColor(255, 206, 150).Alpha(.30f) }) c.DrawRect(0, top, 640, 1.6f, light);
            using (var gap = new SKPaint { Color = Tint.Dark.Alpha(.65f) }) c.DrawRect(0, top + 113, 640, 3, gap);
            using var grain = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.3f, Color = Tint.Dark.Alpha(.22f) };
            for (var k = 0; k < 6; k++)
            {
                float y = top + 12 + k * 17 + chance.NextSingle() * 8, bend = chance.NextSingle() * 14 - 7;
                using var line = Make(b => { b.MoveTo(0, y); b.CubicTo(200, y + bend, 420, y - bend, 640, y + bend * .4f); });
                c.DrawPath(line, grain);
            }

            // Holes where something has hung.
            using var hole = new SKPaint { IsAntialias = true, Color = Tint.Dark.Alpha(.6f) };
            for (var k = 0; k < 4; k++) c.DrawCircle(20 + chance.NextSingle() * 600, top + 14 + chance.NextSingle() * 88, 2.2f, hole);
        }

        using var edge = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(640, 0), [Gold.Tone(-.3f), Light, Gold.Tone(-.3f)], SKShaderTileMode.Clamp) };
        c.DrawRect(0, 0, 640, 3, edge);
    }

    /// <summary>White, so that each Fold gives it its colour.</summary>
    private static void Pin(SKCanvas c)
    {
        using (var spot = Make(b => b.AddOval(new(10, 18, 36, 40)))) Shadow(c, spot, 0, 3, .7f);
        (float X, float Y)[] rim = [.. Enumerable.Range(0, 6).Select(i => (20 + 14 * MathF.Sin(i * MathF.PI / 3), 18 - 14 * MathF.Cos(i * MathF.PI / 3)))];
        float[] tones = [255, 232, 190, 168, 204, 246];
        for (var i = 0; i < 6; i++)
        {
            var (a, b) = (rim[i], rim[(i + 1) % 6]);
            var t = (byte)tones[i];
            Paper.Polygon(c, new(t, t, t), 20, 17, a.X, a.Y, b.X, b.Y);
        }
    }

    /// <summary>Forty slips in a ring, one for each card of a deck.</summary>
    private static void Slips(SKCanvas c, bool owned)
    {
        c.Translate(68, 68);
        if (owned) Lights.Glow(c, 0, 0, 67, new SKColor(255, 190, 80).Alpha(.25f));
        for (var i = 0; i < 40; i++)
        {
            c.Save();
            c.RotateDegrees((i + .5f) * 9f);
            if (owned)
            {
                Paper.Polygon(c, new(255, 178, 62), -2.9f, -62, 0, -62, 0, -46, -2.2f, -46);
                Paper.Polygon(c, new(232, 116, 44), 0, -62, 2.9f, -62, 2.2f, -46, 0, -46);
            }
            else
            {
                Paper.Polygon(c, new SKColor(126, 82, 108).Alpha(.38f), -2.6f, -61, 2.6f, -61, 2, -47, -2, -47);
            }

            c.Restore();
        }
    }

    /// <summary>A school slate in a wooden frame, somebody has wiped it.</summary>
    private static void Slate(SKCanvas c, float width, float height)
    {
        var box = new SKRect(6, 4, width - 6, height - 12);
        using (var frame = Make(b => b.AddRoundRect(box, 10, 10)))
        {
            Shadow(c, frame, 6, 6, .7f);
            using var wood = new SKPaint { IsAntialias = true, Shader = Tint.Down(box.Top, box.Bottom, new(222, 150, 90), new(150, 82, 58)) };
            c.DrawPath(frame, wood);
            using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.4f, Shader = Tint.Down(box.Top, box.Bottom, new(255, 220, 164), new(190, 112, 70)) };
            c.DrawPath(frame, edge);
        }

        box.Inflate(-9, -9);
        using var board = Make(b => b.AddRoundRect(box, 4, 4));
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(box.Top, box.Bottom, new(38, 52, 74), new(50, 66, 84)) }) c.DrawPath(board, fill);
        c.Save();
        c.ClipPath(board, antialias: true);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12);
        using (var chalk = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 26, Color = SKColors.White.Alpha(.07f), MaskFilter = blur })
        using (var wipe = Make(b => { b.MoveTo(width * .2f, box.Bottom); b.CubicTo(width * .4f, box.Top - 20, width * .6f, box.Bottom + 40, width * .9f, box.Top); })) c.DrawPath(wipe, chalk);
        using (var shade = new SKPaint { Shader = Tint.Down(box.Top, box.Top + 12, Tint.Dark.Alpha(.6f), Tint.Dark.Alpha(0)) }) c.DrawRect(box.Left, box.Top, box.Width, 12, shade);
        c.Restore();
    }

    /// <summary>A note that is worth nothing and smiles about it.</summary>
    private static void Money(SKCanvas c)
    {
        var box = new SKRect(4, 4, 92, 48);
        using (var note = Make(b => b.AddRoundRect(box, 4, 4)))
        {
            Shadow(c, note, 2, 2.5f, .7f);
            using var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(4, 48, new(214, 240, 200), new(160, 208, 168)) };
            c.DrawPath(note, fill);
        }

        using var ink = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, StrokeCap = SKStrokeCap.Round, Color = new(52, 110, 92) };
        c.DrawRoundRect(new SKRect(8.5f, 8.5f, 87.5f, 43.5f), 2, 2, ink);
        using (var six = Make(b => b.AddPoly([new(48, 10), new(62, 18), new(62, 34), new(48, 42), new(34, 34), new(34, 18)])))
        using (var pale = new SKPaint { IsAntialias = true, Color = new(240, 252, 226) })
        {
            c.DrawPath(six, pale);
            c.DrawPath(six, ink);
        }

        c.DrawLine(43, 22, 43, 25, ink);
        c.DrawLine(53, 22, 53, 25, ink);
        using (var smile = Make(b => { b.MoveTo(42, 30); b.QuadTo(48, 37, 54, 30); })) c.DrawPath(smile, ink);
        using var dot = new SKPaint { IsAntialias = true, Color = new(52, 110, 92) };
        foreach (var x in new[] { 20f, 76f }) c.DrawCircle(x, 26, 4, dot);
    }

    /// <summary>A long ticket with a stub to tear off.</summary>
    private static void Pass(SKCanvas c, float width, float height)
    {
        float left = 8, top = 8, right = width - 8, foot = height - 14, tear = 196;
        using var whole = Make(b => b.AddRoundRect(new(left, top, right, foot), 14, 14));
        using var bites = Make(b =>
        {
            b.AddCircle(tear, top, 13);
            b.AddCircle(tear, foot, 13);
        });
        using var ticket = whole.Op(bites, SKPathOp.Difference);
        Shadow(c, ticket, 7, 7, .75f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(top, foot, new(255, 249, 234), new(246, 226, 190)) }) c.DrawPath(ticket, fill);
        c.Save();
        c.ClipPath(ticket, antialias: true);
        using (var stub = new SKPaint { Shader = Tint.Down(top, foot, new(60, 158, 184), new(26, 92, 140)) }) c.DrawRect(left, top, tear - left, foot - top, stub);
        for (var i = 0; i < 12; i += 2)
        {
            float a = i * MathF.PI / 6 + .2f, b = a + MathF.PI / 6, r = 220;
            Paper.Polygon(c, SKColors.White.Alpha(.10f), 102, 108, 102 + r * MathF.Cos(a), 108 + r * MathF.Sin(a), 102 + r * MathF.Cos(b), 108 + r * MathF.Sin(b));
        }

        c.Restore();
        using (var dash = SKPathEffect.CreateDash([7, 7], 0))
        using (var line = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Color = new(255, 249, 234), PathEffect = dash }) c.DrawLine(tear, top + 18, tear, foot - 16, line);
        using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Shader = Tint.Down(top, foot, SKColors.White, Gold) };
        c.DrawPath(ticket, edge);
    }

    /// <summary>A day of the pass: still to come, or punched.</summary>
    private static void Day(SKCanvas c, bool punched)
    {
        using var round = new SKPaint { IsAntialias = true, Color = punched ? new(74, 36, 92) : new SKColor(206, 158, 116) };
        c.DrawCircle(13, 13, 9.5f, round);
        using var inside = new SKPaint { IsAntialias = true, Color = punched ? new(36, 16, 54) : new(255, 250, 236) };
        c.DrawCircle(13, punched ? 14.2f : 13, 7.6f, inside);
    }

    /// <summary>Gems in a paper boat: the more there are, the deeper it lies.</summary>
    private static void Heap(SKCanvas c, Block gem, int count)
    {
        Lights.Glow(c, 100, 82, 80, new SKColor(120, 236, 240).Alpha(.45f));
        using (var foot = Make(b => b.AddOval(new(30, 146, 170, 162)))) Shadow(c, foot, 0, 5, .8f);
        // The boat's back, the gems from behind to the front, the boat's front.
        Paper.Polygon(c, new(214, 190, 170), 4, 68, 60, 96, 100, 84, 140, 96, 196, 68, 150, 126, 50, 126);
        (float X, float Y, float Turn, float Size)[] places = count switch
        {
            1 => [(100, 80, -8, 3.0f)],
            3 => [(100, 62, 4, 2.7f), (74, 88, -16, 2.5f), (126, 88, 14, 2.5f)],
            6 => [(86, 48, -10, 2.4f), (116, 52, 12, 2.4f), (60, 78, -20, 2.4f), (140, 78, 20, 2.4f), (100, 74, 3, 2.7f), (80, 96, -8, 2.4f)],
            _ => [(100, 24, 4, 2.3f), (78, 42, -14, 2.3f), (122, 42, 14, 2.3f), (56, 64, -22, 2.3f), (144, 64, 22, 2.3f), (100, 54, 0, 2.5f), (40, 88, -28, 2.2f), (160, 88, 28, 2.2f), (78, 78, -10, 2.5f), (122, 78, 10, 2.5f), (100, 96, 2, 2.5f)],
        };
        foreach (var (x, y, turn, size) in places)
        {
            c.Save();
            c.Translate(x, y);
            c.RotateDegrees(turn);
            Lights.Glow(c, 0, 4, size * 13, Tint.Dark.Alpha(.55f));
            CardIcons.Sign(c, gem, size);
            c.Restore();
        }

        Paper.Polygon(c, new(255, 250, 238), 2, 66, 46, 102, 100, 112, 100, 156, 52, 156);
        Paper.Polygon(c, new(236, 214, 184), 198, 66, 154, 102, 100, 112, 100, 156, 148, 156);
        Paper.Polygon(c, new(232, 84, 76), 24, 106, 46, 110, 100, 121, 100, 130, 48, 119, 30, 116);
        Paper.Polygon(c, new(190, 56, 70), 176, 106, 154, 110, 100, 121, 100, 130, 152, 119, 170, 116);
    }
}
