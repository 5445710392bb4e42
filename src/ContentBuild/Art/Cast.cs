using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Puts a figure on the stage: glow behind, soft shadow, a bright paper edge, then the facets.</summary>
public static class Cast
{
    public static void Draw(Stage s, Figure figure, IReadOnlyList<Stand> stands, bool glow = true)
    {
        for (var i = 0; i < stands.Count; i++)
        {
            // Whoever stands behind the last one is smaller and stays in the dusk.
            var dusk = .22f * (stands.Count - 1 - i);
            using var picture = Record(s, figure, stands[i]);
            if (glow) Layer(s.Canvas, picture, SKImageFilter.CreateDropShadowOnly(0, 0, 15, 15, s.Fold.Glow.Alpha(.8f)), SKBlendMode.Plus);
            Layer(s.Canvas, picture, SKImageFilter.CreateDropShadowOnly(5, 11, 8, 8, Tint.Dark.Alpha(.6f)), SKBlendMode.SrcOver);
            Layer(s.Canvas, picture, Edge(1.6f, s.Fold.Glow.Mix(SKColors.White, .45f).Alpha(.85f)), SKBlendMode.SrcOver);
            s.Canvas.DrawPicture(picture);
            if (dusk > 0) Layer(s.Canvas, picture, SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(s.Fold.Near.Alpha(dusk * 2), SKBlendMode.SrcIn)), SKBlendMode.SrcOver);
        }
    }

    /// <summary>Where a point of the figure lies on the stage.</summary>
    public static SKPoint Place(Stage s, Stand at, Figure figure, SKPoint point) => Matrix(s, at, figure).MapPoint(point);

    private static SKMatrix Matrix(Stage s, Stand at, Figure figure)
    {
        var unit = Figure.Unit * s.Width / 504 * at.Scale;
        return SKMatrix.CreateTranslation(0, figure.Seat).PostConcat(SKMatrix.CreateScale(unit, unit)).PostConcat(SKMatrix.CreateRotationDegrees(at.Tilt)).PostConcat(SKMatrix.CreateTranslation(s.Width * at.X, s.Height * at.Y));
    }

    private static SKPicture Record(Stage s, Figure figure, Stand at)
    {
        using var recorder = new SKPictureRecorder();
        var c = recorder.BeginRecording(new SKRect(0, 0, s.Width, s.Height));
        c.Concat(Matrix(s, at, figure));
        figure.Paint(c, s.Fold, s.Light.X < s.Width / 2, at.Turn);
        return recorder.EndRecording();
    }

    private static SKImageFilter Edge(float width, SKColor colour)
    {
        using var wide = SKImageFilter.CreateDilate(width, width);
        return SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn), wide);
    }

    private static void Layer(SKCanvas c, SKPicture picture, SKImageFilter filter, SKBlendMode mode)
    {
        using (filter)
        using (var paint = new SKPaint { ImageFilter = filter, BlendMode = mode })
        {
            c.SaveLayer(paint);
            c.DrawPicture(picture);
            c.Restore();
        }
    }
}
