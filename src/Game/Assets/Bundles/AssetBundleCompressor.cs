using System.Buffers.Binary;
using System.IO.Compression;

namespace Plinth.AssetBundles;

public enum CompressMode
{
    Raw,
    Deflate,
    LZMA,
}

/// <summary>
/// Packs a bundle's file into a container of its own and back: a mark, the bundle's length, then blocks (see <see cref="RunCopier"/>), packed or not.
/// </summary>
public static class AssetBundleCompressor
{
    private const uint Mark = 0x99EE0000;
    private const int Head = 8, LzmaDictSize = 1 << 20;

    /// <summary>The names of the bundle's contents only help to find what repeats: any list will do.</summary>
    public static void Compress(string inputPath, string[] names, string outputPath, CompressMode mode)
    {
        if (!Enum.IsDefined(mode)) throw new ArgumentOutOfRangeException(nameof(mode), "Unknown compress mode");
        var input = File.ReadAllBytes(inputPath);
        var blocks = RunCopier.Pack(input, names);
        var head = new byte[Head];
        BinaryPrimitives.WriteUInt32LittleEndian(head, Mark + (uint)mode);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(4), input.Length);
        var body = mode switch
        {
            CompressMode.Deflate => Deflate(blocks),
            CompressMode.LZMA => FileHelper.EncodeLZMA(blocks, LzmaDictSize),
            _ => blocks,
        };
        Files.Write(outputPath, [.. head, .. body]);
        var packed = Head + body.Length;
        Log.Info($"Reducled to {packed * 100f / Math.Max(1, input.Length):F2}% | {inputPath}:{input.Length} => {outputPath}:{packed}");
    }

    /// <summary>A damaged file throws before anything is written.</summary>
    public static void Decompress(string inputPath, string outputPath)
    {
        var input = File.ReadAllBytes(inputPath);
        if (input.Length < Head) throw new InvalidDataException("Unknown header");
        var length = BinaryPrimitives.ReadInt32LittleEndian(input.AsSpan(4));
        var body = new MemoryStream(input, Head, input.Length - Head);
        Stream blocks = (CompressMode)(BinaryPrimitives.ReadUInt32LittleEndian(input) - Mark) switch
        {
            CompressMode.Raw => body,
            CompressMode.Deflate => new DeflateStream(body, CompressionMode.Decompress),
            CompressMode.LZMA => new MemoryStream(FileHelper.DecodeLZMA(input[Head..])),
            _ => throw new InvalidDataException("Unknown header"),
        };
        var output = RunCopier.Unpack(blocks, length);
        Files.Write(outputPath, output);
        Log.Info($"Inflate {inputPath}:{input.Length} => {outputPath}:{output.Length}");
    }

    private static byte[] Deflate(byte[] blocks)
    {
        var packed = new MemoryStream();
        using (var to = new DeflateStream(packed, CompressionLevel.Optimal)) to.Write(blocks);
        return packed.ToArray();
    }
}
