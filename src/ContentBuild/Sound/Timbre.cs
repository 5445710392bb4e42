namespace Sixfold.ContentBuild;

/// <summary>
/// How an instrument sounds: its partials as multiples of the note with their loudness, how quickly it sets in and dies away.
/// Held ones last as long as the note is written; the others ring out.
/// </summary>
public sealed record Timbre(
    (float Ratio, float Gain)[] Partials, float Attack, float Decay, float DecayByPartial,
    bool Held = false, float Vibrato = 0, float Breath = 0, float Wide = 0)
{
    private const float Silent = 0.001f, Release = 0.09f;

    public static readonly Dictionary<string, Timbre> All = new()
    {
        ["lute"] = new(Series(10, 1.35f), 0.004f, 1.6f, 1.1f),
        ["harp"] = new(Series(7, 1.8f), 0.006f, 1.1f, 0.9f),
        ["mallet"] = new([(1, 1), (3.93f, 0.22f), (9.2f, 0.05f)], 0.003f, 3.4f, 5),
        ["kalimba"] = new([(1, 1), (2, 0.1f), (5.4f, 0.14f), (8.9f, 0.04f)], 0.003f, 2.6f, 3.5f),
        ["bell"] = new([(0.5f, 0.25f), (1, 1), (2.0f, 0.55f), (2.76f, 0.3f), (4.07f, 0.18f), (5.4f, 0.1f)], 0.003f, 1.4f, 0.9f),
        ["flute"] = new(Series(5, 2.3f), 0.05f, 0.15f, 0.1f, Held: true, Vibrato: 0.006f, Breath: 0.05f),
        ["ocarina"] = new([(1, 1), (2, 0.06f), (3, 0.1f)], 0.035f, 0.1f, 0, Held: true, Vibrato: 0.008f, Breath: 0.03f),
        ["horn"] = new(Series(8, 1.5f), 0.06f, 0.2f, 0.35f, Held: true, Vibrato: 0.003f, Breath: 0.015f),
        ["strings"] = new(Series(6, 1.5f), 0.35f, 0.05f, 0.12f, Held: true, Vibrato: 0.003f, Wide: 0.004f),
        ["bass"] = new(Series(5, 1.7f), 0.008f, 1.5f, 1.2f),
    };

    private static (float, float)[] Series(int count, float slope) => [.. Enumerable.Range(1, count).Select(k => ((float)k, MathF.Pow(k, -slope)))];

    /// <summary>Instruments with width are two players, a little apart in tune and place.</summary>
    public void Play(Tape tape, float at, float seconds, float hertz, float gain, float pan)
    {
        if (Wide == 0) One(tape, at, seconds, hertz, gain, pan);
        else
            for (var side = -1; side <= 1; side += 2)
                One(tape, at + 0.01f * (side + 1), seconds, hertz * (1 + side * Wide), gain * 0.7f, Math.Clamp(pan + side * 0.5f, -1, 1));
    }

    private void One(Tape tape, float at, float seconds, float hertz, float gain, float pan)
    {
        var start = (int)(at * Tape.Rate);
        var noise = new Grain(start);
        var held = Held ? (int)(seconds * Tape.Rate) : int.MaxValue;
        Span<float> phases = stackalloc float[Partials.Length], levels = stackalloc float[Partials.Length], fades = stackalloc float[Partials.Length];
        for (var k = 0; k < Partials.Length; k++)
        {
            levels[k] = Partials[k].Ratio * hertz < 0.45f * Tape.Rate ? Partials[k].Gain : 0;
            fades[k] = MathF.Exp(-(Decay + DecayByPartial * k) / Tape.Rate);
        }

        for (int i = 0, heard = Partials.Length; ; i++)
        {
            // High partials fall silent first.
            while (heard > 1 && levels[heard - 1] < Silent) heard--;
            var time = (float)i / Tape.Rate;
            var envelope = gain * Math.Min(1, time / Attack) * (i > held ? MathF.Exp(-(i - held) / (Release * Tape.Rate)) : 1);
            // Players don't begin with vibrato.
            var step = hertz / Tape.Rate * (1 + Vibrato * Math.Min(1, time * 2) * Sines.At(5.2f * time));
            float sum = 0, loudest = 0;
            for (var k = 0; k < heard; k++)
            {
                phases[k] += step * Partials[k].Ratio;
                phases[k] -= (int)phases[k];
                sum += levels[k] * Sines.At(phases[k]);
                loudest += levels[k];
                levels[k] *= fades[k];
            }

            if (Breath > 0) sum += Breath * noise.Next();
            if (time > Attack && loudest * envelope < Silent || !tape.Add(start + i, sum * envelope, pan)) return;
        }
    }
}
