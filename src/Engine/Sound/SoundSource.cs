namespace Sixfold.Engine;

public enum Playing { Removed, Preparing, Playing }

/// <summary>A sound that was started. Handle 0, a missing sheet and a missing cue count as removed.</summary>
public readonly struct Playback(uint id)
{
    public uint Id { get; } = id;
    public Playing Status => Mixer.Find(Id)?.Status ?? Playing.Removed;
    public bool Paused => Mixer.Find(Id)?.Paused ?? false;
    /// <summary>How loud it was in the last moment, 0 to 1, after volume.</summary>
    public float Level => Mixer.Find(Id)?.Level ?? 0;
    /// <summary>How long it has been heard, without pauses.</summary>
    public float Seconds => (Mixer.Find(Id)?.Heard ?? 0) / (float)Mixer.Rate;

    /// <summary>Starts a tune at the current position of another one. Only before it is heard.</summary>
    public void GoOnFrom(Playback other)
    {
        if (Mixer.Find(Id)?.Reader is WaveStream tune && Mixer.Find(other.Id) is { Reader: WaveStream before } voice)
            tune.Place = before.Place + (int)((long)voice.Heard * tune.Rate / Mixer.Rate);
    }

    /// <summary>Starts a tune at this fraction of its length. Only before it is heard.</summary>
    public void BeginAt(float part)
    {
        if (Mixer.Find(Id)?.Reader is WaveStream tune) tune.Place = (int)(part * tune.Frames);
    }

    public void Pause(bool on)
    {
        if (Mixer.Find(Id) is { } voice) voice.Paused = on;
    }

    public void SetVolume(float volume)
    {
        if (Mixer.Find(Id) is { } voice) voice.Volume = volume;
    }

    /// <summary><paramref name="now"/>: without the short fade that keeps it from clicking.</summary>
    public void Stop(bool now = false)
    {
        if (Mixer.Find(Id) is not { } voice) return;
        voice.Ending = true;
        voice.Over |= now;
    }
}

/// <summary>Plays cues, several at once. Changes of volume and pitch also reach what is already playing.</summary>
public sealed class SoundSource : Component
{
    private readonly List<Voice> _voices = [];
    private float _volume = 1, _pitch;

    [Scene] public string Sheet { get; set; } = "";
    [Scene] public string Cue { get; set; } = "";
    [Scene] public float Volume { get => _volume; set { _volume = value; Tell(); } }
    /// <summary>In cents; 0 = unchanged.</summary>
    [Scene] public float Pitch { get => _pitch; set { _pitch = value; Tell(); } }
    /// <summary>Some cues loop by themselves, whatever this says.</summary>
    [Scene] public bool Loop { get; set; }
    /// <summary>Starts whenever the object is shown.</summary>
    [Scene] public bool PlayAtStart { get; set; }

    /// <summary>Playing while any of its sounds is.</summary>
    public Playing Status => _voices.Select(v => v.Status).DefaultIfEmpty().Max();
    /// <summary>How loud it was in the last moment, 0 to 1.</summary>
    internal float Level => MathF.Sqrt(_voices.Where(v => !v.Over).Sum(v => v.Level * v.Level));

    /// <summary>The amplitude at which half the volume sounds half as loud: less than a third.</summary>
    public static float Amplitude(float volume) => MathF.Pow(volume, 1.66f);

    /// <summary>Works on a disabled source too; what was already playing goes on.</summary>
    public Playback Play()
    {
        _voices.RemoveAll(v => v.Over);
        if (Sheets.Get(Sheet)?.Play(Cue, Loop) is not { } voice)
        {
            Sheets.Miss(Sheet, Cue);
            return default;
        }

        // Ten cards that move at once sound like one: the same wave ten times over would drown out everything else.
        if (voice.Once != null && _voices.Exists(v => v.Once == voice.Once && v.HasJustBegun)) voice.CueVolume = 0;
        _voices.Add(voice);
        Tell();
        return new(voice.Id);
    }

    public void Stop()
    {
        foreach (var v in _voices) v.Ending = true;
    }

    /// <summary>Pauses what is playing now; what starts later isn't paused.</summary>
    public void Pause(bool on)
    {
        foreach (var v in _voices) v.Paused = on;
    }

    protected internal override void OnEnable()
    {
        if (PlayAtStart) Play();
    }

    protected internal override void OnDestroyed() => Stop();

    private void Tell()
    {
        foreach (var v in _voices) (v.Volume, v.Pitch) = (Amplitude(_volume), MathF.Pow(2, _pitch / 1200));
    }
}
