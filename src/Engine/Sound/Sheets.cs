namespace Sixfold.Engine;

public enum Playing { Removed, Preparing, Playing }

/// <summary>A list of cues and their waves.</summary>
public sealed class Sheet
{
    public string Name { get; init; } = "";
    public IReadOnlyList<string> Cues { get; init; } = [];
    public bool Has(string cue) => Cues.Contains(cue);
    /// <summary>Seconds; 0 for an unknown cue.</summary>
    public float Length(string cue) => 0;
}

/// <summary>The registered cue sheets. Relative paths lie in the shipped content.</summary>
public static class Sheets
{
    public static bool Add(string name, string path, string? waves = null) => false;
    public static bool Add(string name, byte[] data, string? waves = null) => false;
    public static void Remove(string name) { }
    public static Sheet? Get(string name) => null;

    internal static void Advance() { }
}
