using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild;

/// <summary>Splits a cut-out picture into its colours, which become a JPEG, and its outline.</summary>
public static class SoftPicture
{
    private const int Quality = 74;
    /// <summary>Fainter texels have no colour of their own.</summary>
    private const int Faint = 6;

    public static byte[] Write(int width, int height, byte[] pixels, IReadOnlyCollection<SpritePlace> places)
    {
        var alpha = new byte[width * height];
        for (var i = 0; i < alpha.Length; i++) alpha[i] = pixels[i * 4 + 3];
        return PictureForms.WriteSoft(width, height, Colours(width, height, pixels), alpha, places);
    }

    /// <summary>Colours continue beyond the outline, more and more blurred: a hard edge would cost bytes and show through.</summary>
    private static byte[] Colours(int width, int height, byte[] pixels)
    {
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Solid(pixels, bitmap.GetPixelSpan());
        using var picture = SKImage.FromBitmap(bitmap);
        using var canvas = new SKCanvas(bitmap);
        using var below = new SKPaint { BlendMode = SKBlendMode.DstOver };
        for (var coarse = 2; coarse < Math.Max(width, height); coarse *= 2)
        {
            var info = new SKImageInfo(Math.Max(1, width / coarse), Math.Max(1, height / coarse), SKColorType.Rgba8888, SKAlphaType.Premul);
            using var small = new SKBitmap(info);
            using (var c = new SKCanvas(small))
            {
                c.Clear(SKColors.Transparent);
                c.DrawImage(picture, new SKRect(0, 0, info.Width, info.Height), smooth);
            }

            using var spread = SKImage.FromBitmap(small);
            // Drawn once, faint places would stay faint.
            for (var i = 0; i < 3; i++) canvas.DrawImage(spread, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear), below);
        }

        canvas.DrawColor(new(60, 30, 80), SKBlendMode.DstOver);
        canvas.Flush();
        using var data = bitmap.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return data.ToArray();
    }

    /// <summary>Shadows and glass in their full colour, as if nothing shone through.</summary>
    private static void Solid(ReadOnlySpan<byte> pixels, Span<byte> solid)
    {
        solid.Clear();
        for (var i = 0; i < pixels.Length; i += 4)
        {
            int a = pixels[i + 3];
            if (a < Faint) continue;
            for (var c = i; c < i + 3; c++) solid[c] = (byte)Math.Min(255, (pixels[c] * 255 + a / 2) / a);
            solid[i + 3] = 255;
        }
    }
}
