using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Puts a figure on the stage: glow behind, soft shadow, a bright paper edge, then the facets.</summary>
public static class Cast
{
    /// <summary>What is blurred anyway is drawn this much smaller.</summary>
    private const int Coarse = 4;

    public static void Draw(Stage s, Figure figure, IReadOnlyList<Stand> stands, bool glow = true)
    {
        var scale = s.Canvas.TotalMatrix.MapRadius(1);
        for (var i = 0; i < stands.Count; i++)
        {
            using var easel = new Easel((int)MathF.Ceiling(s.Width * scale), (int)MathF.Ceiling(s.Height * scale));
            easel.Canvas.Scale(scale);
            easel.Canvas.Concat(Matrix(s, stands[i], figure));
            figure.Paint(easel.Canvas, s.Fold, s.Light.X < s.Width / 2, stands[i].Turn);
            using var cut = easel.Picture();

            if (glow) Soft(s, cut, 0, 0, 15, s.Fold.Glow.Alpha(.8f), SKBlendMode.Plus);
            Soft(s, cut, 5, 11, 8, Tint.Dark.Alpha(.6f), SKBlendMode.SrcOver);
            Edge(s, cut, 1.6f, s.Fold.Glow.Mix(SKColors.White, .45f).Alpha(.85f));
            Flat(s, cut, 0, 0, null);
            // Whoever stands behind the last one stays in the dusk.
            if (i < stands.Count - 1) Flat(s, cut, 0, 0, s.Fold.Near.Alpha(.44f * (stands.Count - 1 - i)));
        }
    }

    /// <summary>Where a point of the figure lies on the stage.</summary>
    public static SKPoint Place(Stage s, Stand at, Figure figure, SKPoint point) => Matrix(s, at, figure).MapPoint(point);

    private static SKMatrix Matrix(Stage s, Stand at, Figure figure)
    {
        var unit = Figure.Unit * s.Width / 504 * at.Scale;
        return SKMatrix.CreateTranslation(0, figure.Seat).PostConcat(SKMatrix.CreateScale(unit, unit)).PostConcat(SKMatrix.CreateRotationDegrees(at.Tilt)).PostConcat(SKMatrix.CreateTranslation(s.Width * at.X, s.Height * at.Y));
    }

    /// <summary>The whole cut-out as it is, or in one colour.</summary>
    private static void Flat(Stage s, SKImage cut, float x, float y, SKColor? colour)
    {
        using var filter = colour is { } c ? SKColorFilter.CreateBlendMode(c, SKBlendMode.SrcIn) : null;
        using var paint = new SKPaint { ColorFilter = filter };
        s.Canvas.DrawImage(cut, SKRect.Create(x, y, s.Width, s.Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    private static void Edge(Stage s, SKImage cut, float width, SKColor colour)
    {
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            Flat(s, cut, cos * width, sin * width, colour);
        }
    }

    private static void Soft(Stage s, SKImage cut, float x, float y, float blur, SKColor colour, SKBlendMode mode)
    {
        using var small = new Easel(cut.Width / Coarse, cut.Height / Coarse);
        using (var filter = SKImageFilter.CreateBlur(blur * small.Width / s.Width, blur * small.Width / s.Width))
        using (var paint = new SKPaint { ImageFilter = filter, ColorFilter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn) })
            small.Canvas.DrawImage(cut, new SKRect(0, 0, small.Width, small.Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        using var picture = small.Picture();
        using var place = new SKPaint { BlendMode = mode };
        s.Canvas.DrawImage(picture, SKRect.Create(x, y, s.Width, s.Height), new SKSamplingOptions(SKFilterMode.Linear), place);
    }
}
