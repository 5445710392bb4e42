namespace Plinth.Media.Engine;

/// <summary>Plays single sounds, with a volume of its own and a factor from its group.</summary>
public sealed class AudioPlayer
{
    private float _volume = 1, _volumeScale = 1;
    private bool _enabled, _held;

    public AudioPlayer(ClipSource source)
    {
        (Source, source.PlayAtStart) = (source, false);
        Enabled = false;
    }

    public ClipSource Source { get; }
    public bool Enabled { get => _enabled; set => _enabled = Source.Enabled = value; }
    public float Volume { get => _volume; set => Source.Volume = (_volume = value) * VolumeScale; }
    public float VolumeScale { get => _volumeScale; set => Source.Volume = (_volumeScale = value) * Volume; }
    public float ScaledVolume => Volume * VolumeScale;
    public float Pitch { get => Source.Pitch; set => Source.Pitch = value; }
    public float Pan { get => Source.Pan; set => Source.Pan = value; }
    public SoundClip? Clip { get => Source.Clip; set => Source.Clip = value; }
    public bool Loop { get => Source.Loop; set => Source.Loop = value; }
    public float Time { get => Source.Time; set => Source.Time = value; }
    public bool IsPlaying => Source.Playing;

    public float NormalizedTime
    {
        get => Clip == null ? 0 : Math.Clamp(Time / Clip.Length, 0, 1);
        set => Time = (Clip?.Length ?? 0) * value;
    }

    public void Play() => Source.Play();

    /// <summary>A pitch above 1 plays at 1.</summary>
    public void PlayWithClip(SoundClip clip, float volume, float pitch, bool loop)
    {
        (Clip, Volume, Pitch, Loop) = (clip, Math.Clamp(volume, 0, 1), Math.Clamp(pitch, 0, 1), loop);
        Play();
    }

    /// <summary>The clip plays on top of whatever the player is playing.</summary>
    public void PlayOneShot(SoundClip clip, float volume) => Source.PlayOver(clip, volume);
    public void Stop() => Source.Stop();

    public void Pause()
    {
        _held |= IsPlaying;
        Source.Pause();
    }

    /// <summary>What had ended before the pause stays silent.</summary>
    public void Resume()
    {
        if (_held) Play();
        _held = false;
    }
}
