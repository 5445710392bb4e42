namespace Sixfold.ContentBuild;

/// <summary>A soft string for each note, one shortly after the other: <c>pluck 0.5 A4 D5</c>.</summary>
public sealed class Pluck : Instrument
{
    private const int Rate = 44100, Partials = 9;
    private const float Between = 0.055f, Attack = 0.004f, Release = 0.03f, Peak = 0.7f;
    private static readonly string[] Names = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];

    public override Pcm Play(string[] words)
    {
        if (words.Length < 2) throw new FormatException("a string is written: pluck SECONDS NOTE …, with notes such as D5");
        var seconds = Number(words[0]);
        var notes = words[1..].Select(Hertz).ToArray();
        var samples = new float[(int)(seconds * Rate)];
        for (var n = 0; n < notes.Length; n++)
            for (var i = (int)(n * Between * Rate); i < samples.Length; i++)
                samples[i] += String(notes[n], (float)i / Rate - n * Between);
        var loudest = samples.Max(MathF.Abs);
        for (var i = 0; i < samples.Length; i++) samples[i] *= Peak / loudest * Math.Min(1, (seconds - (float)i / Rate) / Release);
        return new(Rate, samples);
    }

    /// <summary>Higher partials are softer and die sooner.</summary>
    private static float String(float hertz, float time)
    {
        var sum = 0f;
        for (var k = 1; k <= Partials; k++)
            sum += MathF.Sin(MathF.Tau * hertz * k * time) * MathF.Pow(k, -1.4f) * MathF.Exp(-time * (3 + 4 * k));
        return sum * Math.Min(1, time / Attack);
    }

    private static float Hertz(string note)
    {
        var step = Array.IndexOf(Names, note[..^1]);
        if (step < 0 || !char.IsAsciiDigit(note[^1])) throw new FormatException($"'{note}' is no note such as D5");
        return 440 * MathF.Pow(2, (step - 9 + 12 * (note[^1] - '4')) / 12f);
    }
}
