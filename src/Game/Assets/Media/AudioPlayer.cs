namespace Plinth.Media.Middleware;

/// <summary>A sound source with a volume of its own and a factor from its group's master volume. Changes also affect what is already playing.</summary>
public sealed class AudioPlayer
{
    private SoundSource _source = null!;
    private bool _enabled, _scalingIsValid = true;
    private float _volume = 1, _minVolume, _maxVolume = 1, _volumeScale = 1;

    public AudioPlayer(SoundSource source)
    {
        Source = source;
        Enabled = false;
    }

    public SoundSource Source
    {
        get => _source;
        set
        {
            _source = value;
            if (value != null) value.PlayAtStart = false;
        }
    }

    /// <summary>In use. A pooled player that isn't may be taken.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            if (Source != null) Source.Enabled = value;
        }
    }

    public float Volume { get => _volume; set => Apply(_volume = value); }
    public float VolumeScale { get => ScalingIsValid ? _volumeScale : 1; set => Apply(_volumeScale = value); }
    public float MinVolume { get => _minVolume; set => _minVolume = Math.Clamp(value, 0, _maxVolume); }
    public float MaxVolume { get => _maxVolume; set => _maxVolume = Math.Clamp(value, _minVolume, 1); }

    /// <summary>Off: the player sounds whatever the master volume says.</summary>
    public bool ScalingIsValid
    {
        get => _scalingIsValid;
        set
        {
            _scalingIsValid = value;
            Apply(Volume);
        }
    }

    public float AdjustedVolume => Math.Clamp(Volume * VolumeScale, MinVolume, MaxVolume);
    public string CueSheetName { get => Source.Sheet; set => Source.Sheet = value; }
    public string CueName { get => Source.Cue; set => Source.Cue = value; }
    /// <summary>In cents; 0 = unchanged.</summary>
    public float Pitch { get => Source.Pitch; set => Source.Pitch = value; }
    public bool Loop { get => Source.Loop; set => Source.Loop = value; }
    public bool IsPlaying => Source.Status != Playing.Removed;

    public Playback Play() => Source.Play();

    public Playback PlayWithCue(string cueSheetName, string cueName, float volume, float pitch)
    {
        (CueSheetName, CueName, Volume, Pitch) = (cueSheetName, cueName, Math.Clamp(volume, 0, 1), pitch);
        return Play();
    }

    public void Stop() => Source.Stop();
    public void Pause(bool shouldPause) => Source.Pause(shouldPause);
    public void Resume() => Pause(false);

    private void Apply(float _)
    {
        if (Source != null) Source.Volume = AdjustedVolume;
    }
}
