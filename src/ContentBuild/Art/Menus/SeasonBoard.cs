using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>The season's board as it lies on the table, seen by the board's own camera: the folded sheet, and the squares of its ring.</summary>
public static class SeasonBoard
{
    /// <summary>The colour inside a lamplighter's token.</summary>
    public static readonly SKColor Core = new(176, 56, 44);
    public static readonly SKColor Cream = new(255, 243, 218), Ember = new(236, 92, 56), Teal = new(44, 146, 168), Violet = new(122, 82, 190);

    // --- The board's camera: lens 30 degrees, 41 above, looking down by 55. Ground: u to the right, v towards us. ---

    private const float Lens = 2119.8f, Far = 50.05f, Cos = .5736f, Sin = .8192f;

    public static SKPoint At(float u, float v, float high = 0)
    {
        var deep = Far - Cos * v - Sin * high;
        return new(320 + Lens * u / deep, 568 + Lens * (Sin * v - Cos * high) / deep);
    }

    /// <summary>Lays a drawing onto the ground, or onto a sheet this high above it.</summary>
    private static SKMatrix Lay(float high)
    {
        var deep = Far - Sin * high;
        return new(Lens / deep, -320 * Cos / deep, 320, 0, (Lens * Sin - 568 * Cos) / deep, (568 * deep - Lens * Cos * high) / deep, 0, -Cos / deep, 1);
    }

    public static void Face(SKCanvas c, SKColor colour, params ReadOnlySpan<SKPoint> corners)
    {
        using var path = Flat(corners);
        Paper.Facet(c, path, colour, 0, .7f);
    }

    /// <summary>The sheet: twelve fields between its creases, each leaning its own way.</summary>
    public static void Sheet(SKCanvas c, Stage s)
    {
        const float u = 6.34f, v = 8.74f;
        using (var sheet = Flat(At(-u, -v), At(u, -v), At(u, v), At(-u, v)))
        {
            Shadow(c, sheet, 12, 16, .8f);
            Shadow(c, sheet, 4, 3, .6f);
            using var under = new Brush(new(214, 150, 140));
            c.Save();
            c.Translate(0, 4);
            c.DrawPath(sheet, under);
            c.Restore();
        }

        for (var i = 0; i < 4; i++)
            for (var j = 0; j < 3; j++)
            {
                var (a, b, l, r) = (-v + i * v / 2, -v + (i + 1) * v / 2, -u + j * u * 2 / 3, -u + (j + 1) * u * 2 / 3);
                var lean = ((i + j) % 2 == 0 ? .07f : -.08f) - MathF.Abs(j - 1) * .05f;
                Face(c, new SKColor(150, 76, 118).Tone(lean), At(l, a), At(r, a), At(r, b), At(l, b));
            }

        for (var i = 1; i < 4; i++) s.Line(Light.Alpha(.34f), 1.2f, At(-u, -v + i * v / 2), At(u, -v + i * v / 2));
        for (var j = 1; j < 3; j++) s.Line(Light.Alpha(.34f), 1.2f, At(-u + j * u * 2 / 3, -v), At(-u + j * u * 2 / 3, v));
        s.Line(Gold, 2.4f, At(-u, -v), At(u, -v), At(u, v), At(-u, v), At(-u, -v));
    }

    /// <param name="c">The picture.</param>
    /// <param name="w">Signs and letters.</param>
    /// <param name="u">Its middle.</param>
    /// <param name="v">Its middle, towards us.</param>
    /// <param name="what">As boards write it, but arrows are all ">".</param>
    /// <param name="turn">Where an arrow points; 0: to the right.</param>
    /// <param name="core">The colour inside the board's tokens.</param>
    public static void Square(SKCanvas c, Workshop w, float u, float v, string what, float turn, SKColor core)
    {
        const float half = 1.1f, cut = .2f, high = .34f;
        var colour = what switch { "S" => Gold, "F" => Ember, "c" => Violet, "*" => Teal, ">" => new(104, 52, 120), _ => Cream };
        SKPoint[] Outline(float h, float size) =>
        [
            At(u - size + cut, v - size, h), At(u + size - cut, v - size, h), At(u + size, v - size + cut, h), At(u + size, v + size - cut, h),
            At(u + size - cut, v + size, h), At(u - size + cut, v + size, h), At(u - size, v + size - cut, h), At(u - size, v - size + cut, h),
        ];
        using (var foot = Flat(Outline(0, half)))
        {
            Shadow(c, foot, 5, 5, .65f);
            using var side = new Brush(colour.Tone(-.5f));
            for (var h = 0f; h < high; h += .05f)
            {
                using var layer = Flat(Outline(h, half));
                c.DrawPath(layer, side);
            }
        }

        using (var top = Flat(Outline(high, half)))
        {
            using var fill = new Brush { Shader = Tint.Across(top.Bounds, colour.Tone(.16f), colour, colour.Tone(-.14f)) };
            c.DrawPath(top, fill);
            using var edge = new Pen(1.8f, colour.Tone(.6f).Alpha(.95f));
            c.DrawPath(top, edge);
        }

        const int side2 = 240;
        using var face = new Easel(side2, side2);
        face.Canvas.RotateDegrees(turn, side2 / 2f, side2 / 2f);
        Sign(face.Canvas, w, what, core);
        using var picture = face.Picture();
        c.Save();
        c.Concat(Lay(high));
        c.DrawImage(picture, SKRect.Create(u - 1, v - 1, 2, 2), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        c.Restore();
    }

    /// <summary>What lies on a square, 240 wide.</summary>
    private static void Sign(SKCanvas c, Workshop w, string what, SKColor core)
    {
        c.Save();
        switch (what)
        {
            case "S":
                // A flag: counting starts here.
                Paper.Polygon(c, new(122, 44, 40), 84, 36, 96, 36, 96, 206, 84, 206);
                Paper.Polygon(c, Cream, 96, 40, 186, 72, 140, 80, 96, 112);
                Paper.Polygon(c, new(214, 62, 60), 96, 76, 140, 80, 186, 72, 96, 112);
                Paper.Polygon(c, new(150, 70, 30), 62, 200, 118, 200, 128, 216, 52, 216);
                break;
            case "F":
                c.Translate(30, 30);
                c.Scale(7.5f);
                Icons.Paint(c, w.Book.Icons["fight"]);
                break;
            case ">":
                foreach (var x in new[] { 0, 70 })
                {
                    var (a, b) = (52 + x, 112 + x);
                    Paper.Polygon(c, Light, a, 50, b, 120, a, 190, (a + b) / 2, 120);
                    Paper.Polygon(c, Gold.Tone(-.1f), b, 120, a, 190, (a + b) / 2, 120);
                }

                break;
            case "*":
                // A star marks a special card.
                c.Translate(24, 24);
                c.Scale(8);
                Icons.Paint(c, w.Book.Icons["star"]);
                break;
            case "c":
                c.RotateDegrees(-7, 120, 120);
                using (var card = new Brush(Cream)) c.DrawRoundRect(62, 34, 116, 168, 14, 14, card);
                using (var back = new Brush { Shader = Tint.Down(44, 192, Violet.Tone(-.25f), Plum) }) c.DrawRoundRect(72, 44, 96, 148, 8, 8, back);
                Paper.Polygon(c, Gold.Tone(.3f), 120, 78, 92, 118, 120, 158);
                Paper.Polygon(c, Gold.Tone(-.12f), 120, 78, 148, 118, 120, 158);
                break;
            default:
                c.Save();
                c.Translate(14, 46);
                c.Scale(5.6f);
                Token(c, core);
                c.Restore();
                w.Letters.Draw(c, what, 182, 166, 138, new(122, 44, 92), Plum, 0);
                break;
        }

        c.Restore();
    }

    /// <summary>A flame in a six-sided coin, 24 wide.</summary>
    public static void Token(SKCanvas c, SKColor core)
    {
        Paper.Polygon(c, new(122, 44, 40), 12, 1.6f, 21.4f, 7, 21.4f, 18, 12, 23.4f, 2.6f, 18, 2.6f, 7);
        Paper.Polygon(c, Gold.Tone(.35f), 12, 1, 2.6f, 6.4f, 2.6f, 17, 12, 12);
        Paper.Polygon(c, Gold.Tone(.05f), 12, 1, 21.4f, 6.4f, 21.4f, 17, 12, 12);
        Paper.Polygon(c, Gold.Tone(-.22f), 12, 22.4f, 2.6f, 17, 12, 11, 21.4f, 17);
        Paper.Polygon(c, core, 12, 4.4f, 18.4f, 8.2f, 18.4f, 15.4f, 12, 19.2f, 5.6f, 15.4f, 5.6f, 8.2f);
        Paper.Polygon(c, Light, 12, 5.6f, 8.6f, 12.4f, 10, 16.6f, 12, 17.6f);
        Paper.Polygon(c, Gold, 12, 5.6f, 15.4f, 12.4f, 14, 16.6f, 12, 17.6f);
    }
}
