using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// The box in which a scene is set up. Everything is measured for a card 504 wide; larger pictures scale the canvas.
/// </summary>
public sealed class Stage(SKCanvas canvas, float width, float height, Fold fold, Dice dice)
{
    public SKCanvas Canvas { get; } = canvas;
    public float Width { get; } = width;
    public float Height { get; } = height;
    public Fold Fold { get; } = fold;
    public Dice Dice { get; } = dice;
    /// <summary>Where the light comes from.</summary>
    public SKPoint Light { get; set; } = new(width / 2, height * .35f);
    public float LightSize { get; set; } = 100;

    public void Polygon(SKColor colour, params ReadOnlySpan<float> corners) => Paper.Polygon(Canvas, colour, corners);

    public void Disc(SKColor colour, float x, float y, float radius, float blur = 0, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var soft = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        using var paint = new Brush(colour) { MaskFilter = soft, BlendMode = mode };
        Canvas.DrawCircle(x, y, radius, paint);
    }

    public void Line(SKColor colour, float width, params ReadOnlySpan<SKPoint> points)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(points[0]);
        for (var i = 1; i < points.Length; i++) builder.LineTo(points[i]);
        using var path = builder.Detach();
        Line(colour, width, path);
    }

    public void Line(SKColor colour, float width, SKPath path)
    {
        using var paint = new Pen(width, colour) { StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        Canvas.DrawPath(path, paint);
    }
}
