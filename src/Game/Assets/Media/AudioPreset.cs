namespace Plinth.Media.Middleware;

public enum AudioGroup
{
    Music,
    Sound,
    Voice,
}

/// <summary>How new music takes the place of the old.</summary>
public enum CueingType
{
    /// <summary>At once.</summary>
    Plain,
    /// <summary>The old one fades out, then the new one in.</summary>
    Gorge,
    /// <summary>The old one fades out, the new one starts at full level.</summary>
    Cliff,
    /// <summary>One rises as the other falls.</summary>
    Ridge,
}

/// <summary>A request for music; one without a cue stops it.</summary>
public sealed class AudioPreset(string cueSheetName, string cueName, float volume = 1) : IMusicRequest
{
    public AudioPreset(string cueSheetName, string cueName, CueingType cueing, float duration, float volume) : this(cueSheetName, cueName, volume) =>
        (CueingType, Duration) = (cueing, duration);

    public string CueSheetName { get; set; } = cueSheetName;
    public string CueName { get; set; } = cueName;
    public float Volume { get; set; } = Math.Clamp(volume, 0, 1);
    public CueingType CueingType { get; set; }
    public float Duration { get; set; } = 0.25f;
    /// <summary>Starts at the position that the previous music has reached: both are the same tune on different instruments.</summary>
    public bool GoesOn { get; set; }
    /// <summary>The fraction of its length at which it starts.</summary>
    public float Beginning { get; set; }

    bool IMusicRequest.IsSame(IMusicRequest other) => other is AudioPreset a && a.CueSheetName == CueSheetName && a.CueName == CueName;
}
