using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Sixfold.Engine;

/// <summary>Premultiplied RGBA, each pixel minus its left neighbour, deflated: as small as PNG and several times faster to read.</summary>
public static class PixelForm
{
    private const uint Low = 0x7f7f7f7f, High = 0x80808080;
    private const int Widest = 16384;

    public static void Write(BinaryWriter w, int width, int height, ReadOnlySpan<byte> pixels)
    {
        var steps = new byte[pixels.Length];
        var from = MemoryMarshal.Cast<byte, uint>(pixels);
        var to = MemoryMarshal.Cast<byte, uint>(steps.AsSpan());
        for (var y = 0; y < height; y++)
        {
            var left = 0u;
            for (var i = y * width; i < (y + 1) * width; i++)
            {
                to[i] = ((from[i] | High) - (left & Low)) ^ ((from[i] ^ ~left) & High);
                left = from[i];
            }
        }

        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal, true)) deflate.Write(steps);
        w.Write(width);
        w.Write(height);
        w.Write((int)packed.Length);
        w.Write(packed.GetBuffer().AsSpan(0, (int)packed.Length));
    }

    /// <summary>The size, and what unpacks the pixels as often as somebody wants them.</summary>
    public static (int Width, int Height, Func<byte[]> Unpack) Read(BinaryReader r)
    {
        var (width, height, length) = (r.ReadInt32(), r.ReadInt32(), r.ReadCount(1));
        Check(width, height, length);
        var packed = Rest(r.BaseStream)[..length];
        r.BaseStream.Position += length;
        return (width, height, () => Unpack(packed, width, height));
    }

    /// <summary>What a bundle's entry still holds, without a copy: as long as a picture lives its bundle's bytes do.</summary>
    internal static ArraySegment<byte> Rest(Stream s) => ((MemoryStream)s).TryGetBuffer(out var all) ? all[(int)s.Position..] : throw new InvalidOperationException("no bundle's stream");

    private static byte[] Unpack(ArraySegment<byte> packed, int width, int height)
    {
        var pixels = new byte[width * height * 4];
        using (var deflate = new DeflateStream(new MemoryStream(packed.Array!, packed.Offset, packed.Count), CompressionMode.Decompress)) deflate.ReadExactly(pixels);
        var all = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (var y = 0; y < height; y++)
        {
            var left = 0u;
            // Four bytes added at once, without carry between them.
            foreach (ref var p in all.Slice(y * width, width)) p = left = ((left & Low) + (p & Low)) ^ ((left ^ p) & High);
        }

        return pixels;
    }

    /// <summary>Nothing packs tighter than deflate's 1 : 1032, so a short file can't ask for gigabytes.</summary>
    internal static void Check(int width, int height, long length)
    {
        if (width is < 1 or > Widest || height is < 1 or > Widest || width * (long)height * 4 > length * 1032L) throw new InvalidDataException("has a picture of impossible size");
    }
}
