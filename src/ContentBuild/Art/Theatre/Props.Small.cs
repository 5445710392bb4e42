using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Small props, drawn around the origin.</summary>
public static partial class Props
{
    internal static SKColor White(Stage s) => SKColors.White.Mix(s.Fold.Glow, .3f);

    private static void SmallKite(Stage s)
    {
        s.Canvas.RotateDegrees(s.Dice.Swing(34));
        var colour = s.Dice.Happens(.5f) ? s.Fold.Accent : s.Fold.Body;
        s.Line(s.Fold.Dark.Alpha(.7f), 1.4f, new(0, 26), new(7, 44), new(-3, 60), new(5, 78));
        s.Polygon(colour.Tone(.1f), 0, -24, -17, 0, 0, 28);
        s.Polygon(colour.Tone(-.22f), 0, -24, 17, 0, 0, 28);
        foreach (var y in new[] { 44, 60, 76 }) s.Polygon(s.Fold.Accent, -7, y - 4, 7, y + 4, 7, y - 4, -7, y + 4);
    }

    private static void Rocket(Stage s)
    {
        var colour = s.Dice.Happens(.5f) ? s.Fold.Accent : s.Fold.Glow.Mix(s.Fold.Body, .5f);
        Lights.Glow(s.Canvas, 0, 0, 60, colour.Alpha(.5f), SKBlendMode.Plus);
        for (var i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
            s.Line(colour.Tone(.3f).Alpha(.9f), 2.2f, new(cos * 14, sin * 14), new(cos * 36, sin * 36));
            s.Disc(colour.Tone(.55f), cos * 45, sin * 45, 2.7f);
        }
    }

    private static void Fish(Stage s)
    {
        s.Canvas.Scale(s.Dice.Happens(.3f) ? -1 : 1, 1);
        var colour = s.Fold.Near.Mix(s.Fold.Accent, s.Dice.Between(.2f, .6f));
        s.Polygon(colour.Tone(.1f), -17, 0, 0, -8, 15, 0);
        s.Polygon(colour.Tone(-.2f), -17, 0, 0, 7, 15, 0);
        s.Polygon(colour, 12, 0, 24, -8, 21, 0, 24, 8);
    }

    private static void Boat(Stage s)
    {
        s.Canvas.RotateDegrees(s.Dice.Swing(8));
        s.Polygon(White(s).Tone(-.1f), 0, -34, -13, -4, 13, -4);
        s.Polygon(White(s).Tone(-.3f), 0, -34, 4, -4, 13, -4);
        s.Polygon(White(s).Tone(.1f), -34, -10, -20, 10, 20, 10, 34, -10, 10, -2, -10, -2);
        s.Polygon(White(s).Tone(-.22f), 34, -10, 20, 10, 2, 10, 10, -2);
    }

    private static void Mushroom(Stage s)
    {
        s.Polygon(s.Fold.Accent.Tone(-.1f), -4, 0, 4, 0, 6, 26, -6, 26);
        Lights.Glow(s.Canvas, 0, 0, 34, s.Fold.Glow.Alpha(.4f), SKBlendMode.Plus);
        s.Polygon(s.Fold.Body.Tone(.1f), -20, 4, -10, -13, 0, -16, 0, 4);
        s.Polygon(s.Fold.Body.Tone(-.2f), 20, 4, 10, -13, 0, -16, 0, 4);
        foreach (var (x, y) in new[] { (-9, -5), (4, -8), (11, -1) }) s.Disc(s.Fold.Accent, x, y, 2.3f);
    }

    private static void Bird(Stage s)
    {
        var lift = s.Dice.Between(4, 12);
        s.Polygon(s.Fold.Dark.Alpha(.75f), 0, 3, -17, -lift, -6, -lift * .3f - 2, 0, 0, 6, -lift * .3f - 2, 17, -lift);
    }

    private static void Letter(Stage s)
    {
        s.Canvas.RotateDegrees(s.Dice.Swing(40));
        var paper = White(s);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4))
        using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.4f), MaskFilter = blur })
            s.Canvas.DrawRect(-19, -9, 40, 27, shadow);
        s.Polygon(paper, -20, -13, 20, -13, 20, 13, -20, 13);
        s.Polygon(paper.Tone(-.1f), -20, 13, 0, -2, 20, 13);
        s.Polygon(paper.Tone(.4f), -20, -13, 20, -13, 0, 4);
        s.Line(s.Fold.Dark.Alpha(.35f), 1, new(-20, -13), new(0, 4), new(20, -13));
        s.Disc(s.Fold.Glow.Tone(-.05f), 0, 3, 4);
    }

    private static void Twinkle(Stage s)
    {
        var r = s.Dice.Between(1.4f, 6.5f);
        Paper.Star(s.Canvas, s.Fold.Glow.Tone(.4f).Alpha(.9f), 0, 0, r, r * .24f);
    }

    /// <summary>Somebody looks out of the dark.</summary>
    private static void Eyes(Stage s)
    {
        var light = s.Fold.Glow;
        foreach (var x in new[] { -7, 7 })
        {
            s.Disc(light.Alpha(.5f), x, 0, 6, 4, SKBlendMode.Plus);
            s.Polygon(light, x - 5, 0, x, -4, x + 5, 0, x, 4);
            s.Polygon(s.Fold.Dark, x - 1.2f, 0, x, -3.4f, x + 1.2f, 0, x, 3.4f);
        }
    }

    private static void Blot(Stage s)
    {
        s.Disc(s.Fold.Dark.Alpha(.8f), 0, 0, 5);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(s.Dice.Next() * MathF.Tau);
            var far = s.Dice.Between(5, 17);
            s.Disc(s.Fold.Dark.Alpha(.75f), cos * far, sin * far, s.Dice.Between(.8f, 2.8f));
        }
    }
}
