namespace Plinth.Media.Middleware;

/// <summary>A registered cue sheet and how often it was registered: from files, or from bytes in memory.</summary>
public sealed class CueRecord
{
    public int ReferencedCount = 1;
    public string Name = "";
    public string? AcbPath, AwbPath;
    public byte[]? AcbData;

    public CueRecord Clone() => (CueRecord)MemberwiseClone();

    /// <summary>Hands the sheet to the engine.</summary>
    internal bool Load() => AcbPath != null ? Sheets.Add(Name, AcbPath, AwbPath) : Sheets.Add(Name, AcbData!, AwbPath);
}

public sealed class CueMapPair : InspectableKvp<string, CueRecord>;

public sealed class CueMap : InspectableMap<string, CueRecord, CueMapPair>
{
    /// <summary>True when the sheet is new; otherwise it only gains a reference.</summary>
    public bool AddCue(string name, string acbPath, string? awbPath) => Add(new() { Name = name, AcbPath = acbPath, AwbPath = awbPath });
    public bool AddCue(string name, byte[] acbData, string? awbPath) => Add(new() { Name = name, AcbData = acbData, AwbPath = awbPath });

    /// <summary>True when that was the last reference.</summary>
    public bool RemoveCue(string name) => this[name] is { } record && --record.ReferencedCount <= 0 && Remove(name, true);

    private bool Add(CueRecord record)
    {
        if (Add(record.Name, record, true)) return true;
        this[record.Name]!.ReferencedCount++;
        return false;
    }
}
