using System.Buffers.Binary;
using System.Text;

namespace Plinth.AssetBundles;

/// <summary>
/// Long runs that repeat between the objects of a file are stored once. What comes out is a row of blocks:
/// a length and that many bytes, or a length with its highest bit set and the place in the output from which they are copied.
/// </summary>
internal static class RunCopier
{
    private const uint CopyMark = 0x80000000;
    private const int Shortest = 16;

    private record struct Run(int From, int To, int Length);

    public static byte[] Pack(byte[] input, IEnumerable<string> names)
    {
        var stream = new MemoryStream();
        var w = new BinaryWriter(stream);
        var at = 0;
        foreach (var run in Separate(FindRuns(input, FindStarts(input, names))))
        {
            Literal(run.To);
            w.Write((uint)run.Length | CopyMark);
            w.Write(run.From);
            at = run.To + run.Length;
        }

        if (at < input.Length) Literal(input.Length);
        return stream.ToArray();

        void Literal(int end)
        {
            w.Write(end - at);
            w.Write(input, at, end - at);
        }
    }

    /// <summary>Memory grows with what is there, never beyond the declared length.</summary>
    public static byte[] Unpack(Stream blocks, int length)
    {
        var output = new MemoryStream();
        var piece = new byte[1 << 16];
        while (Word(blocks) is { } word)
        {
            var n = (int)(word & ~CopyMark);
            if (n > length - output.Length) throw new InvalidDataException("A block is longer than the bundle");
            if ((word & CopyMark) != 0)
            {
                var from = Word(blocks);
                if (from == null || from + n > output.Length) throw new InvalidDataException("A block copies what isn't there yet");
                output.Write(output.GetBuffer().AsSpan((int)from, n));
                continue;
            }

            for (int got; n > 0; n -= got)
            {
                got = blocks.Read(piece, 0, Math.Min(n, piece.Length));
                if (got == 0) throw new InvalidDataException("A block is cut short");
                output.Write(piece, 0, got);
            }
        }

        return output.Length == length ? output.ToArray() : throw new InvalidDataException($"{output.Length} bytes instead of {length}");
    }

    /// <summary>Null at the end.</summary>
    private static uint? Word(Stream blocks)
    {
        var word = new byte[4];
        return blocks.ReadAtLeast(word, 4, throwOnEndOfStream: false) switch
        {
            0 => null,
            4 => BinaryPrimitives.ReadUInt32LittleEndian(word),
            _ => throw new InvalidDataException("A block is cut short"),
        };
    }

    /// <summary>Where the data of objects begin: after each one's name, which is stored with its length.</summary>
    private static int[] FindStarts(byte[] input, IEnumerable<string> names)
    {
        var starts = new List<int>();
        foreach (var name in names.Select(Path.GetFileNameWithoutExtension).Distinct())
        {
            byte[] wanted = [.. BitConverter.GetBytes(name!.Length), .. Encoding.ASCII.GetBytes(name)];
            for (var at = 0; input.AsSpan(at).IndexOf(wanted) is >= 0 and var found;) starts.Add(at += found + wanted.Length);
        }

        return [.. starts.Order(), input.Length];
    }

    private static List<Run> FindRuns(byte[] input, int[] starts)
    {
        var runs = new List<Run>();
        for (var i = 0; i < starts.Length - 1; i++)
            for (var j = i + 1; j < starts.Length - 1; j++)
            {
                var length = Math.Min(starts[i + 1] - starts[i], starts[j + 1] - starts[j]);
                var begin = 0;
                // A run that reaches the end of the shorter object isn't taken.
                for (var k = 0; k < length; k++)
                {
                    if (input[starts[i] + k] == input[starts[j] + k]) continue;
                    if (k - begin >= Shortest) runs.Add(new(starts[i] + begin, starts[j] + begin, k - begin));
                    begin = k + 1;
                }
            }

        return runs;
    }

    /// <summary>Where two runs overlap, the longer one stays whole, and the other one if enough of it is left.</summary>
    private static List<Run> Separate(List<Run> runs)
    {
        var kept = new List<Run>();
        foreach (var found in runs.OrderBy(r => r.To))
        {
            var run = found;
            while (kept.Count > 0 && kept[^1] is var last && last.To + last.Length - run.To is > 0 and var overlap)
            {
                if (run.Length > last.Length)
                {
                    kept.RemoveAt(kept.Count - 1);
                    if (last.Length - overlap >= Shortest) kept.Add(last with { Length = last.Length - overlap });
                }
                else
                {
                    run = new(run.From + overlap, run.To + overlap, run.Length - overlap);
                }
            }

            if (run.Length >= Shortest) kept.Add(run);
        }

        return kept;
    }
}
