using System.Runtime.InteropServices;

namespace Sixfold.Engine;

/// <summary>Writes a picture's pixels as often as they are wanted, whole or at half their size.</summary>
public delegate void Unpacker(Span<uint> to, bool half);

/// <summary>Pixels that come row by row: at half their size the whole picture is never in memory.</summary>
internal static class PixelRows
{
    /// <summary>Writes the next row, from the top.</summary>
    public delegate void Reader(Span<uint> row);

    /// <summary>All rows; or the mean of every four texels, without a last odd row or column.</summary>
    public static void Fill(Span<uint> to, int width, bool half, Reader next)
    {
        var (across, pair) = half ? (width / 2, new uint[2 * width]) : (width, []);
        for (; to.Length > 0; to = to[across..])
        {
            if (!half)
            {
                next(to[..across]);
                continue;
            }

            next(pair.AsSpan(0, width));
            next(pair.AsSpan(width));
            Halve(pair.AsSpan(0, width), pair.AsSpan(width), to[..across]);
        }
    }

    /// <summary>The same for a picture that is already in memory.</summary>
    public static void Halve(ReadOnlySpan<uint> from, int width, Span<uint> to)
    {
        for (var across = width / 2; to.Length > 0; to = to[across..])
        {
            Halve(from[..width], from[width..], to[..across]);
            from = from[(2 * width)..];
        }
    }

    private static void Halve(ReadOnlySpan<uint> above, ReadOnlySpan<uint> below, Span<uint> row)
    {
        var upper = MemoryMarshal.Cast<uint, ulong>(above)[..row.Length];
        var lower = MemoryMarshal.Cast<uint, ulong>(below)[..row.Length];
        for (var x = 0; x < row.Length; x++) row[x] = Mean(upper[x], lower[x]);
    }

    /// <summary>The mean of two pairs of texels: every other channel at a time, with room in between for the sums.</summary>
    private static uint Mean(ulong above, ulong below)
    {
        const ulong Low = 0xff00ff00ff00ff;
        var (even, odd) = ((above & Low) + (below & Low), (above >> 8 & Low) + (below >> 8 & Low));
        return Quarter(even) | Quarter(odd) << 8;
    }

    private static uint Quarter(ulong sums) => (uint)sums + (uint)(sums >> 32) + 0x20002 >> 2 & 0xff00ff;
}
