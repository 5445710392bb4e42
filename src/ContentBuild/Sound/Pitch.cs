using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Notes such as D5 or Bb3, and chords such as Dm, F or Gm7.</summary>
public static class Pitch
{
    private const int A4 = 57;
    private static readonly string[] Names = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];
    private static readonly Dictionary<string, int[]> Chords = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["m7"] = [0, 3, 7, 10],
        ["7"] = [0, 4, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["sus"] = [0, 5, 7],
        ["add9"] = [0, 4, 7, 14],
        ["m9"] = [0, 3, 7, 14],
    };

    public static float Hertz(int step) => 440 * MathF.Pow(2, (step - A4) / 12f);

    /// <summary>Semitones above C0.</summary>
    public static int Note(string note) =>
        note is [.., >= '0' and <= '9' and var octave] ? Root(note[..^1]) + 12 * (octave - '0') : throw new FormatException($"'{note}' is no note such as D5");

    /// <summary>Semitones above the octave's C, starting with the root.</summary>
    public static int[] Chord(string chord)
    {
        var letters = chord.Length > 1 && chord[1] is '#' or 'b' ? 2 : 1;
        return Chords.TryGetValue(chord[letters..], out var steps)
            ? [.. steps.Select(s => Root(chord[..letters]) + s)]
            : throw new FormatException($"'{chord}' is no chord such as Dm{Problem.Near(chord[letters..], Chords.Keys)}");
    }

    private static int Root(string name)
    {
        var flat = name.EndsWith('b');
        var step = Array.IndexOf(Names, flat ? name[..^1] : name);
        return step < 0 ? throw new FormatException($"'{name}' is no note name such as D, F# or Bb") : step - (flat ? 1 : 0);
    }
}
