namespace Sixfold.ContentBuild;

/// <summary>Where a sound is mixed, left and right. On a loop's tape, whatever rings on past the end is heard at the beginning.</summary>
public sealed class Tape(float seconds, bool loop = false)
{
    public const int Rate = 44100;
    public const float Peak = 0.8f;
    private const float Release = 0.03f, Longest = 600;

    public float[] Left { get; } = new float[Frames(seconds)];
    public float[] Right { get; } = new float[Frames(seconds)];
    public bool Loop => loop;

    /// <summary>The length comes from a text that people write: a wrong one could fill the memory.</summary>
    public static int Frames(float seconds) =>
        seconds is > 0 and <= Longest ? (int)(seconds * Rate) : throw new FormatException($"a sound lasts up to {Longest} seconds, not {seconds}");

    /// <summary>Adds a sample; false: nothing after it can be heard either.</summary>
    public bool Add(int frame, float sample, float pan)
    {
        if (frame >= Left.Length)
        {
            if (!loop) return false;
            frame %= Left.Length;
        }

        Left[frame] += sample * (1 - pan);
        Right[frame] += sample * (1 + pan);
        return true;
    }

    /// <summary>The sound with its peak at a fixed height; unless it loops, it ends in silence. Small sounds need only one channel.</summary>
    public Pcm Finish(bool stereo)
    {
        if (!stereo)
            for (var i = 0; i < Left.Length; i++) Left[i] = (Left[i] + Right[i]) / 2;
        float[][] channels = stereo ? [Left, Right] : [Left];
        var gain = Peak / Math.Max(1e-6f, channels.Max(c => c.Max(MathF.Abs)));
        foreach (var c in channels)
            for (var i = 0; i < c.Length; i++) c[i] *= gain * (loop ? 1 : Math.Min(1, (c.Length - 1 - i) / (Release * Rate)));
        return new(Rate, channels);
    }
}
