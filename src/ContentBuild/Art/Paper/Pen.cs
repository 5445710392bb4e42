using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Draws lines with smooth edges.</summary>
public sealed class Pen : SKPaint
{
    public Pen(float width) => (IsAntialias, Style, StrokeWidth) = (true, SKPaintStyle.Stroke, width);
    public Pen(float width, SKColor colour) : this(width) => Color = colour;
}
