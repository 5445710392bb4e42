using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Digits and words inside pictures: paper letters with a dark outline.</summary>
public sealed class Letters(string content) : IDisposable
{
    private readonly SKTypeface _type = SKTypeface.FromFile(Reads.PathOf(content, "fonts/bold.ttf"));

    /// <summary>Writes a text centred at x, with its baseline at y.</summary>
    public void Draw(SKCanvas c, string text, float x, float y, float size, SKColor top, SKColor bottom, float outline)
    {
        using var font = new SKFont(_type, size);
        using var dark = new Pen(outline * 2, Tint.Dark) { Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
        using var fill = new Brush { Shader = Tint.Down(y - size * .74f, y, top, bottom) };
        c.DrawText(text, x, y + outline * .35f, SKTextAlign.Center, font, dark);
        c.DrawText(text, x, y, SKTextAlign.Center, font, dark);
        c.DrawText(text, x, y, SKTextAlign.Center, font, fill);
    }

    /// <summary>Writes a text as large as given, or as small as it takes to stay within the width.</summary>
    public void Fit(SKCanvas c, string text, float x, float y, float size, float width)
    {
        var wide = Measure(text, size);
        if (wide > width) size *= width / wide;
        Draw(c, text, x, y, size, SKColors.White, new(255, 232, 180), size * .1f);
    }

    /// <summary>A word as a picture, just large enough.</summary>
    public Drawing Plate(string name, string text, float size, SKColor top, SKColor bottom)
    {
        var outline = size * .09f;
        var width = (int)MathF.Ceiling(Measure(text, size) + outline * 2 + 8);
        return Easel.Draw(name, width, (int)MathF.Ceiling(size * 1.28f), c => Draw(c, text, width / 2f, size * .96f, size, top, bottom, outline));
    }

    private float Measure(string text, float size)
    {
        using var font = new SKFont(_type, size);
        return font.MeasureText(text);
    }

    public void Dispose() => _type.Dispose();
}
