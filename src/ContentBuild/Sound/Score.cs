using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>
/// One player's line. With an octave (0 or more) the notes are steps of the bar's chord, without one
/// they are semitones above C0; for a beat they say how loud it is.
/// </summary>
public sealed record Voice(
    string[] Sections, Timbre? Timbre, Noises.Noise? Noise, int Octave, float Gain, float Pan, (float[] Steps, int Beats)[] Notes, int Seed);

/// <summary>The contents of a .song file.</summary>
public sealed class Score
{
    private const int BeatsInBar = 8;

    public float Tempo { get; } = 80;
    public string[] Order { get; } = [];
    public Dictionary<string, int[][]> Chords { get; } = [];
    public List<Voice> Parts { get; } = [];

    public Score(IEnumerable<(string Path, int Number, string[] Words)> lines)
    {
        foreach (var (path, number, words) in lines)
            try
            {
                switch (words[0])
                {
                    case "tempo": Tempo = Number(words[1]); break;
                    case "order": Order = words[1..]; break;
                    case "chords": Chords[words[1]] = [.. words[2..].Select(Pitch.Chord)]; break;
                    case "play" or "tune" or "beat": Parts.Add(Read(words)); break;
                    default: throw new FormatException($"'{words[0]}' is none of tempo, order, chords, play, tune, beat");
                }
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
            {
                throw new FormatException($"{Path.GetFileName(path)}:{number}: {e.Message}");
            }

        if (Order.Length == 0 || Order.FirstOrDefault(s => !Chords.ContainsKey(s)) is not null)
            throw new FormatException("a song needs an order of sections, and chords for each");
    }

    /// <summary><c>play AB lute 4 0.5 -0.3 | 1 5 8 5</c>, <c>tune A flute 0.8 0.2 | D5-- F5</c>, <c>beat AB drum 0.6 0 | x . o .</c></summary>
    private Voice Read(string[] words)
    {
        var bar = Array.IndexOf(words, "|");
        if (bar != (words[0] == "play" ? 6 : 5))
            throw new FormatException("before the first | stand sections, instrument, octave (of play), loudness and place");
        var timbre = Timbre.All.GetValueOrDefault(words[2]);
        var noise = Noises.All.GetValueOrDefault(words[2]);
        if (timbre is null && noise is null)
            throw new FormatException($"nothing sounds like '{words[2]}'{Problem.Near(words[2], Timbre.All.Keys.Concat(Noises.All.Keys))}");
        var notes = new List<(float[], int)>();
        var beats = 0;
        foreach (var word in words[(bar + 1)..])
        {
            if (word == "|")
            {
                if (beats % BeatsInBar != 0) throw new FormatException($"a bar ends after {beats % BeatsInBar} of {BeatsInBar} beats");
                continue;
            }

            var note = word.TrimEnd('-');
            var length = 1 + word.Length - note.Length;
            beats += length;
            notes.Add((note == "." ? [] : [.. note.Split('+').Select(n => Step(words[0], n))], length));
        }

        if (beats % BeatsInBar != 0) throw new FormatException($"the last bar ends after {beats % BeatsInBar} of {BeatsInBar} beats");
        var octave = words[0] == "play" ? (int)Number(words[3]) : -1;
        var sections = words[1].Select(c => c.ToString());
        return new([.. sections], timbre, noise, octave, Number(words[bar - 2]), Number(words[bar - 1]), [.. notes], Parts.Count * 977);
    }

    private static float Step(string kind, string note) => kind switch
    {
        "tune" => Pitch.Note(note),
        "beat" => note == "x" ? 1 : note == "o" ? 0.45f : throw new FormatException($"'{note}' is none of x, o and ."),
        _ => Number(note),
    };

    private static float Number(string word) => Instrument.Number(word);
}
