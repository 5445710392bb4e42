using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>
/// A short sound of several strokes: <c>strokes 1.2 drum paper:0.3@0.05 lute:D4,A4,D5/0.06@0.1*0.7</c>.
/// A stroke is an instrument, its notes (or a noise's seconds), the time between notes, when it begins, and its loudness.
/// </summary>
public sealed class Strokes : Instrument
{
    private const float Wet = 0.35f;

    public override Pcm Play(string[] words, string folder)
    {
        if (words.Length < 2) throw new FormatException("strokes are written: strokes SECONDS lute:D4,A4 …");
        var tape = new Tape(Number(words[0]));
        foreach (var word in words[1..]) Stroke(tape, word);
        Room.Fill(tape, Wet);
        return tape.Finish(stereo: false);
    }

    private static void Stroke(Tape tape, string word)
    {
        var name = word.Split(':', '/', '@', '*')[0];
        float Value(char mark, float other) => word.IndexOf(mark) is >= 0 and var i ? Number(word[(i + 1)..].Split(':', '/', '@', '*')[0]) : other;
        float at = Value('@', 0), gain = Value('*', 1), between = Value('/', 0);
        if (at < 0 || between < 0) throw new FormatException($"'{word}' would begin before its sound does");
        if (Noises.All.TryGetValue(name, out var noise))
        {
            noise(tape, at, Value(':', 0.4f), gain, 0);
            return;
        }

        if (!Timbre.All.TryGetValue(name, out var timbre))
            throw new FormatException($"nothing sounds like '{name}'{Problem.Near(name, Timbre.All.Keys.Concat(Noises.All.Keys))}");
        var notes = word.Contains(':')
            ? word.Split(':')[1].Split('/', '@', '*')[0].Split(',')
            : throw new FormatException($"'{word}' has no notes: {name}:D4,A4");
        for (var i = 0; i < notes.Length; i++) timbre.Play(tape, at + i * between, Math.Max(between, 0.12f), Pitch.Hertz(Pitch.Note(notes[i])), gain, 0);
    }
}
