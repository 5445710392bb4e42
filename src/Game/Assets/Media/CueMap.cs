namespace Plinth.Media.Middleware;

/// <summary>A registered cue sheet and how often it was registered.</summary>
public sealed class CueRecord
{
    public int ReferencedCount;
    public string Name = "";
    public string? AcbPath, AwbPath;
    public byte[]? AcbData;

    public CueRecord Clone() => (CueRecord)MemberwiseClone();
}

public sealed class CueMapPair : InspectableKvp<string, CueRecord>;

public sealed class CueMap : InspectableMap<string, CueRecord, CueMapPair>
{
    /// <summary>True when the sheet is new; otherwise it only gains a reference.</summary>
    public bool AddCue(string name, string acbPath, string? awbPath) => NotBuilt.Answer(false);
    public bool AddCue(string name, byte[] acbData, string? awbPath) => NotBuilt.Answer(false);

    /// <summary>True when that was the last reference.</summary>
    public bool RemoveCue(string name) => NotBuilt.Answer(false);
}
