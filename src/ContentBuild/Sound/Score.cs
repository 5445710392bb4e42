using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>
/// One player's line. With an octave (0 or more) the notes are steps of the bar's chord, without one they are semitones above C0;
/// for a beat they say how loud it is. With a lowest note, the chord's tones stay within the octave above it.
/// </summary>
public sealed record Voice(
    string[] Sections, Timbre? Timbre, Noises.Noise? Noise, int Octave, int? Lowest, float Gain, float Pan, (float[] Steps, int Beats)[] Notes, int Seed);

/// <summary>The contents of a .song file.</summary>
public sealed class Score
{
    public float Tempo { get; } = 80;

    /// <summary>Beats per bar; a beat is an eighth note.</summary>
    public int Metre { get; } = 8;

    /// <summary>The delay of every second beat, in beats.</summary>
    public float Swing { get; }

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
                    case "metre" when Parts.Count == 0 && Number(words[1]) is >= 2 and <= 16 and var beats: Metre = (int)beats; break;
                    case "metre": throw new FormatException("a bar has 2 to 16 beats, and metre comes before all parts");
                    case "swing": Swing = Number(words[1]); break;
                    case "order": Order = words[1..]; break;
                    case "chords": Chords[words[1]] = [.. words[2..].Select(Pitch.Chord)]; break;
                    case "play" or "tune" or "beat": Parts.Add(Read(words)); break;
                    default: throw new FormatException($"'{words[0]}' is none of tempo, metre, swing, order, chords, play, tune, beat");
                }
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
            {
                throw new FormatException($"{Path.GetFileName(path)}:{number}: {e.Message}");
            }

        if (Order.Length == 0 || Order.FirstOrDefault(s => !Chords.ContainsKey(s)) is not null)
            throw new FormatException("a song needs an order of sections, and chords for each");
    }

    /// <summary>
    /// <c>play AB lute 4 0.5 -0.3 | 1 5 8 5</c>, <c>tune A flute 0.8 0.2 | D5-- F5</c>, <c>beat AB drum 0.6 0 | x . o .</c>.
    /// A tune may be moved by octaves, too: <c>tune A horn -1 0.8 0.2 | D5-- F5</c>.
    /// For a part that plays chords, a lowest note may replace the octave: <c>play AB strings A3 0.1 0 | 1+3+5</c>.
    /// </summary>
    private Voice Read(string[] words)
    {
        var bar = Array.IndexOf(words, "|");
        var hasOctave = bar == 6 && words[0] != "beat";
        if (!hasOctave && (bar != 5 || words[0] == "play"))
            throw new FormatException("before the first | stand sections, instrument, octave (of play), loudness and place");
        var timbre = Timbre.All.GetValueOrDefault(words[2]);
        var noise = Noises.All.GetValueOrDefault(words[2]);
        if (timbre is null && noise is null)
            throw new FormatException($"nothing sounds like '{words[2]}'{Problem.Near(words[2], Timbre.All.Keys.Concat(Noises.All.Keys))}");
        var notes = new List<(float[], int)>();
        int? lowest = words[0] == "play" && char.IsLetter(words[3][0]) ? Pitch.Note(words[3]) : null;
        var octave = hasOctave && lowest is null ? (int)Number(words[3]) : 0;
        int beats = 0, moved = words[0] == "tune" ? 12 * octave : 0;
        foreach (var word in words[(bar + 1)..])
        {
            if (word == "|")
            {
                if (beats % Metre != 0) throw new FormatException($"a bar ends after {beats % Metre} of {Metre} beats");
                continue;
            }

            var note = word.TrimEnd('-');
            var length = 1 + word.Length - note.Length;
            beats += length;
            notes.Add((note == "." ? [] : [.. note.Split('+').Select(n => Step(words[0], n) + moved)], length));
        }

        if (beats % Metre != 0) throw new FormatException($"the last bar ends after {beats % Metre} of {Metre} beats");
        var sections = words[1].Select(c => c.ToString());
        return new([.. sections], timbre, noise, words[0] == "play" ? octave : -1, lowest, Number(words[bar - 2]), Number(words[bar - 1]), [.. notes], Parts.Count * 977);
    }

    private static float Step(string kind, string note) => kind switch
    {
        "tune" => Pitch.Note(note),
        "beat" => note == "x" ? 1 : note == "o" ? 0.45f : throw new FormatException($"'{note}' is none of x, o and ."),
        _ => Number(note),
    };

    private static float Number(string word) => Instrument.Number(word);
}
