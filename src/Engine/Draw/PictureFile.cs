using StbImageWriteSharp;

namespace Sixfold.Engine;

/// <summary>Pictures as PNG files.</summary>
public static class PictureFile
{
    /// <summary>Saves what the device shows, or a target.</summary>
    public static void Save(IGraphics graphics, string path, Target? target = null) => Files.Write(path, Png(graphics, target));

    public static byte[] Png(IGraphics graphics, Target? target = null)
    {
        var (width, height) = target != null
            ? (target.Width, target.Height)
            : ((int)MathF.Round(Screen.Width * graphics.Scale), (int)MathF.Round(Screen.Height * graphics.Scale));
        return Png(graphics.Read(target), width, height);
    }

    /// <summary>RGBA, rows from the top, as it was written.</summary>
    public static byte[] Read(string path) =>
        StbImageSharp.ImageResult.FromMemory(File.ReadAllBytes(path), StbImageSharp.ColorComponents.RedGreenBlueAlpha).Data;

    /// <summary>RGBA, rows from the top.</summary>
    public static void Write(string path, byte[] pixels, int width, int height) => Files.Write(path, Png(pixels, width, height));

    private static byte[] Png(byte[] pixels, int width, int height)
    {
        using var png = new MemoryStream();
        new ImageWriter().WritePng(pixels, width, height, ColorComponents.RedGreenBlueAlpha, png);
        return png.ToArray();
    }
}
