using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Many pictures side by side, for people to look at.</summary>
public static class ContactSheet
{
    public static void Write(string file, IReadOnlyList<Drawing> pictures, int columns, int cellWidth, int cellHeight, SKColor ground)
    {
        const int Gap = 8;
        var rows = (pictures.Count + columns - 1) / columns;
        using var easel = new Easel(columns * (cellWidth + Gap) + Gap, rows * (cellHeight + Gap) + Gap);
        easel.Canvas.Clear(ground);
        for (var i = 0; i < pictures.Count; i++)
        {
            var cell = SKRect.Create(Gap + i % columns * (cellWidth + Gap), Gap + i / columns * (cellHeight + Gap), cellWidth, cellHeight);
            Place(easel.Canvas, pictures[i], cell);
        }

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, easel.Png());
    }

    /// <summary>Puts a picture into its cell's middle, as large as fits.</summary>
    private static void Place(SKCanvas c, Drawing picture, SKRect cell)
    {
        using var image = Image(picture);
        var scale = Math.Min(1, Math.Min(cell.Width / picture.Width, cell.Height / picture.Height));
        var (w, h) = (picture.Width * scale, picture.Height * scale);
        c.DrawImage(image, SKRect.Create(cell.MidX - w / 2, cell.MidY - h / 2, w, h), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>A panel as a widget of this size shows it; sizes in texels, shadow included.</summary>
    public static Drawing Stretch(Drawing panel, int width, int height)
    {
        using var image = Image(panel);
        var b = panel.Border * panel.Density;
        var middle = new SKRectI((int)b.X, (int)b.W, panel.Width - (int)b.Z, panel.Height - (int)b.Y);
        return Easel.Draw(panel.Name, width, height, c => c.DrawImageNinePatch(image, middle, new SKRect(0, 0, width, height), SKFilterMode.Linear));
    }

    public static SKImage Image(Drawing d) =>
        SKImage.FromPixelCopy(new SKImageInfo(d.Width, d.Height, SKColorType.Rgba8888, SKAlphaType.Premul), d.Pixels);
}
