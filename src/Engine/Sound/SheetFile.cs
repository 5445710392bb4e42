using System.Text;

namespace Sixfold.Engine;

/// <summary>One entry of a cue sheet. Long waves are streamed from the sheet's second file.</summary>
public sealed record Cue(string Name, int Frames, int Rate)
{
    public float Volume { get; init; } = 1;
    public bool Loop { get; init; }
    public bool Streamed { get; init; }
    internal int Offset { get; init; }
    internal int Size { get; init; }
    public float Seconds => (float)Frames / Rate;
}

/// <summary>
/// The two files of a cue sheet. The first (.acb) lists the cues and holds the short waves, the second (.awb) the long ones: Ogg Vorbis.
/// A wave's frames are counted in the list, since the packed form ends a little late.
/// </summary>
public static class SheetFile
{
    private const uint Mark = 0x31534353;

    /// <summary>The second file is empty when nothing is streamed.</summary>
    public static (byte[] List, byte[] Waves) Write(IReadOnlyList<(Cue Cue, byte[] Ogg)> cues)
    {
        using var list = new MemoryStream();
        using var waves = new MemoryStream();
        using var body = new MemoryStream();
        using var writer = new BinaryWriter(list, Encoding.UTF8);
        writer.Write(Mark);
        writer.Write(cues.Count);
        foreach (var (cue, ogg) in cues)
        {
            var to = cue.Streamed ? waves : body;
            writer.Write(cue.Name);
            writer.Write(cue.Frames);
            writer.Write(cue.Rate);
            writer.Write(cue.Volume);
            writer.Write((byte)((cue.Loop ? 1 : 0) | (cue.Streamed ? 2 : 0)));
            writer.Write((int)to.Length);
            writer.Write(ogg.Length);
            to.Write(ogg);
        }

        writer.Write(body.ToArray());
        return (list.ToArray(), waves.ToArray());
    }

    /// <summary>The cues, and where the short waves begin. Throws <see cref="InvalidDataException"/> if the file is cut off or isn't a cue sheet.</summary>
    internal static (Cue[] Cues, int Start) Read(byte[] bytes)
    {
        try
        {
            using var reader = new BinaryReader(new MemoryStream(bytes), Encoding.UTF8);
            if (reader.ReadUInt32() != Mark) throw new InvalidDataException("is no cue sheet");
            var cues = new List<Cue>();
            for (var left = reader.ReadCount(20); left > 0; left--) cues.Add(ReadCue(reader));
            var start = (int)reader.BaseStream.Position;
            if (cues.Exists(c => !c.Streamed && c.Offset > bytes.Length - start - c.Size)) throw new EndOfStreamException();
            return ([.. cues], start);
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException("is cut off");
        }
    }

    private static Cue ReadCue(BinaryReader reader)
    {
        var cue = new Cue(reader.ReadString(), reader.ReadInt32(), reader.ReadInt32()) { Volume = reader.ReadSingle() };
        var flags = reader.ReadByte();
        cue = cue with { Loop = (flags & 1) != 0, Streamed = (flags & 2) != 0, Offset = reader.ReadInt32(), Size = reader.ReadInt32() };
        return cue is { Frames: >= 0, Rate: >= 8000 and <= 192000, Offset: >= 0, Size: >= 0 } ? cue : throw new InvalidDataException("is damaged");
    }
}
