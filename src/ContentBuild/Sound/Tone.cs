namespace Sixfold.ContentBuild;

/// <summary>A plain test tone: hertz and seconds.</summary>
public sealed class Tone : Instrument
{
    private const float Edge = 0.005f;

    public override Pcm Play(string[] words, string folder)
    {
        if (words.Length != 2) throw new FormatException("a tone is written: tone HERTZ SECONDS");
        float hertz = Number(words[0]), seconds = Number(words[1]);
        var samples = new float[Tape.Frames(seconds)];
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)i / Tape.Rate;
            var edge = Math.Min(1, Math.Min(time, seconds - time) / Edge);
            samples[i] = 0.5f * edge * MathF.Sin(MathF.Tau * hertz * time);
        }

        return new(Tape.Rate, samples);
    }
}
