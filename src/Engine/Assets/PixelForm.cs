using System.IO.Compression;
using System.Runtime.InteropServices;
using StbImageSharp;

namespace Sixfold.Engine;

/// <summary>
/// Premultiplied RGBA, each pixel minus its left neighbour, deflated: as small as PNG and several times faster to read.
/// Painted pictures with a grain are four times smaller in the soft form: their colours as a JPEG, their outline as it is. It has a negative width.
/// </summary>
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

        w.Write(width);
        w.Write(height);
        WriteDeflated(w, steps);
    }

    /// <param name="w">The bundle's entry.</param>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="jpeg">The colours, not multiplied; what they are where nothing is seen doesn't matter.</param>
    /// <param name="alpha">A byte a pixel.</param>
    public static void WriteSoft(BinaryWriter w, int width, int height, ReadOnlySpan<byte> jpeg, ReadOnlySpan<byte> alpha)
    {
        w.Write(-width);
        w.Write(height);
        w.Write(jpeg.Length);
        w.Write(jpeg);
        WriteDeflated(w, alpha);
    }

    private static void WriteDeflated(BinaryWriter w, ReadOnlySpan<byte> bytes)
    {
        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal, true)) deflate.Write(bytes);
        w.Write((int)packed.Length);
        w.Write(packed.GetBuffer().AsSpan(0, (int)packed.Length));
    }

    /// <summary>The size, and what unpacks the pixels as often as somebody wants them.</summary>
    public static (int Width, int Height, Func<byte[]> Unpack) Read(BinaryReader r)
    {
        var (width, height) = (r.ReadInt32(), r.ReadInt32());
        var first = Part(r);
        if (width > 0)
        {
            Check(width, height, first.Count);
            return (width, height, () => Unpack(first, width, height));
        }

        var alpha = Part(r);
        Check(-width, height, first.Count + alpha.Count);
        return (-width, height, () => UnpackSoft(first, alpha, -width, height));
    }

    private static ArraySegment<byte> Part(BinaryReader r)
    {
        var length = r.ReadCount(1);
        var part = Rest(r.BaseStream)[..length];
        r.BaseStream.Position += length;
        return part;
    }

    /// <summary>What a bundle's entry still holds, without a copy: as long as a picture lives its bundle's bytes do.</summary>
    internal static ArraySegment<byte> Rest(Stream s) => ((MemoryStream)s).TryGetBuffer(out var all) ? all[(int)s.Position..] : throw new InvalidOperationException("no bundle's stream");

    private static byte[] Unpack(ArraySegment<byte> packed, int width, int height)
    {
        var pixels = Inflate(packed, width * height * 4);
        var all = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (var y = 0; y < height; y++)
        {
            var left = 0u;
            // Four bytes added at once, without carry between them.
            foreach (ref var p in all.Slice(y * width, width)) p = left = ((left & Low) + (p & Low)) ^ ((left ^ p) & High);
        }

        return pixels;
    }

    private static byte[] UnpackSoft(ArraySegment<byte> jpeg, ArraySegment<byte> packed, int width, int height)
    {
        var colours = ImageResult.FromStream(new MemoryStream(jpeg.Array!, jpeg.Offset, jpeg.Count), ColorComponents.RedGreenBlueAlpha);
        if (colours.Width != width || colours.Height != height) throw new InvalidDataException("has colours and an outline of different size");
        var pixels = MemoryMarshal.Cast<byte, uint>(colours.Data.AsSpan());
        var alpha = Inflate(packed, width * height);
        for (var i = 0; i < alpha.Length; i++)
        {
            uint a = alpha[i];
            if (a == 255) continue;
            // Red and blue at once, then green; a 128th more makes full ones full.
            var (p, part) = (pixels[i], a + (a >> 7));
            pixels[i] = (p & 0xff00ff) * part >> 8 & 0xff00ff | (p & 0x00ff00) * part >> 8 & 0x00ff00 | a << 24;
        }

        return colours.Data;
    }

    private static byte[] Inflate(ArraySegment<byte> packed, int length)
    {
        var bytes = new byte[length];
        using var deflate = new DeflateStream(new MemoryStream(packed.Array!, packed.Offset, packed.Count), CompressionMode.Decompress);
        deflate.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Nothing packs tighter than deflate's 1 : 1032, so a short file can't ask for gigabytes.</summary>
    internal static void Check(int width, int height, long length)
    {
        if (width is < 1 or > Widest || height is < 1 or > Widest || width * (long)height * 4 > length * 1032L) throw new InvalidDataException("has a picture of impossible size");
    }
}
