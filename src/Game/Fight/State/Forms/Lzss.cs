using System.Buffers.Binary;

namespace LzssAlgorithm;

/// <summary>
/// Packs the texts of fight saves. Groups of eight items follow a byte of flags: a set bit is a byte as it is,
/// a clear one two bytes that name a place in the last 4096 bytes and a length from 3 to 18.
/// </summary>
public static class Lzss
{
    private const int Head = 4, MaxUncoded = 2, MaxLength = 16 << 20;
    /// <summary>Two bytes make up to 18.</summary>
    private const int MostFromByte = 9;

    public static byte[] Encode(byte[] source)
    {
        var packed = new List<byte>(Head + source.Length / 4);
        packed.AddRange(BitConverter.GetBytes(source.Length));
        var window = new MatchWindow(source);
        var flagsAt = 0;
        for (var item = 0; window.Left > 0; item++)
        {
            if (item % 8 == 0)
            {
                flagsAt = packed.Count;
                packed.Add(0);
            }

            var (offset, length) = window.FindMatch();
            if (length <= MaxUncoded)
            {
                length = 1;
                packed[flagsAt] |= (byte)(1 << item % 8);
                packed.Add(window.Next);
            }
            else
            {
                packed.Add((byte)(offset >> 4));
                packed.Add((byte)(offset << 4 | length - MaxUncoded - 1));
            }
            window.Advance(length);
        }
        return [.. packed];
    }

    /// <summary>From file to file. There the length is left out: the text ends with its file.</summary>
    public static void Encode(string inputFileName, string outputFileName) =>
        FileHelper.WriteBytes(outputFileName, Encode(File.ReadAllBytes(inputFileName))[Head..]);

    /// <summary>Null when even the length is missing. What was cut off reads as zeros; more than was declared fails.</summary>
    public static byte[]? Decode(byte[] source)
    {
        if (source.Length < Head) return null;
        var declared = BinaryPrimitives.ReadUInt32LittleEndian(source);
        if (declared > MaxLength) throw new InvalidDataException($"LZSS: a length of {declared}");
        var plain = new byte[declared];
        Unpack(source.AsSpan(Head), plain);
        return plain;
    }

    /// <summary>Back from such a file to the text.</summary>
    public static void Decode(string inputFileName, string outputFileName)
    {
        var packed = File.ReadAllBytes(inputFileName);
        var plain = new byte[packed.Length * MostFromByte];
        FileHelper.WriteBytes(outputFileName, plain, Unpack(packed, plain));
    }

    /// <summary>Returns the length of the text. One that is cut off ends with its last whole item.</summary>
    private static int Unpack(ReadOnlySpan<byte> source, byte[] plain)
    {
        int at = 0, end = 0;
        while (at < source.Length)
        {
            int flags = source[at++];
            for (var item = 0; item < 8 && at < source.Length; item++, flags >>= 1)
            {
                var single = (flags & 1) != 0;
                if (!single && at + 1 == source.Length) return end;
                var length = single ? 1 : (source[at + 1] & 0xf) + MaxUncoded + 1;
                if (end + length > plain.Length) throw new InvalidDataException($"LZSS: more than {plain.Length} bytes");
                if (single) plain[end] = source[at++];
                else Repeat(plain, end, source[at++] << 4 | source[at++] >> 4, length);
                end += length;
            }
        }
        return end;
    }

    /// <summary>An offset is a place in a ring, where byte n of the text is at n mod 4096. The text is preceded by zeros.</summary>
    private static void Repeat(byte[] plain, int end, int offset, int length)
    {
        for (var i = 0; i < length; i++)
        {
            var from = end - MatchWindow.Size + (offset + i - end & MatchWindow.Size - 1);
            if (from >= 0) plain[end + i] = plain[from];
        }
    }
}
