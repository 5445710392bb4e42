using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Sea and shore.</summary>
public static partial class Lands
{
    /// <summary>Crests that curl over, all one way.</summary>
    private static void Waves(Stage s, Ground g)
    {
        var x = s.Dice.Between(-90, -40);
        Sheet(s, g, g.Y, b =>
        {
            while (x < s.Width + 30)
            {
                var (wide, high) = (s.Dice.Between(70, 112), s.Dice.Between(26, 44));
                b.CubicTo(x + wide * .35f, g.Y, x + wide * .48f, g.Y - high, x + wide * .86f, g.Y - high);
                b.CubicTo(x + wide * .70f, g.Y - high * .80f, x + wide * .66f, g.Y - high * .35f, x + wide * .84f, g.Y - high * .28f);
                b.CubicTo(x + wide * .70f, g.Y - high * .02f, x + wide * .86f, g.Y + 5, x + wide, g.Y);
                x += wide;
            }
        });
    }

    private static void Swell(Stage s, Ground g)
    {
        var x = s.Dice.Between(-120, -40);
        Sheet(s, g, g.Y, b =>
        {
            while (x < s.Width + 30)
            {
                var (wide, high) = (s.Dice.Between(120, 190), s.Dice.Between(12, 24));
                b.CubicTo(x + wide * .3f, g.Y + high, x + wide * .6f, g.Y + high, x + wide, g.Y - high * .2f);
                x += wide;
            }
        });
    }

    private static void Reeds(Stage s, Ground g)
    {
        for (var x = s.Dice.Between(-10, 20); x < s.Width + 10; x += s.Dice.Between(9, 26))
        {
            var (high, lean) = (s.Dice.Between(50, 130), s.Dice.Swing(30));
            s.Polygon(g.Colour.Tone(s.Dice.Between(-.1f, .16f)), x - 4, g.Y + 40, x + lean, g.Y - high, x + 4, g.Y + 40);
            if (s.Dice.Happens(.3f)) s.Line(g.Colour.Tone(.25f), 8, new(x + lean * .8f, g.Y - high * .8f), new(x + lean * .95f, g.Y - high - 4));
        }

        Swell(s, g with { Y = g.Y + 16 });
    }

    /// <summary>Branching coral on a mound.</summary>
    private static void Reef(Stage s, Ground g)
    {
        for (var x = s.Dice.Between(0, 30); x < s.Width; x += s.Dice.Between(50, 96))
        {
            using var builder = new SKPathBuilder();
            Branch(builder, s.Dice, x, g.Y + 36, -90 + s.Dice.Swing(14), s.Dice.Between(34, 56), 3);
            using var path = builder.Detach();
            s.Line(Tint.Dark.Alpha(.25f), 15, path);
            s.Line(g.Colour.Tone(s.Dice.Between(.02f, .22f)), 11, path);
        }

        Hills(s, g with { Y = g.Y + 30 });
    }

    private static void Branch(SKPathBuilder b, Dice dice, float x, float y, float angle, float length, int left)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var (nx, ny) = (x + cos * length, y + sin * length);
        b.MoveTo(x, y);
        b.LineTo(nx, ny);
        if (left == 0) return;
        Branch(b, dice, nx, ny, angle - dice.Between(16, 44), length * .66f, left - 1);
        Branch(b, dice, nx, ny, angle + dice.Between(16, 44), length * .66f, left - 1);
    }
}
