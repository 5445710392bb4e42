using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>One sheet of land: how high it reaches, how near it stands (0 far, 1 near), its colour.</summary>
public readonly record struct Ground(float Y, float Near, SKColor Colour);

/// <summary>Land lines: each cuts a sheet across the whole stage and sets small things on it.</summary>
public static partial class Lands
{
    public static readonly IReadOnlyDictionary<string, Action<Stage, Ground>> All = new Dictionary<string, Action<Stage, Ground>>
    {
        ["hills"] = Hills,
        ["peaks"] = Peaks,
        ["roofs"] = Roofs,
        ["towers"] = Towers,
        ["lanes"] = Lanes,
        ["waves"] = Waves,
        ["swell"] = Swell,
        ["reeds"] = Reeds,
        ["reef"] = Reef,
        ["trunks"] = Trunks,
        ["ferns"] = Ferns,
        ["leafage"] = Leafage,
        ["pages"] = Pages,
        ["folds"] = Folds,
        ["clouds"] = Clouds,
        ["window"] = Window,
        ["boxes"] = Boxes,
        ["arches"] = Arches,
        ["shelves"] = Shelves,
        ["table"] = Table,
        ["stalls"] = Stalls,
        ["floor"] = Floor,
    };

    /// <summary>A sheet whose upper edge the function draws from left to right.</summary>
    private static void Sheet(Stage s, Ground g, float start, Action<SKPathBuilder> edge)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(-30, s.Height + 40);
        builder.LineTo(-30, start);
        edge(builder);
        builder.LineTo(s.Width + 30, s.Height + 40);
        builder.Close();
        using var path = builder.Detach();
        Paper.Sheet(s.Canvas, path, g.Colour, 8 + 8 * g.Near);
    }

    private static void Hills(Stage s, Ground g)
    {
        var (x, y) = (-30f, g.Y + s.Dice.Swing(24));
        Sheet(s, g, y, b =>
        {
            while (x < s.Width + 30)
            {
                var (nx, ny) = (x + s.Dice.Between(90, 190), g.Y + s.Dice.Swing(30));
                b.CubicTo((x + nx) / 2, y, (x + nx) / 2, ny, nx, ny);
                (x, y) = (nx, ny);
            }
        });
    }

    private static void Peaks(Stage s, Ground g)
    {
        var x = -30f;
        Sheet(s, g, g.Y + 20, b =>
        {
            while (x < s.Width + 30)
            {
                b.LineTo(x += s.Dice.Between(36, 80), g.Y - s.Dice.Between(20, 74) * (1.2f - g.Near * .6f));
                b.LineTo(x += s.Dice.Between(30, 70), g.Y + s.Dice.Between(4, 30));
            }
        });
    }

    /// <summary>Sheets of letter paper, laid over each other at all angles.</summary>
    private static void Pages(Stage s, Ground g)
    {
        for (var x = -20f; x < s.Width + 40; x += s.Dice.Between(46, 80))
        {
            s.Canvas.Save();
            s.Canvas.Translate(x, g.Y + s.Dice.Between(0, 26));
            s.Canvas.RotateDegrees(s.Dice.Swing(26));
            using var builder = new SKPathBuilder();
            builder.AddRect(new SKRect(-48, 0, 52, s.Height));
            using var path = builder.Detach();
            Paper.Sheet(s.Canvas, path, g.Colour.Tone(s.Dice.Swing(.07f)), 9);
            for (var line = 0; line < 4; line++) s.Line(s.Fold.Dark.Alpha(.16f), 2, new(-34, 18 + line * 13), new(s.Dice.Between(6, 38), 18 + line * 13));
            s.Canvas.Restore();
        }

        Hills(s, g with { Y = g.Y + 70 });
    }

    /// <summary>Mountains with one lit and one shaded face.</summary>
    private static void Folds(Stage s, Ground g)
    {
        for (var x = s.Dice.Between(-40, 10); x < s.Width + 50; x += s.Dice.Between(80, 130))
        {
            var (half, high, lean) = (s.Dice.Between(70, 110), s.Dice.Between(50, 110), s.Dice.Swing(24));
            var (top, foot) = (new SKPoint(x + lean, g.Y + 20 - high), g.Y + 90);
            using var builder = new SKPathBuilder();
            builder.AddPoly([new(x - half, foot), top, new(x + half, foot)]);
            using var path = builder.Detach();
            Paper.Sheet(s.Canvas, path, g.Colour, 9);
            s.Polygon(g.Colour.Tone(-.2f).Alpha(.8f), top.X, top.Y, x + half, foot, x + lean * .2f + 10, foot);
        }

        Hills(s, g with { Y = g.Y + 58 });
    }

    private static void Clouds(Stage s, Ground g)
    {
        var x = -40f;
        Sheet(s, g, g.Y, b =>
        {
            while (x < s.Width + 30)
            {
                var wide = s.Dice.Between(50, 110);
                b.ArcTo(new SKRect(x, g.Y - wide * .42f, x + wide, g.Y + wide * .42f), 180, 180, false);
                x += wide;
            }
        });
    }
}
