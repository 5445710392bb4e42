namespace Sixfold.Engine;

/// <summary>Writes a picture's pixels as often as somebody wants them, whole or at half their size.</summary>
public delegate void Unpacker(Span<uint> to, bool half);

/// <summary>Pixels that come row by row: at half their size the whole picture is never in memory.</summary>
internal static class PixelRows
{
    /// <summary>Writes the next row, from the top.</summary>
    public delegate void Reader(Span<uint> row);

    /// <summary>All rows; or the mean of each four texels, without a last odd row or column.</summary>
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

    /// <summary>The same for a picture that is there.</summary>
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
        for (var x = 0; x < row.Length; x++) row[x] = Mean(above[2 * x], above[2 * x + 1], below[2 * x], below[2 * x + 1]);
    }

    /// <summary>Two channels at a time, with room between them.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint Low = 0xff00ff, Half = 0x20002;
        var even = (a & Low) + (b & Low) + (c & Low) + (d & Low) + Half;
        var odd = (a >> 8 & Low) + (b >> 8 & Low) + (c >> 8 & Low) + (d >> 8 & Low) + Half;
        return even >> 2 & Low | (odd >> 2 & Low) << 8;
    }
}
