using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;
using static Sixfold.ContentBuild.Art.SeasonBoard;

namespace Sixfold.ContentBuild.Art;

/// <summary>The season's board once more, with its town lying down.</summary>
public static class FallenTown
{
    public static Easel Draw(Workshop w)
    {
        var easel = new Easel(1280, 2272);
        var c = easel.Canvas;
        c.Scale(2);
        var s = new Stage(c, 640, 1136, w.Book.Scenes["rooftops"].Fold, new Dice("season"));
        using (var wood = new SKPaint { Shader = Tint.Down(0, 1136, new(40, 18, 62), new(58, 25, 74), new(34, 14, 52)) }) c.DrawRect(0, 0, 640, 1136, wood);
        for (var i = -6; i <= 6; i++) s.Line(Tint.Dark.Alpha(.4f), 1.6f, At(i * 2.7f, -16), At(i * 2.7f, 16));
        Lights.Glow(c, 320, 560, 620, new SKColor(255, 120, 84).Alpha(.3f), SKBlendMode.Plus);
        SeasonBoard.Draw(c, w, s);

        using (var inside = Flat(At(-3.66f, -6.06f), At(3.66f, -6.06f), At(3.66f, 6.06f), At(-3.66f, 6.06f)))
        {
            c.Save();
            c.ClipPath(inside, antialias: true);
            Lying(c);
            c.Restore();
        }

        Finish.Draw(s);
        return easel;
    }

    /// <summary>Each house has bowed away from the middle. It will stand up again by the same crease.</summary>
    private static void Lying(SKCanvas c)
    {
        Lights.Glow(c, 320, 575, 240, new SKColor(255, 170, 90).Alpha(.5f), SKBlendMode.Plus);
        SKColor red = new(214, 74, 60), rose = new(176, 58, 104), blue = new(66, 96, 176), teal = new(44, 138, 150), plum = new(110, 62, 150), amber = new(232, 144, 62);
        (float U, float V, float Wide, SKColor Roof)[] houses =
        [
            (-2.6f, -4.7f, 1.3f, plum), (-.95f, -4.9f, 1.2f, red), (.8f, -4.9f, 1.2f, amber), (2.55f, -4.7f, 1.3f, rose), (-2.7f, -2.6f, 1.3f, teal), (2.7f, -2.6f, 1.2f, red),
            (-2.75f, -.6f, 1.3f, rose), (2.75f, -.6f, 1.3f, blue), (-2.75f, 1.5f, 1.3f, amber), (2.75f, 1.5f, 1.3f, teal),
            (-2.6f, 3.7f, 1.3f, blue), (2.6f, 3.7f, 1.3f, plum), (-1.1f, 4.9f, 1.2f, rose), (.9f, 4.9f, 1.2f, teal), (-2.85f, 5.3f, 1.1f, red), (2.8f, 5.3f, 1.1f, amber),
        ];
        foreach (var (u, v, wide, roof) in houses)
        {
            var far = MathF.Sqrt(u * u + (v - .5f) * (v - .5f) * .5f);
            var (ox, oy) = (u / far, (v - .5f) * .7f / far);
            var length = MathF.Sqrt(ox * ox + oy * oy);
            (ox, oy) = (ox / length, oy / length);
            SKPoint On(float side, float up) => At(u + ox * (up - .85f) - oy * side, v + oy * (up - .85f) + ox * side, .06f);
            var half = wide / 2;
            using (var all = Flat(On(-half, 0), On(half, 0), On(half, 1), On(0, 1.75f), On(-half, 1))) Shadow(c, all, 4, 4, .75f, 1);
            Face(c, new SKColor(236, 190, 160), On(-half, 0), On(half, 0), On(half, 1), On(0, 1.7f), On(-half, 1));
            Face(c, roof.Tone(.08f), On(-half - .16f, .86f), On(0, 1.55f), On(0, 1.95f), On(-half - .16f, 1.2f));
            Face(c, roof.Tone(-.2f), On(half + .16f, .86f), On(0, 1.55f), On(0, 1.95f), On(half + .16f, 1.2f));
            foreach (var x in new[] { -.3f, .3f }) Face(c, new SKColor(96, 48, 96), On(x - .13f, .3f), On(x + .13f, .3f), On(x + .13f, .72f), On(x - .13f, .72f));
            using var crease = new SKPaint { IsAntialias = true, StrokeWidth = 2, Color = Light.Alpha(.9f) };
            c.DrawLine(On(-half, 0), On(half, 0), crease);
        }

        // Where the beacon stood: three steps.
        foreach (var (size, high, colour) in new[] { (1.75f, .02f, new SKColor(176, 92, 104)), (1.45f, .16f, new(214, 134, 118)), (1.15f, .3f, new(250, 196, 150)) })
        {
            using var ring = Flat([.. Enumerable.Range(0, 12).Select(i => At(size * MathF.Cos((i + .5f) * MathF.Tau / 12), .5f + size * MathF.Sin((i + .5f) * MathF.Tau / 12), high))]);
            Shadow(c, ring, 5, 4, .7f);
            Paper.Facet(c, ring, colour, 0, 1);
        }
    }
}
