namespace Sixfold.ContentBuild;

/// <summary>How loud a sound seems to people: its strongest fifth of a second, in decibels, with low tones counting less than high ones.</summary>
public static class Loudness
{
    private const float Window = 0.2f, Step = 0.02f;

    public static float Of(Pcm sound)
    {
        var heard = sound.Channels.Select(c => Filter(Filter(c, Treble(sound.Rate)), Bass(sound.Rate))).ToArray();
        int window = Math.Min(sound.Frames, (int)(Window * sound.Rate)), step = (int)(Step * sound.Rate);
        var most = 0.0;
        for (var at = 0; at + window <= sound.Frames; at += step) most = Math.Max(most, heard.Average(c => Power(c.AsSpan(at, window))));
        // A shorter sound is spread over the whole window.
        return (float)(10 * Math.Log10(Math.Max(1e-9, most * window / (Window * sound.Rate))));
    }

    /// <summary>The volume for a level. Throws where the peaks would crackle: a single strong beat can't be made as loud as a long tone.</summary>
    public static float VolumeFor(Pcm sound, float level)
    {
        var volume = MathF.Pow(10, (level - Of(sound)) / 20);
        // To the percent: the last digit may differ between machines, but not in the sheets.
        return volume * Tape.Peak <= 1
            ? MathF.Round(volume, 2)
            : throw new FormatException($"level={level} is too loud for it: it would crackle. It reaches {level - 20 * MathF.Log10(volume * Tape.Peak):0}");
    }

    private static double Power(ReadOnlySpan<float> samples)
    {
        var sum = 0.0;
        foreach (var s in samples) sum += s * s;
        return sum / samples.Length;
    }

    /// <summary>The head amplifies everything above 1.5 kHz by 4 dB.</summary>
    private static double[] Treble(int rate)
    {
        double k = Math.Tan(Math.PI * 1682 / rate), high = Math.Pow(10, 4 / 20.0), mid = Math.Pow(high, 0.5), q = 0.707, a0 = 1 + k / q + k * k;
        return [(high + mid * k / q + k * k) / a0, 2 * (k * k - high) / a0, (high - mid * k / q + k * k) / a0, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0];
    }

    /// <summary>Small loudspeakers leave out the lowest tones.</summary>
    private static double[] Bass(int rate)
    {
        double k = Math.Tan(Math.PI * 90 / rate), q = 0.707, a0 = 1 + k / q + k * k;
        return [1 / a0, -2 / a0, 1 / a0, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0];
    }

    private static float[] Filter(float[] samples, double[] f)
    {
        var result = new float[samples.Length];
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var y = f[0] * samples[i] + f[1] * x1 + f[2] * x2 - f[3] * y1 - f[4] * y2;
            (x2, x1, y2, y1) = (x1, samples[i], y1, y);
            result[i] = (float)y;
        }

        return result;
    }
}
