using System.Text;
using StbImageSharp;

namespace Sixfold.Engine;

/// <summary>A film on disk: pictures as JPEG, all of one size, a rate, and perhaps a cue that sounds with it ("sheet cue").</summary>
public sealed class FilmFile
{
    private static ReadOnlySpan<byte> Mark => "SIXFILM1"u8;

    private readonly ReadOnlyMemory<byte>[] _frames;

    private FilmFile(float rate, string cue, ReadOnlyMemory<byte>[] frames) => (Rate, Cue, _frames) = (rate, cue, frames);

    /// <summary>Pictures per second.</summary>
    public float Rate { get; }
    public string Cue { get; }
    public int Count => _frames.Length;

    public static byte[] Write(float rate, IReadOnlyCollection<byte[]> jpegs, string cue = "")
    {
        var stream = new MemoryStream();
        var w = new BinaryWriter(stream, Encoding.UTF8);
        w.Write(Mark);
        w.Write(rate);
        w.Write(cue);
        w.Write(jpegs.Count);
        foreach (var jpeg in jpegs) w.Write(jpeg.Length);
        foreach (var jpeg in jpegs) w.Write(jpeg);
        return stream.ToArray();
    }

    /// <summary>Throws <see cref="InvalidDataException"/> or <see cref="EndOfStreamException"/> if the file is cut off or isn't a film.</summary>
    internal static FilmFile Read(byte[] file)
    {
        if (!file.AsSpan().StartsWith(Mark)) throw new InvalidDataException("is no film");
        var stream = new MemoryStream(file) { Position = Mark.Length };
        var r = new BinaryReader(stream, Encoding.UTF8);
        var (rate, cue) = (r.ReadSingle(), r.ReadString());
        var lengths = new int[r.ReadCount(4)];
        for (var i = 0; i < lengths.Length; i++) lengths[i] = r.ReadCount(0);
        if (lengths.Length == 0 || rate is not (> 0 and < 1000) || lengths.Sum(l => (long)l) > stream.Length - stream.Position)
            throw new InvalidDataException("is a cut film");
        var at = (int)stream.Position;
        return new(rate, cue, [.. lengths.Select(l => new ReadOnlyMemory<byte>(file, (at += l) - l, l))]);
    }

    /// <summary>A picture's pixels; for workers.</summary>
    internal ImageResult Decode(int frame) => ImageResult.FromMemory(_frames[frame].ToArray(), ColorComponents.RedGreenBlueAlpha);
}
