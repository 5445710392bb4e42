using System.Runtime.CompilerServices;
using System.Text;

namespace Sixfold.Engine;

/// <summary>One thing in a bundle. Its kind decides which reader takes the bytes.</summary>
public sealed record BundleEntry(string Name, string Kind, ReadOnlyMemory<byte> Bytes);

/// <summary>A bundle on disk: a mark, a checksum over all that follows, the bundle's name, the list of entries, their bytes in the same order.</summary>
public static class BundleFile
{
    private static ReadOnlySpan<byte> Mark => "SIXFOLD1"u8;

    public static byte[] Write(string name, IReadOnlyCollection<BundleEntry> entries)
    {
        var stream = new MemoryStream();
        var w = new BinaryWriter(stream);
        w.Write(Mark);
        w.Write(0u);
        w.Write(name);
        w.Write(entries.Count);
        foreach (var e in entries)
        {
            w.Write(e.Name);
            w.Write(e.Kind);
            w.Write(e.Bytes.Length);
        }

        foreach (var e in entries) w.Write(e.Bytes.Span);
        var file = stream.ToArray();
        BitConverter.TryWriteBytes(file.AsSpan(Mark.Length), Checksum(file));
        return file;
    }

    /// <summary>Throws <see cref="InvalidDataException"/> if the file is cut off, damaged or no bundle.</summary>
    public static BundleEntry[] Read(byte[] file, out string name)
    {
        if (!file.AsSpan().StartsWith(Mark)) throw new InvalidDataException("is no bundle");
        if (file.Length < Mark.Length + 4 || BitConverter.ToUInt32(file, Mark.Length) != Checksum(file)) throw new InvalidDataException("is cut or damaged");
        var stream = new MemoryStream(file) { Position = Mark.Length + 4 };
        var r = new BinaryReader(stream, Encoding.UTF8);
        name = r.ReadString();
        var heads = new (string Name, string Kind, int Length)[r.ReadCount(6)];
        for (var i = 0; i < heads.Length; i++) heads[i] = (r.ReadString(), r.ReadString(), r.ReadCount(0));
        var at = (int)stream.Position;
        return [.. heads.Select(h =>
        {
            if (h.Length > file.Length - at) throw new InvalidDataException($"ends inside '{h.Name}'");
            at += h.Length;
            return new BundleEntry(h.Name, h.Kind, file.AsMemory(at - h.Length, h.Length));
        })];
    }

    /// <summary>A number of things that each take at least <paramref name="size"/> bytes, refused when the rest of the stream can't hold them.</summary>
    internal static int ReadCount(this BinaryReader r, int size)
    {
        var count = r.ReadInt32();
        if (count < 0 || (long)count * size > r.BaseStream.Length - r.BaseStream.Position) throw new InvalidDataException("has a length that can't be");
        return count;
    }

    // Optimised from the start: the first call already goes over a whole file.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static uint Checksum(ReadOnlySpan<byte> file)
    {
        var sum = 0u;
        var rest = file[(Mark.Length + 4)..];
        for (; rest.Length >= 8; rest = rest[8..]) sum = BitOperations.Crc32C(sum, BitConverter.ToUInt64(rest));
        foreach (var b in rest) sum = BitOperations.Crc32C(sum, b);
        return sum;
    }
}
