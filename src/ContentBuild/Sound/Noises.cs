namespace Sixfold.ContentBuild;

/// <summary>Sounds without a pitch: paper, drums, wind. Each is a small function of its length in seconds.</summary>
public static class Noises
{
    public delegate void Noise(Tape tape, float at, float seconds, float gain, float pan);

    public static readonly Dictionary<string, Noise> All = new()
    {
        ["drum"] = (tape, at, seconds, gain, pan) => Beat(tape, at, seconds, gain, pan, from: 130, to: 52, skin: 0.12f),
        ["tom"] = (tape, at, seconds, gain, pan) => Beat(tape, at, seconds, gain, pan, from: 210, to: 105, skin: 0.1f),
        ["wood"] = (tape, at, seconds, gain, pan) => Beat(tape, at, Math.Min(seconds, 0.12f), gain, pan, from: 900, to: 700, skin: 0.25f),
        ["brush"] = (tape, at, seconds, gain, pan) => Hiss(tape, at, seconds, gain, pan, _ => 6500, t => MathF.Exp(-t * 9)),
        ["paper"] = Paper,
        // Wind comes towards the listener and goes away again; a gust passes by.
        ["wind"] = (tape, at, seconds, gain, pan) => Hiss(tape, at, seconds, gain * 1.4f, pan, t => 500 + 2600 * t, t => MathF.Sin(MathF.PI * t)),
        ["gust"] = (tape, at, seconds, gain, pan) => Hiss(tape, at, seconds, gain * 1.4f, pan, t => 3600 - 3100 * t, t => (1 - t) * Math.Min(1, t * 30)),
        ["ember"] = Ember,
    };

    private static void Beat(Tape tape, float at, float seconds, float gain, float pan, float from, float to, float skin)
    {
        var start = (int)(at * Tape.Rate);
        var noise = new Grain(start);
        var turns = 0f;
        for (var i = 0; i < seconds * Tape.Rate; i++)
        {
            var t = i / (seconds * Tape.Rate);
            turns += (to + (from - to) * MathF.Exp(-t * 12)) / Tape.Rate;
            var sample = Sines.At(turns) * MathF.Exp(-t * 5) + skin * noise.Next() * MathF.Exp(-t * 40);
            if (!tape.Add(start + i, gain * sample * Math.Min(1, i / (0.003f * Tape.Rate)) * Math.Min(1, (1 - t) * 8), pan)) return;
        }
    }

    /// <summary>Noise around a pitch; pitch and loudness are functions of the progress from 0 to 1.</summary>
    private static void Hiss(Tape tape, float at, float seconds, float gain, float pan, Func<float, float> hertz, Func<float, float> loud)
    {
        var start = (int)(at * Tape.Rate);
        var noise = new Grain(start + 7);
        float low = 0, band = 0;
        for (var i = 0; i < seconds * Tape.Rate; i++)
        {
            var t = i / (seconds * Tape.Rate);
            var f = 2 * MathF.Sin(MathF.PI * Math.Min(hertz(t), 7000) / Tape.Rate);
            low += f * band;
            band += f * (noise.Next() - low - 0.6f * band);
            if (!tape.Add(start + i, gain * 0.5f * band * loud(t) * Math.Min(1, i / (0.003f * Tape.Rate)), pan)) return;
        }
    }

    /// <summary>A rustle: short strokes of noise, close together, no two alike.</summary>
    private static void Paper(Tape tape, float at, float seconds, float gain, float pan)
    {
        var dice = new Grain((int)(at * 1000) + 3);
        for (var t = 0f; t < seconds; t += 0.012f + 0.02f * MathF.Abs(dice.Next()))
        {
            var pitch = 3200 + 2600 * dice.Next();
            var loud = (0.35f + 0.65f * MathF.Abs(dice.Next())) * (1 - t / seconds);
            Hiss(tape, at + t, 0.03f, gain * 1.5f * loud, pan, _ => pitch, u => 1 - u);
        }
    }

    /// <summary>Sparks rising: tiny high notes of the one scale.</summary>
    private static void Ember(Tape tape, float at, float seconds, float gain, float pan)
    {
        string[] notes = ["D6", "F6", "G6", "A6", "C7", "D7"];
        var dice = new Grain((int)(at * 1000) + 11);
        for (var t = 0f; t < seconds; t += 0.03f + 0.03f * MathF.Abs(dice.Next()))
        {
            var note = notes[Math.Min(notes.Length - 1, (int)(t / seconds * notes.Length + MathF.Abs(dice.Next()) * 2))];
            var loud = gain * 0.3f * (0.5f + 0.5f * MathF.Abs(dice.Next()));
            Timbre.All["kalimba"].Play(tape, at + t, 0.1f, Pitch.Hertz(Pitch.Note(note)), loud, Math.Clamp(pan + 0.6f * dice.Next(), -1, 1));
        }
    }
}
