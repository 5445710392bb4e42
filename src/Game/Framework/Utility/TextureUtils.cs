namespace EngineCommon;

/// <summary>Textures made and read by code. Rows run from the bottom up, as screens do.</summary>
public static class TextureUtils
{
    public static Texture CreateTexture(int width, int height, string? name = null) => new(width, height) { Name = name ?? "" };

    public static Texture CreateTexture(int width, int height, Color[] pixelColors, string? name = null)
    {
        var texture = CreateTexture(width, height, name);
        for (var i = 0; i < pixelColors.Length; i++)
            BitConverter.TryWriteBytes(texture.Pixels.AsSpan(At(texture, i % width, i / width)), pixelColors[i].Packed);
        return texture;
    }

    /// <summary>Where the rectangle reaches beyond the right or upper edge, the other colour is used.</summary>
    public static Color[] GetPixels(Texture texture, Rect pixelsRect, Color overboundColor)
    {
        int x0 = (int)MathF.Floor(pixelsRect.X), y0 = (int)MathF.Floor(pixelsRect.Y), w = (int)pixelsRect.Width, h = (int)pixelsRect.Height;
        var colors = new Color[w * h];
        for (var i = 0; i < colors.Length; i++)
        {
            int x = x0 + i % w, y = y0 + i / w;
            var inside = x < texture.Width && y < texture.Height && pixelsRect.Contains(new(x, y));
            colors[i] = inside ? Read(texture, At(texture, Math.Max(0, x), Math.Max(0, y))) : overboundColor;
        }

        return colors;
    }

    public static Texture ToTexture2D(Target target) => new(target.Width, target.Height, Loop.Host.Graphics.Read(target)) { Name = target.Name };

    private static int At(Texture t, int x, int y) => ((t.Height - 1 - y) * t.Width + x) * 4;

    private static Color Read(Texture t, int at)
    {
        var p = t.Pixels.AsSpan(at, 4);
        return p[3] == 0 ? Color.Clear : new((float)p[0] / p[3], (float)p[1] / p[3], (float)p[2] / p[3], p[3] / 255f);
    }
}
