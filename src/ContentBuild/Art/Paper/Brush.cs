using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Fills shapes with smooth edges. For straight boxes a plain SKPaint will do.</summary>
public sealed class Brush : SKPaint
{
    public Brush() => IsAntialias = true;
    public Brush(SKColor colour) : this() => Color = colour;
}
