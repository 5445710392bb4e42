namespace Sixfold.Engine;

/// <summary>A sound device. It pulls stereo samples at 48 kHz from the mixer, on its own thread.</summary>
public interface IAudioOut
{
    /// <summary>False: nothing pulls, so each frame mixes its own length.</summary>
    bool Pulls { get; }
}

public sealed class SilentOut : IAudioOut
{
    public bool Pulls => false;
}
