namespace Plinth.Media.Middleware;

/// <summary>A sound source with a volume of its own and a factor from its group's master volume.</summary>
public sealed class AudioPlayer(SoundSource source)
{
    public SoundSource Source { get; set; } = source;
    public bool Enabled { get; set; }
    public float Volume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public float MinVolume { get => NotBuilt.Answer(0f); set => NotBuilt.Answer(); }
    public float MaxVolume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public float VolumeScale { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public bool ScalingIsValid { get => NotBuilt.Answer(true); set => NotBuilt.Answer(); }
    public float AdjustedVolume => NotBuilt.Answer(1f);
    public string CueSheetName { get => Source.Sheet; set => Source.Sheet = value; }
    public string CueName { get => Source.Cue; set => Source.Cue = value; }
    public float Pitch { get => Source.Pitch; set => Source.Pitch = value; }
    public bool Loop { get => Source.Loop; set => Source.Loop = value; }
    public bool IsPlaying => Source.Status != Playing.Removed;

    public Playback Play() => Source.Play();
    public Playback PlayWithCue(string cueSheetName, string cueName, float volume, float pitch) => NotBuilt.Answer<Playback>();
    public void Stop() => Source.Stop();
    public void Pause(bool shouldPause) => Source.Pause(shouldPause);
    public void Resume() => Pause(false);
}
