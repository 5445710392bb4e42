using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>The walking wood.</summary>
public static partial class Lands
{
    /// <summary>Trees that reach out of the picture; the light falls between them.</summary>
    private static void Trunks(Stage s, Ground g)
    {
        for (var x = s.Dice.Between(-20, 40); x < s.Width + 20; x += s.Dice.Between(80, 150))
        {
            // The middle stays free for the figure.
            if (g.Near > .2f && MathF.Abs(x - s.Width / 2) < 90) continue;
            var (half, lean) = (s.Dice.Between(9, 17) * (1 + g.Near), s.Dice.Swing(20));
            using var builder = new SKPathBuilder();
            builder.MoveTo(x - half - 26, g.Y + 60);
            builder.QuadTo(x - half, g.Y + 20, x - half + lean * .4f, g.Y - 120);
            builder.LineTo(x - half * .7f + lean, -30);
            builder.LineTo(x + half * .7f + lean, -30);
            builder.LineTo(x + half + lean * .5f, g.Y - 150);
            builder.LineTo(x + half + 44, g.Y - 214);
            builder.LineTo(x + half + 38, g.Y - 196);
            builder.LineTo(x + half + lean * .4f, g.Y - 116);
            builder.QuadTo(x + half, g.Y + 20, x + half + 26, g.Y + 60);
            builder.Close();
            using var path = builder.Detach();
            Paper.Sheet(s.Canvas, path, g.Colour.Tone(.03f), 9);
        }

        Hills(s, g with { Y = g.Y + 24 });
    }

    private static void Ferns(Stage s, Ground g)
    {
        for (var x = s.Dice.Between(-10, 30); x < s.Width + 20; x += s.Dice.Between(34, 70))
            for (var n = 0; n < 3; n++) Frond(s, x, g.Y + 34, s.Dice.Between(-74, 74), s.Dice.Between(60, 112), g.Colour.Tone(s.Dice.Between(-.06f, .16f)));
        Hills(s, g with { Y = g.Y + 26 });
    }

    /// <summary>One fern leaf, from its foot, bent by an angle from upright.</summary>
    internal static void Frond(Stage s, float x, float y, float angle, float length, SKColor colour)
    {
        s.Canvas.Save();
        s.Canvas.Translate(x, y);
        for (var i = 0; i < 9; i++)
        {
            s.Canvas.RotateDegrees(angle / 9);
            s.Canvas.Translate(0, -length / 9);
            var wide = length * .22f * MathF.Sin((i + 1.4f) / 10.5f * MathF.PI);
            s.Polygon(colour, 0, 0, wide, -wide * .62f, wide * .3f, -wide * .55f - 3, 0, -length / 9);
            s.Polygon(colour.Tone(-.16f), 0, 0, -wide, -wide * .62f, -wide * .3f, -wide * .55f - 3, 0, -length / 9);
        }

        s.Canvas.Restore();
    }

    /// <summary>Crowns of trees, seen from afar.</summary>
    private static void Leafage(Stage s, Ground g)
    {
        var x = -40f;
        Sheet(s, g, g.Y, b =>
        {
            while (x < s.Width + 30)
            {
                var (wide, high) = (s.Dice.Between(46, 92), s.Dice.Between(30, 74));
                b.LineTo(x + wide * .12f, g.Y - high * .5f);
                b.LineTo(x + wide * .34f, g.Y - high * .92f);
                b.LineTo(x + wide * .6f, g.Y - high);
                b.LineTo(x + wide * .86f, g.Y - high * .6f);
                b.LineTo(x + wide, g.Y - s.Dice.Between(0, 12));
                x += wide;
            }
        });
    }
}
