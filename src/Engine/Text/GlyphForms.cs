namespace Sixfold.Engine;

/// <summary>Makes outlines and shadows from a glyph's coverage.</summary>
internal static class GlyphForms
{
    /// <summary>Everything nearer to the glyph than <paramref name="by"/> pixels, with smooth edges.</summary>
    public static byte[] Widen(byte[] pixels, float by, ref int left, ref int top, ref int width, ref int height)
    {
        var edge = (int)MathF.Ceiling(by) + 1;
        var (wide, high) = (width + 2 * edge, height + 2 * edge);
        var away = Distances(pixels, width, height, edge, wide, high);
        var grown = new byte[wide * high];
        for (var i = 0; i < grown.Length; i++) grown[i] = (byte)(Math.Clamp(by + 0.5f - away[i], 0, 1) * 255 + 0.5f);
        (left, top, width, height) = (left - edge, top - edge, wide, high);
        return grown;
    }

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

    /// <summary>From each pixel to the glyph's edge: each pixel passes on the nearest covered one that it knows of, down the picture and up again.</summary>
    private static float[] Distances(byte[] pixels, int width, int height, int edge, int wide, int high)
    {
        var away = new float[wide * high];
        var nearest = new int[wide * high];
        Array.Fill(away, 1e9f);
        Array.Fill(nearest, -1);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var cover = pixels[y * width + x];
                if (cover == 0) continue;
                var i = (y + edge) * wide + x + edge;
                (away[i], nearest[i]) = (0.5f - cover / 255f, i);
            }
        }

        void Ask(int x, int y, int dx, int dy)
        {
            if ((uint)(x + dx) >= (uint)wide || (uint)(y + dy) >= (uint)high) return;
            var seed = nearest[(y + dy) * wide + x + dx];
            if (seed < 0) return;
            float across = x - seed % wide, down = y - seed / wide;
            // The part of the seed's own pixel that the glyph leaves free lies between.
            var far = MathF.Sqrt(across * across + down * down) + 0.5f - Cover(seed);
            var i = y * wide + x;
            if (far < away[i]) (away[i], nearest[i]) = (far, seed);
        }

        float Cover(int seed) => pixels[(seed / wide - edge) * width + seed % wide - edge] / 255f;

        foreach (var down in (ReadOnlySpan<int>)[1, -1])
        {
            for (var line = 0; line < high; line++)
            {
                var y = down > 0 ? line : high - 1 - line;
                for (var x = 0; x < wide; x++)
                {
                    for (var dx = -1; dx <= 1; dx++) Ask(x, y, dx, -down);
                    Ask(x, y, -1, 0);
                }

                for (var x = wide - 1; x >= 0; x--) Ask(x, y, 1, 0);
            }
        }

        return away;
    }
}
