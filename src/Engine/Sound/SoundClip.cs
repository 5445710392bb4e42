namespace Sixfold.Engine;

/// <summary>A single sound, outside all cue sheets.</summary>
public sealed class SoundClip : Asset
{
    private readonly Wave _wave;

    /// <summary>From an Ogg Vorbis file. Anything else throws <see cref="InvalidDataException"/>.</summary>
    public SoundClip(string name, byte[] ogg)
    {
        Name = name;
        try
        {
            _wave = new Wave(ogg);
        }
        catch (Exception e) when (e is ArgumentException or InvalidOperationException)
        {
            throw new InvalidDataException("is no sound", e);
        }
    }

    /// <summary>In seconds.</summary>
    public float Length => (float)_wave.Frames / _wave.Rate;

    internal Voice Play(bool loop)
    {
        var voice = Mixer.Start();
        voice.Reader = _wave.Open(loop);
        return voice;
    }
}

/// <summary>Plays single sounds: one of its own, whose position can be set, and any number on top of it.</summary>
public sealed class ClipSource : Component
{
    private readonly List<Voice> _over = [];
    private Voice? _voice;
    private float _volume = 1, _pitch = 1, _pan;

    [Scene] public SoundClip? Clip { get; set; }
    [Scene] public bool Loop { get; set; }
    [Scene] public bool PlayAtStart { get; set; }
    [Scene] public float Volume { get => _volume; set { _volume = value; Tell(); } }
    /// <summary>How much faster than recorded.</summary>
    [Scene] public float Pitch { get => _pitch; set { _pitch = value; Tell(); } }
    /// <summary>-1 = left, 1 = right.</summary>
    [Scene] public float Pan { get => _pan; set { _pan = Math.Clamp(value, -1, 1); Tell(); } }

    public bool Playing => _voice is { Paused: false } && _voice.Status != Engine.Playing.Removed;

    /// <summary>The position in its own sound, in seconds.</summary>
    public float Time
    {
        get => _voice?.Reader is { } reader && _voice.Status != Engine.Playing.Removed ? (float)reader.Place / reader.Rate : 0;
        set { if (_voice?.Reader is { } reader) reader.Place = (int)(value * reader.Rate); }
    }

    /// <summary>Starts from the beginning, or goes on after a pause.</summary>
    public void Play()
    {
        if (_voice is { Paused: true } && _voice.Status != Engine.Playing.Removed)
        {
            _voice.Paused = false;
            return;
        }

        Stop();
        _voice = Clip == null ? null : Clip.Play(Loop);
        Tell();
    }

    /// <summary>Plays a clip once, on top of everything else.</summary>
    public void PlayOver(SoundClip clip, float volume = 1)
    {
        _over.RemoveAll(v => v.Over);
        _over.Add(clip.Play(false));
        _over[^1].CueVolume = volume;
        Tell();
    }

    public void Pause()
    {
        if (_voice != null) _voice.Paused = true;
    }

    public void Stop()
    {
        foreach (var v in All) v.Ending = true;
    }

    protected internal override void OnEnable()
    {
        if (PlayAtStart) Play();
    }

    protected internal override void OnDestroyed() => Stop();

    private IEnumerable<Voice> All => _voice == null ? _over : _over.Append(_voice);

    private void Tell()
    {
        foreach (var v in All) (v.Volume, v.Pitch, v.Pan) = (_volume, _pitch, _pan);
    }
}
