using System.Buffers.Binary;
using SharpCompress.Compressors.LZMA;

namespace Plinth.Utility;

/// <summary>LZMA in a small container: 5 property bytes, the length in 4 bytes, the stream.</summary>
public static partial class FileHelper
{
    private const int Properties = 5, Head = Properties + 4;

    public static byte[] EncodeLZMA(byte[] source, int dictSize)
    {
        using var packed = new MemoryStream();
        byte[] properties;
        using (var encoder = LzmaStream.Create(new LzmaEncoderProperties(false, dictSize), false, packed))
        {
            properties = encoder.Properties;
            encoder.Write(source);
        }

        var length = new byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(length, source.Length);
        return [.. properties, .. length, .. packed.ToArray()];
    }

    /// <summary>Memory grows with what is decoded: the declared length is only a limit.</summary>
    public static byte[] DecodeLZMA(byte[] source)
    {
        if (source.Length < Head) throw new InvalidDataException("LZMA: cut short");
        var length = BinaryPrimitives.ReadInt32LittleEndian(source.AsSpan(Properties));
        if (length == 0) return [];
        using var decoder = LzmaStream.Create(source[..Properties], new MemoryStream(source, Head, source.Length - Head), source.Length - Head, length);
        using var all = new MemoryStream();
        decoder.CopyTo(all);
        return all.Length == length ? all.ToArray() : throw new InvalidDataException($"LZMA: {all.Length} bytes instead of {length}");
    }
}
