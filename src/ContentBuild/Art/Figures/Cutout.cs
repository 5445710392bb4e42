using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>A figure painted once, on a sheet just large enough; from it come its light, its shadow and its edge.</summary>
internal sealed class Cutout : IDisposable
{
    /// <summary>What is blurred anyway is drawn this much smaller.</summary>
    private const int Coarse = 4;

    /// <summary>How far a joint may carry a facet beyond the figure's box.</summary>
    private const float Swing = .4f;

    private readonly Stage _stage;
    private readonly SKImage _picture;
    private readonly SKRect _place;

    private Cutout(Stage stage, SKImage picture, SKRect place) => (_stage, _picture, _place) = (stage, picture, place);

    public static Cutout Of(Stage s, Figure figure, SKMatrix matrix, Stand stand)
    {
        var place = SKRect.Intersect(
            matrix.MapRect(stand.Bend == null ? figure.Box : SKRect.Inflate(figure.Box, Swing, Swing)), new(-60, -60, s.Width + 60, s.Height + 60));
        var scale = s.Canvas.TotalMatrix.MapRadius(1);
        place = SKRect.Create(MathF.Floor(place.Left), MathF.Floor(place.Top), MathF.Ceiling(place.Width + 1), MathF.Ceiling(place.Height + 1));
        using var easel = new Easel((int)MathF.Ceiling(place.Width * scale), (int)MathF.Ceiling(place.Height * scale));
        easel.Canvas.Scale(easel.Width / place.Width, easel.Height / place.Height);
        easel.Canvas.Translate(-place.Left, -place.Top);
        easel.Canvas.Concat(matrix);
        figure.Paint(easel.Canvas, s.Fold, s.Light.X < s.Width / 2, stand.Turn, stand.Bend);
        return new(s, easel.Picture(), place);
    }

    /// <summary>The figure as it is, or all in one colour.</summary>
    public void Flat(float x, float y, SKColor? colour)
    {
        using var filter = colour is { } c ? SKColorFilter.CreateBlendMode(c, SKBlendMode.SrcIn) : null;
        using var paint = new SKPaint { ColorFilter = filter };
        _stage.Canvas.DrawImage(
            _picture, SKRect.Create(_place.Left + x, _place.Top + y, _place.Width, _place.Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    public void Edge(float width, SKColor colour)
    {
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            Flat(cos * width, sin * width, colour);
        }
    }

    public void Soft(float x, float y, float blur, SKColor colour, SKBlendMode mode)
    {
        var reach = blur * 3;
        var (width, height) = ((_place.Width + 2 * reach) / Coarse, (_place.Height + 2 * reach) / Coarse);
        using var small = new Easel((int)MathF.Ceiling(width), (int)MathF.Ceiling(height));
        using (var filter = SKImageFilter.CreateBlur(blur / Coarse, blur / Coarse))
        using (var paint = new SKPaint { ImageFilter = filter, ColorFilter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn) })
            small.Canvas.DrawImage(
                _picture, SKRect.Create(reach / Coarse, reach / Coarse, _place.Width / Coarse, _place.Height / Coarse),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest), paint);
        using var picture = small.Picture();
        using var place = new SKPaint { BlendMode = mode };
        _stage.Canvas.DrawImage(
            picture,
            SKRect.Create(_place.Left - reach + x, _place.Top - reach + y, small.Width * Coarse, small.Height * Coarse),
            new SKSamplingOptions(SKFilterMode.Linear), place);
    }

    public void Dispose() => _picture.Dispose();
}
