using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;
using static Sixfold.ContentBuild.Art.SeasonBoard;

namespace Sixfold.ContentBuild.Art;

/// <summary>The season board's table, and what lies round it: dice and tokens.</summary>
public static partial class SeasonArt
{
    private static readonly SKColor Chosen = new(150, 104, 214);

    private static readonly (float, float)[][] Pips =
    [
        [(.5f, .5f)],
        [(.28f, .28f), (.72f, .72f)],
        [(.26f, .26f), (.5f, .5f), (.74f, .74f)],
        [(.27f, .27f), (.73f, .27f), (.27f, .73f), (.73f, .73f)],
        [(.25f, .25f), (.75f, .25f), (.5f, .5f), (.25f, .75f), (.75f, .75f)],
        [(.27f, .22f), (.73f, .22f), (.27f, .5f), (.73f, .5f), (.27f, .78f), (.73f, .78f)],
    ];

    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        Sheet("die", 150, 156, c => Die(c, 5, Cream, Ember, Gold)),
        Sheet("dieChosen", 150, 156, c => Die(c, 5, Chosen, Light, Light)),
    ];

    /// <summary>Each special die shows the number that it will fall on.</summary>
    public static IEnumerable<Drawing> SpecialDice() =>
        Enumerable.Range(1, 6).Select(number => Sheet($"seasonevent@dice2_{number}", 150, 156, c => Die(c, number, Chosen, Light, Light)));

    /// <summary>The table by lamplight. The sheet, its squares and houses are separate pictures.</summary>
    public static Easel Table(Workshop w)
    {
        var easel = new Easel(1280, 2272);
        var c = easel.Canvas;
        c.Scale(2);
        var s = new Stage(c, 640, 1136, w.Book.Scenes["rooftops"].Fold, new Dice("season"));
        using (var wood = new SKPaint { Shader = Tint.Down(0, 1136, new(48, 22, 70), new(72, 32, 84), new(44, 19, 62)) }) c.DrawRect(0, 0, 640, 1136, wood);
        for (var i = -6; i <= 6; i++)
        {
            using var plank = Flat(At(i * 2.7f, -16), At(i * 2.7f + 2.7f, -16), At(i * 2.7f + 2.7f, 16), At(i * 2.7f, 16));
            using var tone = new Brush((i % 2 == 0 ? SKColors.White : Tint.Dark).Alpha(.05f));
            c.DrawPath(plank, tone);
            s.Line(Tint.Dark.Alpha(.4f), 1.6f, At(i * 2.7f, -16), At(i * 2.7f, 16));
        }

        Lights.Glow(c, 320, 560, 620, new SKColor(255, 140, 84).Alpha(.42f), SKBlendMode.Plus);
        Finish.Draw(s);
        return easel;
    }

    /// <summary>The unfolded sheet with its streets: 660 px of the screen from 270 on.</summary>
    public static IEnumerable<Drawing> Unfolded(Workshop w) =>
    [
        Sheet("season_sheet", 640, 660, c =>
        {
            c.Translate(0, -270);
            SeasonBoard.Sheet(c, new Stage(c, 640, 1136, w.Book.Scenes["rooftops"].Fold, new Dice("season")));
            Streets(c);
        }),
    ];

    /// <summary>A die folded from one sheet, heavy enough to make the houses hop.</summary>
    private static void Die(SKCanvas c, int number, SKColor paper, SKColor pip, SKColor edge)
    {
        // Opposite sides make seven, so the other two can't be the number or what it hides.
        var sides = Enumerable.Range(1, 3).Where(side => side != number && side != 7 - number).ToArray();
        SKPoint top = new(75, 10), left = new(12, 44), right = new(138, 44), mid = new(75, 80),
            footLeft = new(20, 112), footRight = new(130, 112), foot = new(75, 148);
        using (var all = Flat(top, right, footRight, foot, footLeft, left))
        {
            Shadow(c, all, 4, 4, .55f);
            using var rim = new Pen(5, edge.Tone(-.2f)) { StrokeJoin = SKStrokeJoin.Round };
            c.DrawPath(all, rim);
        }

        Side(top, right, left, paper.Tone(.1f), Pips[number - 1]);
        Side(left, mid, footLeft, paper.Tone(-.13f), Pips[sides[1] - 1]);
        Side(mid, right, foot, paper.Tone(-.3f), Pips[sides[0] - 1]);
        using var crease = new Pen(2, SKColors.White.Alpha(.8f)) { StrokeCap = SKStrokeCap.Round };
        c.DrawLine(left, mid, crease);
        c.DrawLine(mid, right, crease);
        c.DrawLine(mid, foot, crease);

        void Side(SKPoint origin, SKPoint x, SKPoint y, SKColor colour, (float X, float Y)[] pips)
        {
            SKPoint In(float a, float b) => new(origin.X + (x.X - origin.X) * a + (y.X - origin.X) * b, origin.Y + (x.Y - origin.Y) * a + (y.Y - origin.Y) * b);
            Face(c, colour, origin, x, In(1, 1), y);
            foreach (var (a, b) in pips)
            {
                SKPoint[] ring = [.. Enumerable.Range(0, 18)
                    .Select(i => In(a + .108f * MathF.Cos(i * MathF.Tau / 18), b + .108f * MathF.Sin(i * MathF.Tau / 18)))];
                using var dot = Flat(ring);
                using var fill = new Brush(colour == paper.Tone(-.3f) ? pip.Tone(-.25f) : pip);
                c.DrawPath(dot, fill);
            }
        }
    }
}
