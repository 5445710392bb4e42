using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;
using static Sixfold.ContentBuild.Art.SeasonBoard;

namespace Sixfold.ContentBuild.Art;

/// <summary>The season's board with its town standing, and what lies round it: die, token, piece and the picture that is won.</summary>
public static partial class SeasonArt
{
    private static readonly SKColor Cream = new(255, 243, 218), Ember = new(236, 92, 56), Teal = new(44, 146, 168), Violet = new(122, 82, 190);

    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        Sheet("die", 150, 156, c => Die(c, Cream, Ember, Gold)),
        Sheet("dieChosen", 150, 156, c => Die(c, new(150, 104, 214), Light, Light)),
        Sheet("token", 64, 64, c => { c.Scale(64 / 24f); Token(c); }),
        Sheet("picture", 148, 192, c => Veiled(c, w)),
        Piece(w, "pell", "smile"),
    ];

    public static Easel Board(Workshop w)
    {
        var easel = new Easel(1280, 2272);
        var c = easel.Canvas;
        c.Scale(2);
        var s = new Stage(c, 640, 1136, w.Book.Scenes["rooftops"].Fold, new Dice("season"));

        // The table by lamplight.
        using (var wood = new SKPaint { Shader = Tint.Down(0, 1136, new(48, 22, 70), new(72, 32, 84), new(44, 19, 62)) }) c.DrawRect(0, 0, 640, 1136, wood);
        for (var i = -6; i <= 6; i++)
        {
            using var plank = Flat(At(i * 2.7f, -16), At(i * 2.7f + 2.7f, -16), At(i * 2.7f + 2.7f, 16), At(i * 2.7f, 16));
            using var tone = new SKPaint { IsAntialias = true, Color = (i % 2 == 0 ? SKColors.White : Tint.Dark).Alpha(.05f) };
            c.DrawPath(plank, tone);
            s.Line(Tint.Dark.Alpha(.4f), 1.6f, At(i * 2.7f, -16), At(i * 2.7f, 16));
        }

        Lights.Glow(c, 320, 560, 620, new SKColor(255, 140, 84).Alpha(.42f), SKBlendMode.Plus);
        SeasonBoard.Draw(c, w, s);
        Town(c, s);
        Finish.Draw(s);
        return easel;
    }

    /// <summary>Folded from one sheet, heavy enough to make the houses hop.</summary>
    private static void Die(SKCanvas c, SKColor paper, SKColor pip, SKColor edge)
    {
        SKPoint top = new(75, 10), left = new(12, 44), right = new(138, 44), mid = new(75, 80), footLeft = new(20, 112), footRight = new(130, 112), foot = new(75, 148);
        using (var all = Flat(top, right, footRight, foot, footLeft, left))
        {
            Shadow(c, all, 4, 4, .55f);
            using var rim = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, StrokeJoin = SKStrokeJoin.Round, Color = edge.Tone(-.2f) };
            c.DrawPath(all, rim);
        }

        Side(top, right, left, paper.Tone(.1f), [(.25f, .25f), (.75f, .25f), (.5f, .5f), (.25f, .75f), (.75f, .75f)]);
        Side(left, mid, footLeft, paper.Tone(-.13f), [(.28f, .28f), (.5f, .5f), (.72f, .72f)]);
        Side(mid, right, foot, paper.Tone(-.3f), [(.3f, .3f), (.7f, .7f)]);
        using var crease = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Color = SKColors.White.Alpha(.8f), StrokeCap = SKStrokeCap.Round };
        c.DrawLine(left, mid, crease);
        c.DrawLine(mid, right, crease);
        c.DrawLine(mid, foot, crease);

        void Side(SKPoint origin, SKPoint x, SKPoint y, SKColor colour, (float X, float Y)[] pips)
        {
            SKPoint In(float a, float b) => new(origin.X + (x.X - origin.X) * a + (y.X - origin.X) * b, origin.Y + (x.Y - origin.Y) * a + (y.Y - origin.Y) * b);
            Face(c, colour, origin, x, In(1, 1), y);
            foreach (var (a, b) in pips)
            {
                SKPoint[] ring = [.. Enumerable.Range(0, 18).Select(i => In(a + .108f * MathF.Cos(i * MathF.Tau / 18), b + .108f * MathF.Sin(i * MathF.Tau / 18)))];
                using var dot = Flat(ring);
                using var fill = new SKPaint { IsAntialias = true, Color = colour == paper.Tone(-.3f) ? pip.Tone(-.25f) : pip };
                c.DrawPath(dot, fill);
            }
        }
    }

    /// <summary>Somebody stands behind forty cards. Those that are won let us see a piece.</summary>
    private static void Veiled(SKCanvas c, Workshop w)
    {
        const float l = 8, t = 8, wide = 132, high = 172;
        using var round = new SKRoundRect(SKRect.Create(l, t, wide, high), 8);
        c.Save();
        c.ClipRoundRect(round, antialias: true);
        using (var place = Backdrop.Paint(w.Book.Scenes["festival"], 264, 344))
        using (var picture = place.Picture()) c.DrawImage(picture, SKRect.Create(l, t, wide, high), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        Lights.Glow(c, 74, 92, 150, new SKColor(255, 150, 80).Alpha(1), SKBlendMode.Plus);
        Lights.Glow(c, 74, 92, 100, new SKColor(255, 220, 140).Alpha(.9f));
        using (var whole = w.Fighters.Whole(w.Book.Fighters["sable"], "smile"))
        using (var picture = whole.Picture())
        using (var dusk = new SKPaint { ColorFilter = SKColorFilter.CreateLighting(new(66, 40, 92), new(10, 2, 18)) }) c.DrawImage(picture, SKRect.Create(-14, 10, 176, 248), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), dusk);
        const string cards = "x...x" + "....." + "x.x.." + "..xx." + ".x..x" + "xx.x." + "x..xx" + ".xx.x";
        for (var i = 0; i < 40; i++)
        {
            if (cards[i] == '.') continue;
            var (x, y) = (l + i % 5 * wide / 5, t + i / 5 * high / 8);
            using var box = new SKPathBuilder();
            box.AddRect(SKRect.Create(x + .6f, y + .6f, wide / 5 - 1.2f, high / 8 - 1.2f));
            using var path = box.Detach();
            Shadow(c, path, 1.5f, 2, .7f);
            Face(c, i % 2 == 0 ? new(108, 54, 128) : new(92, 44, 114), new(x + .6f, y + .6f), new(x + wide / 5 - .6f, y + .6f), new(x + wide / 5 - .6f, y + high / 8 - .6f), new(x + .6f, y + high / 8 - .6f));
            var (mx, my) = (x + wide / 10, y + high / 16);
            Paper.Polygon(c, Gold.Alpha(.75f), mx, my - 5, mx + 4, my, mx, my + 5, mx - 4, my);
        }

        c.Restore();
        using var rim = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Shader = Tint.Down(t, t + high, Light, Gold) };
        c.DrawRoundRect(round, rim);
    }

    /// <summary>A fighter on a paper foot, as the board carries her.</summary>
    private static Drawing Piece(Workshop w, string name, string mood) => Sheet("piece", 110, 150, c =>
    {
        Lights.Glow(c, 55, 130, 50, Tint.Dark.Alpha(.8f));
        using (var foot = new SKPaint { IsAntialias = true, Color = new(142, 60, 60) }) c.DrawOval(55, 133, 32, 12, foot);
        using (var foot = new SKPaint { IsAntialias = true, Shader = Tint.Down(118, 142, Light, Gold) }) c.DrawOval(55, 129, 32, 12, foot);
        using var whole = w.Fighters.Whole(w.Book.Fighters[name], mood);
        using var picture = whole.Picture();
        c.DrawImage(picture, SKRect.Create(4, -8, 102, 143), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    });
}
