namespace Sixfold.ContentBuild;

/// <summary>
/// Music from a score: <c>song title</c> plays <c>title.song</c>. Sections have one chord per bar; parts play patterns, tunes and beats over them.
/// See content/sound/README.md. A song always loops.
/// </summary>
public sealed class Song : Instrument
{
    private const float Wet = 0.45f;

    public override Pcm Play(string[] words, string folder)
    {
        if (words.Length != 1) throw new FormatException("music is written: song NAME");
        var path = Path.Combine(folder, words[0] + ".song");
        return File.Exists(path) ? Play(new Score(SoundText.Read(path))) : throw new FormatException($"there is no score '{words[0]}.song'");
    }

    private static Pcm Play(Score score)
    {
        var beat = 30 / score.Tempo;
        var tape = new Tape(score.Order.Sum(s => score.Chords[s].Length) * score.Metre * beat, loop: true);
        var bar = 0;
        foreach (var section in score.Order)
        {
            foreach (var part in score.Parts.Where(p => p.Sections.Contains(section))) Play(tape, part, score, section, bar * score.Metre * beat);
            bar += score.Chords[section].Length;
        }

        Room.Fill(tape, Wet);
        return tape.Finish(stereo: true);
    }

    private static void Play(Tape tape, Voice part, Score score, string section, float start)
    {
        var (chords, beat) = (score.Chords[section], 30 / score.Tempo);
        for (int at = 0, i = 0; at < chords.Length * score.Metre; at += part.Notes[i % part.Notes.Length].Beats, i++)
        {
            var (steps, beats) = part.Notes[i % part.Notes.Length];
            // The first beat of a bar is stronger, and nobody plays like a clock.
            var player = new Grain(at * 31 + part.Seed);
            var gain = part.Gain * (at % score.Metre == 0 ? 1.12f : 1) * (1 + 0.08f * player.Next());
            var time = start + (at + at % 2 * score.Swing) * beat + 0.006f * (1 + player.Next());
            foreach (var step in steps)
            {
                if (part.Noise != null)
                {
                    part.Noise(tape, time, 0.5f, gain * step, part.Pan);
                    continue;
                }

                var note = part.Octave < 0 ? (int)step : Tone(chords[at / score.Metre], (int)step, part);
                part.Timbre!.Play(tape, time, beats * beat * 0.95f, Pitch.Hertz(note), gain, part.Pan);
            }
        }
    }

    /// <summary>Step 1 is the root, 3 the third, 5 the fifth, 8 the root an octave higher …; 7 is the chord's fourth tone, if it has one.</summary>
    private static int Tone(int[] chord, int step, Voice part)
    {
        var tone = chord[Math.Min(chord.Length - 1, (step - 1) % 7 / 2)];
        return 12 * ((step - 1) / 7) + (part.Lowest is { } low ? low + (tone - low % 12 + 12) % 12 : tone + 12 * part.Octave);
    }
}
