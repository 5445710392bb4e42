using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Listens to what a sound card would play. A few short peaks may clip; more than that crackles, and is reported as an error.</summary>
internal sealed class Ears
{
    /// <summary>How much of a second may clip.</summary>
    private const float Moment = 0.1f;

    private readonly Queue<(double At, float Seconds)> _clipped = new();
    private long _before = Mixer.Clipped;

    /// <summary>Called after each frame.</summary>
    public void Listen()
    {
        while (_clipped.TryPeek(out var first) && first.At <= Clock.SinceStart - 1) _clipped.Dequeue();
        if (Mixer.Clipped == _before) return;
        _before = Mixer.Clipped;
        _clipped.Enqueue((Clock.SinceStart, Clock.RealDelta));
        if (_clipped.Sum(frame => frame.Seconds) > Moment)
            Log.Error(FormattableString.Invariant($"The sound clips at {Clock.SinceStart:0.0} s: {string.Join(", ", Mixer.Heard)}"));
    }
}
