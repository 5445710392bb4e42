using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Digits and words inside pictures: paper letters with a dark outline.</summary>
public sealed class Letters(string content) : IDisposable
{
    private readonly SKTypeface _type = SKTypeface.FromFile(Path.Combine(content, "fonts", "bold.ttf"));

    /// <summary>Centred at x, standing on y.</summary>
    public void Draw(SKCanvas c, string text, float x, float y, float size, SKColor top, SKColor bottom, float outline)
    {
        using var font = new SKFont(_type, size);
        using var dark = new SKPaint { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = outline * 2, StrokeJoin = SKStrokeJoin.Round, Color = Tint.Dark };
        using var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(y - size * .74f, y, top, bottom) };
        c.DrawText(text, x, y + outline * .35f, SKTextAlign.Center, font, dark);
        c.DrawText(text, x, y, SKTextAlign.Center, font, dark);
        c.DrawText(text, x, y, SKTextAlign.Center, font, fill);
    }

    public void Dispose() => _type.Dispose();
}
