using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Sixfold.Engine;

/// <summary>
/// Premultiplied RGBA, each pixel minus its left neighbour, deflated: as small as PNG and several times faster to read.
/// Painted pictures with a grain are four times smaller in the soft form, marked by a negative width: their colours as a JPEG, their outline as it is.
/// </summary>
public static partial class PixelForm
{
    private const uint Low = 0x7f7f7f7f, High = 0x80808080;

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
    /// <param name="jpeg">The colours, not premultiplied; where the picture is transparent they don't matter.</param>
    /// <param name="alpha">One byte per pixel.</param>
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
}
