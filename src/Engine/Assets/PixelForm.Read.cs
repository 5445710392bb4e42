using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Sixfold.Engine;

public static partial class PixelForm
{
    private const int Widest = 16384;

    /// <summary>The size, and a function that unpacks the pixels as often as they are wanted.</summary>
    internal static (int Width, int Height, Unpacker Unpack) Read(BinaryReader r)
    {
        var (width, height) = (r.ReadInt32(), r.ReadInt32());
        var first = Part(r);
        if (width > 0)
        {
            Check(width, height, first.Count);
            return (width, height, (to, half) => Unpack(first, width, to, half));
        }

        var alpha = Part(r);
        Check(-width, height, first.Count + alpha.Count);
        return (-width, height, (to, half) => UnpackSoft(first, alpha, -width, height, to, half));
    }

    private static ArraySegment<byte> Part(BinaryReader r)
    {
        var length = r.ReadCount(1);
        var part = Rest(r.BaseStream)[..length];
        r.BaseStream.Position += length;
        return part;
    }

    /// <summary>The rest of a bundle's entry, without a copy: a picture keeps its bundle's bytes alive.</summary>
    internal static ArraySegment<byte> Rest(Stream s) =>
        ((MemoryStream)s).TryGetBuffer(out var all) ? all[(int)s.Position..] : throw new InvalidOperationException("no bundle's stream");

    private static void Unpack(ArraySegment<byte> packed, int width, Span<uint> to, bool half)
    {
        using var steps = Inflate(packed);
        PixelRows.Fill(to, width, half, row =>
        {
            steps.ReadExactly(MemoryMarshal.AsBytes(row));
            var left = 0u;
            // Four bytes added at once, without carry between them.
            foreach (ref var p in row) p = left = ((left & Low) + (p & Low)) ^ ((left ^ p) & High);
        });
    }

    private static void UnpackSoft(ArraySegment<byte> jpeg, ArraySegment<byte> packed, int width, int height, Span<uint> to, bool half)
    {
        using var colours = new PictureRows(jpeg);
        if (colours.Width != width || colours.Height != height) throw new InvalidDataException("has colours and an outline of different size");
        using var outline = Inflate(packed);
        var alpha = new byte[width];
        PixelRows.Fill(to, width, half, row =>
        {
            colours.Next(row);
            outline.ReadExactly(alpha);
            for (var i = 0; i < row.Length; i++)
            {
                uint a = alpha[i];
                if (a == 255) continue;
                // Red and blue at once, then green; a 128th more makes full ones full.
                var (p, part) = (row[i], a + (a >> 7));
                row[i] = (p & 0xff00ff) * part >> 8 & 0xff00ff | (p & 0x00ff00) * part >> 8 & 0x00ff00 | a << 24;
            }
        });
    }

    private static DeflateStream Inflate(ArraySegment<byte> packed) =>
        new(new MemoryStream(packed.Array!, packed.Offset, packed.Count), CompressionMode.Decompress);

    /// <summary>Nothing packs tighter than deflate's 1 : 1032, so a short file can't ask for gigabytes.</summary>
    internal static void Check(int width, int height, long length)
    {
        if (width is < 1 or > Widest || height is < 1 or > Widest || width * (long)height * 4 > length * 1032L)
            throw new InvalidDataException("has a picture of impossible size");
    }
}
