namespace Sixfold.Engine;

/// <summary>A sound under way. Handle 0, a missing sheet and a missing cue read as removed.</summary>
public readonly struct Playback(uint id)
{
    public uint Id { get; } = id;
    public Playing Status => Playing.Removed;
    public bool Paused => false;
    public void Pause(bool on) { }
    public void Stop(bool now = false) { }
}

/// <summary>Plays cues, several at once. Changes of volume reach what is already sounding.</summary>
public sealed class SoundSource : Component
{
    [Scene] public string Sheet { get; set; } = "";
    [Scene] public string Cue { get; set; } = "";
    [Scene] public float Volume { get; set; } = 1;
    /// <summary>In cents; 0 = unchanged.</summary>
    [Scene] public float Pitch { get; set; }
    [Scene] public bool Loop { get; set; }
    [Scene] public bool PlayAtStart { get; set; }
    public Playing Status => Playing.Removed;

    public Playback Play() => default;
    public void Stop() { }
    public void Pause(bool on) { }
}

/// <summary>The level of one source, for lip sync.</summary>
public sealed class Analyzer
{
    public void Attach(SoundSource source) { }
    public void Detach() { }
    public float Level => 0;
}
