using System.Runtime.InteropServices;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Lays sprites side by side on the smallest sheet that holds them.</summary>
public sealed record AtlasSheet(int Width, int Height, byte[] Pixels, SpritePlace[] Places)
{
    private const int Widest = 4096;
    /// <summary>
    /// Each sprite's edge is repeated around it, and all positions are multiples of four,
    /// so neither smoothing nor the smaller versions of the sheet blend in a neighbour.
    /// </summary>
    private const int Edge = 4;

    public static AtlasSheet Of(string name, IReadOnlyList<Drawing> sprites)
    {
        var twice = sprites.GroupBy(s => s.Name).FirstOrDefault(g => g.Count() > 1);
        if (twice != null) throw new ArgumentException($"Atlas '{name}' has two sprites '{twice.Key}'");
        var order = sprites.OrderByDescending(s => s.Height).ThenByDescending(s => s.Width).ThenBy(s => s.Name, StringComparer.Ordinal).ToArray();
        var best = Enumerable.Range(6, 7).Select(i => Place(order, 1 << i)).Where(p => p.Height is > 0 and <= Widest)
            .OrderBy(p => (long)p.Width * p.Height).ThenBy(p => Math.Abs(p.Width - p.Height)).FirstOrDefault();
        if (best.Corners == null) throw new ArgumentException($"Atlas '{name}' needs more than {Widest}×{Widest} texels: make two of it");
        var pixels = new byte[best.Width * best.Height * 4];
        for (var i = 0; i < order.Length; i++) Draw(order[i], MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()), best.Width, best.Corners[i]);
        var places = order.Select((s, i) => s.At(best.Corners[i].X, best.Corners[i].Y));
        return new(best.Width, best.Height, pixels, [.. places]);
    }

    /// <summary>Puts each sprite at the lowest place on the skyline of those before it. Height 0: one is too wide.</summary>
    private static (int Width, int Height, (int X, int Y)[] Corners) Place(Drawing[] sprites, int width)
    {
        var skyline = new int[width];
        var corners = new (int X, int Y)[sprites.Length];
        for (var i = 0; i < sprites.Length; i++)
        {
            var (w, h) = (OnFours(sprites[i].Width + 2 * Edge), OnFours(sprites[i].Height + 2 * Edge));
            if (w > width) return default;
            var (x, y) = Lowest(skyline, w);
            skyline.AsSpan(x, w).Fill(y + h);
            corners[i] = (x + Edge, y + Edge);
        }

        return (width, Math.Max(4, skyline.Max()), corners);
    }

    private static int OnFours(int length) => (length + 3) / 4 * 4;

    private static (int X, int Y) Lowest(int[] skyline, int w)
    {
        var best = (X: 0, Y: int.MaxValue);
        for (var x = 0; x + w <= skyline.Length;)
        {
            var y = 0;
            var top = x;
            for (var i = x; i < x + w; i++)
                if (skyline[i] >= y) (y, top) = (skyline[i], i);
            if (y < best.Y) best = (x, y);
            // Starting anywhere up to the highest column, the sprite would rest on that one all the same.
            x = top + 1;
        }

        return best;
    }

    private static void Draw(Drawing s, Span<uint> sheet, int width, (int X, int Y) at)
    {
        var from = MemoryMarshal.Cast<byte, uint>(s.Pixels);
        for (var y = -Edge; y < s.Height + Edge; y++)
            for (var x = -Edge; x < s.Width + Edge; x++)
                sheet[(at.Y + y) * width + at.X + x] = from[Math.Clamp(y, 0, s.Height - 1) * s.Width + Math.Clamp(x, 0, s.Width - 1)];
    }
}
