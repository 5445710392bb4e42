using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What floats in the air in front of everything.</summary>
public static class Motes
{
    public static readonly IReadOnlyDictionary<string, Action<Stage, float, float, float>> All = new Dictionary<string, Action<Stage, float, float, float>>
    {
        ["sparks"] = (s, x, y, size) =>
        {
            s.Disc(s.Fold.Glow.Alpha(s.Dice.Between(.35f, .9f)), x, y, size, size * .5f, SKBlendMode.Plus);
            if (size < 2.2f) s.Line(s.Fold.Body.Tone(.3f).Alpha(.7f), 1.4f, new(x, y), new(x + s.Dice.Swing(4), y - s.Dice.Between(6, 16)));
        },
        ["dust"] = (s, x, y, size) => s.Disc(s.Fold.Glow.Alpha(s.Dice.Between(.3f, .85f)), x, y, size, size * .5f, SKBlendMode.Plus),
        ["bubbles"] = (s, x, y, size) =>
        {
            s.Disc(s.Fold.Glow.Alpha(.2f), x, y, size * 1.5f, size * .3f, SKBlendMode.Plus);
            using var ring = new SKPathBuilder();
            ring.AddCircle(x, y, size * 1.5f);
            using var path = ring.Detach();
            s.Line(s.Fold.Accent.Alpha(.75f), 1.3f, path);
            s.Disc(SKColors.White.Alpha(.9f), x - size * .5f, y - size * .5f, size * .3f);
        },
        ["leaves"] = (s, x, y, size) => Scrap(s, x, y, size * 2.1f, s.Dice.Happens(.5f) ? s.Fold.Accent : s.Fold.Body),
        ["scraps"] = (s, x, y, size) => Scrap(s, x, y, size * 1.9f, s.Fold.Accent.Tone(.3f)),
    };

    public static void Draw(Stage s, Action<Stage, float, float, float> mote)
    {
        var count = (int)(40 * s.Width * s.Height / (504 * 657));
        for (var i = 0; i < count; i++)
        {
            var size = 1 + MathF.Pow(s.Dice.Next(), 3) * 6.5f;
            mote(s, s.Dice.Next() * s.Width, s.Dice.Next() * s.Height, size);
        }
    }

    /// <summary>A small folded piece: one half light, one half dark.</summary>
    private static void Scrap(Stage s, float x, float y, float size, SKColor colour)
    {
        s.Canvas.Save();
        s.Canvas.Translate(x, y);
        s.Canvas.RotateDegrees(s.Dice.Next() * 360);
        s.Polygon(colour.Tone(.15f), -size, 0, 0, -size * .55f, size, 0);
        s.Polygon(colour.Tone(-.25f), -size, 0, 0, size * .4f, size, 0);
        s.Canvas.Restore();
    }
}
