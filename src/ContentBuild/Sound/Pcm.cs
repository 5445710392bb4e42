namespace Sixfold.ContentBuild;

/// <summary>A sound's waveform: one or two channels of equal length, from -1 to 1.</summary>
public sealed record Pcm(int Rate, params float[][] Channels)
{
    private const float Loudest = 0.89f, Softest = 0.05f, Quiet = 0.01f, Jump = 0.15f;

    public int Frames => Channels[0].Length;

    /// <summary>The fault that players would hear as a click, a crackle or nothing at all.</summary>
    public string? Fault(bool loop)
    {
        var peak = Channels.Max(c => c.Length == 0 ? 0 : c.Max(MathF.Abs));
        if (peak > Loudest) return "is too loud and would crackle";
        if (peak < Softest) return "can't be heard";
        if (loop) return Channels.Any(c => MathF.Abs(c[0] - c[^1]) > Jump) ? "jumps where its loop closes" : null;
        return Channels.Any(c => MathF.Abs(c[^1]) > Quiet) ? "is cut off at its end" : null;
    }
}
