using Plinth.Media.Middleware;

namespace Client.Scripts;

/// <summary>Opens the mouth as wide as a voice is loud.</summary>
public sealed class PuppetMouth : Component
{
    /// <summary>Fighters speak at this level; louder opens no wider.</summary>
    private const float Loud = 0.16f;

    private float _time;

    /// <summary>The mouth follows the latest voice, whoever is speaking. Off: only <see cref="Input"/>.</summary>
    [Scene] public bool HomeMode = true;
    /// <summary>How far other code opens it, from 0 to 1.</summary>
    [Scene] public float Input;

    public bool Speaks { get; private set; }
    public float Open { get; private set; }

    protected override void OnFrame()
    {
        Speaks = HomeMode && VoiceManager.IsPlayingLatestPlayback;
        Open = MathF.Max(Input, Speaks ? Heard() : 0);
    }

    protected override void OnDisable() => (Speaks, Open) = (false, 0);

    /// <summary>How loud a voice is. With the sound low or off, figures still move their mouths.</summary>
    private float Heard()
    {
        _time += Clock.Delta;
        var volume = SoundSource.Amplitude(VoiceManager.AdjustedMasterVolume);
        if (volume > 0) return MathF.Min(1, VoiceManager.LatestPlayback.Level / (Loud * volume));
        return MathF.Max(0, MathF.Sin(_time * 24)) * (0.6f + 0.3f * MathF.Sin(_time * 7.3f));
    }
}
