using System.Runtime.InteropServices;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>A transparent sheet to draw on. It ends as a sprite, a PNG or a JPEG.</summary>
public sealed class Easel : IDisposable
{
    private readonly SKBitmap _bitmap;

    public Easel(int width, int height)
    {
        _bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        _bitmap.Erase(SKColor.Empty);
        Canvas = new SKCanvas(_bitmap);
    }

    public SKCanvas Canvas { get; }
    public int Width => _bitmap.Width;
    public int Height => _bitmap.Height;

    public static Drawing Draw(string name, int width, int height, Action<SKCanvas> paint)
    {
        using var easel = new Easel(width, height);
        paint(easel.Canvas);
        return easel.Finish(name);
    }

    /// <summary>A drawing with <paramref name="fineness"/> texels for each unit that its painter measures in.</summary>
    public static Drawing Draw(string name, float width, float height, float fineness, Action<SKCanvas> paint) =>
        Draw(name, (int)(width * fineness), (int)(height * fineness), c =>
        {
            c.Scale(fineness);
            paint(c);
        });

    public Drawing Finish(string name)
    {
        Canvas.Flush();
        var pixels = new byte[_bitmap.ByteCount];
        Marshal.Copy(_bitmap.GetPixels(), pixels, 0, pixels.Length);
        return new(name, Width, Height, pixels);
    }

    public byte[] Jpeg(int quality = 82) => Encode(SKEncodedImageFormat.Jpeg, quality);
    public byte[] Png() => Encode(SKEncodedImageFormat.Png, 100);

    /// <summary>A picture of what has been drawn so far, for use on another easel.</summary>
    public SKImage Picture()
    {
        Canvas.Flush();
        return SKImage.FromBitmap(_bitmap);
    }

    private byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        Canvas.Flush();
        using var data = _bitmap.Encode(format, quality);
        return data.ToArray();
    }

    public void Dispose()
    {
        Canvas.Dispose();
        _bitmap.Dispose();
    }
}
