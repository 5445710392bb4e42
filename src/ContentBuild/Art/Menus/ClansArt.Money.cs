using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Play money, the daily pass and heaps of gems.</summary>
public static partial class ClansArt
{
    /// <summary>A note that is worth nothing and smiles about it.</summary>
    private static void Money(SKCanvas c)
    {
        var box = new SKRect(4, 4, 92, 48);
        using (var note = Make(b => b.AddRoundRect(box, 4, 4)))
        {
            Shadow(c, note, 2, 2.5f, .7f);
            using var fill = new Brush { Shader = Tint.Down(4, 48, new(214, 240, 200), new(160, 208, 168)) };
            c.DrawPath(note, fill);
        }

        using var ink = new Pen(2, new(52, 110, 92)) { StrokeCap = SKStrokeCap.Round };
        c.DrawRoundRect(new SKRect(8.5f, 8.5f, 87.5f, 43.5f), 2, 2, ink);
        using (var six = Flat(new(48, 10), new(62, 18), new(62, 34), new(48, 42), new(34, 34), new(34, 18)))
        using (var pale = new Brush(new(240, 252, 226)))
        {
            c.DrawPath(six, pale);
            c.DrawPath(six, ink);
        }

        c.DrawLine(43, 22, 43, 25, ink);
        c.DrawLine(53, 22, 53, 25, ink);
        using (var smile = Make(b => { b.MoveTo(42, 30); b.QuadTo(48, 37, 54, 30); })) c.DrawPath(smile, ink);
        using var dot = new Brush(new(52, 110, 92));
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
        using (var fill = new Brush { Shader = Tint.Down(top, foot, new(255, 249, 234), new(246, 226, 190)) }) c.DrawPath(ticket, fill);
        c.Save();
        c.ClipPath(ticket, antialias: true);
        using (var stub = new SKPaint { Shader = Tint.Down(top, foot, new(60, 158, 184), new(26, 92, 140)) })
            c.DrawRect(left, top, tear - left, foot - top, stub);
        for (var i = 0; i < 12; i += 2)
        {
            float a = i * MathF.PI / 6 + .2f, b = a + MathF.PI / 6, r = 220;
            Paper.Ray(c, SKColors.White.Alpha(.10f), 102, 108, r, a, b);
        }

        c.Restore();
        using (var dash = SKPathEffect.CreateDash([7, 7], 0))
        using (var line = new Pen(3, new(255, 249, 234)) { PathEffect = dash }) c.DrawLine(tear, top + 18, tear, foot - 16, line);
        using var edge = new Pen(2) { Shader = Tint.Down(top, foot, SKColors.White, Gold) };
        c.DrawPath(ticket, edge);
    }

    /// <summary>A day of the pass: still to come, or punched.</summary>
    private static void Day(SKCanvas c, bool punched)
    {
        using var round = new Brush(punched ? new(74, 36, 92) : new SKColor(206, 158, 116));
        c.DrawCircle(13, 13, 9.5f, round);
        using var inside = new Brush(punched ? new(36, 16, 54) : new(255, 250, 236));
        c.DrawCircle(13, punched ? 14.2f : 13, 7.6f, inside);
    }

    /// <summary>Gems in a paper boat: the more there are, the deeper it sits.</summary>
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
            _ =>
            [
                (100, 24, 4, 2.3f), (78, 42, -14, 2.3f), (122, 42, 14, 2.3f), (56, 64, -22, 2.3f), (144, 64, 22, 2.3f), (100, 54, 0, 2.5f),
                (40, 88, -28, 2.2f), (160, 88, 28, 2.2f), (78, 78, -10, 2.5f), (122, 78, 10, 2.5f), (100, 96, 2, 2.5f),
            ],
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
