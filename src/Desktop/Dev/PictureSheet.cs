using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Pictures of one size side by side in a file.</summary>
internal static class PictureSheet
{
    public const int Columns = 8, MostPictures = 48;

    public static void Save(string file, List<byte[]> pictures, int width, int height, int most = Columns)
    {
        if (pictures.Count == 0) return;
        var columns = Math.Min(most, pictures.Count);
        var rows = (pictures.Count + columns - 1) / columns;
        var sheet = new byte[columns * rows * width * height * 4];
        for (var i = 0; i < pictures.Count; i++)
            for (var y = 0; y < height; y++)
                pictures[i].AsSpan(y * width * 4, width * 4).CopyTo(sheet.AsSpan((((i / columns * height) + y) * columns + i % columns) * width * 4));
        PictureFile.Write(file, sheet, columns * width, rows * height);
    }

    /// <summary>Every second pixel of every second row.</summary>
    public static byte[] Halve(byte[] picture, int width, int height)
    {
        var half = new byte[width / 2 * (height / 2) * 4];
        for (var (to, y) = (0, 0); y < height / 2; y++)
            for (var x = 0; x < width / 2; x++, to += 4)
                picture.AsSpan((y * 2 * width + x * 2) * 4, 4).CopyTo(half.AsSpan(to));
        return half;
    }
}
