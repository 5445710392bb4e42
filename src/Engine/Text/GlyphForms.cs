namespace Sixfold.Engine;

/// <summary>Makes outlines and shadows from a glyph's coverage.</summary>
internal static class GlyphForms
{
    /// <summary>Everything within <paramref name="by"/> pixels of the glyph, with smooth edges: a disc stamped onto each pixel of its rim.</summary>
    public static byte[] Widen(byte[] pixels, float by, ref int left, ref int top, ref int width, ref int height)
    {
        var stamp = Stamp.Of(by);
        var edge = stamp.Reach;
        var (wide, high) = (width + 2 * edge, height + 2 * edge);
        // Stamps are written sixteen pixels at a time and may run past the end.
        var grown = new byte[wide * high + stamp.Stride];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var cover = pixels[y * width + x];
                if (cover == 0) continue;
                if (Inside(pixels, width, height, x, y)) grown[(y + edge) * wide + x + edge] = 255;
                else stamp.Press(grown, y * wide + x, wide, cover);
            }
        }

        (left, top, width, height) = (left - edge, top - edge, wide, high);
        return grown[..(wide * high)];
    }

    private static bool Inside(byte[] p, int width, int height, int x, int y) =>
        x > 0 && y > 0 && x < width - 1 && y < height - 1
        && (p[y * width + x] & p[y * width + x - 1] & p[y * width + x + 1] & p[(y - 1) * width + x] & p[(y + 1) * width + x]) == 255;

    /// <summary>Three box blurs, which together look like a soft light. <paramref name="by"/>: how far it reaches.</summary>
    public static byte[] Blur(byte[] pixels, float by, ref int left, ref int top, ref int width, ref int height)
    {
        var reach = Math.Max((int)MathF.Round(by / 3), 1);
        var edge = reach * 3;
        var (wide, high) = (width + 2 * edge, height + 2 * edge);
        float[] from = new float[wide * high], to = new float[wide * high];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++) from[(y + edge) * wide + x + edge] = pixels[y * width + x];
        }

        for (var pass = 0; pass < 3; pass++)
        {
            for (var y = 0; y < high; y++) Box(from, to, y * wide, 1, wide, reach);
            for (var x = 0; x < wide; x++) Box(to, from, x, wide, high, reach);
        }

        (left, top, width, height) = (left - edge, top - edge, wide, high);
        return Array.ConvertAll(from, static v => (byte)MathF.Min(v + 0.5f, 255));
    }

    private static void Box(float[] from, float[] to, int start, int step, int count, int reach)
    {
        var sum = 0f;
        for (var i = 0; i < Math.Min(reach, count); i++) sum += from[start + i * step];
        for (var i = 0; i < count; i++)
        {
            if (i + reach < count) sum += from[start + (i + reach) * step];
            if (i - reach > 0) sum -= from[start + (i - reach - 1) * step];
            to[start + i * step] = sum / (2 * reach + 1);
        }
    }
}
