namespace Sixfold.Engine;

/// <summary>A list of cues and their waves. Short ones stay unpacked once they have been played.</summary>
public sealed class Sheet
{
    private readonly Dictionary<string, Cue> _cues;
    private readonly Dictionary<string, AsyncOp<Wave>> _unpacked = [];
    private readonly byte[] _bytes;
    private readonly int _start;
    private readonly string? _waves;

    internal Sheet(string name, byte[] bytes, string? waves)
    {
        (var cues, _start) = SheetFile.Read(bytes);
        (Name, _bytes, _waves) = (name, bytes, waves);
        _cues = cues.DistinctBy(c => c.Name).ToDictionary(c => c.Name);
        Cues = [.. _cues.Keys];
    }

    public string Name { get; }
    public IReadOnlyList<string> Cues { get; }
    public bool Has(string cue) => _cues.ContainsKey(cue);
    /// <summary>Seconds; 0 for an unknown cue.</summary>
    public float Length(string cue) => _cues.GetValueOrDefault(cue)?.Seconds ?? 0;

    /// <summary>Starts a cue. Null if there is none of that name.</summary>
    internal Voice? Play(string name, bool loop)
    {
        if (!_cues.TryGetValue(name, out var cue) || (cue.Streamed && _waves == null)) return null;
        var voice = Mixer.Start();
        (voice.Name, voice.CueVolume) = ($"{Name} {name}", cue.Volume);
        loop |= cue.Loop;
        voice.Once = loop ? null : cue;
        if (cue.Streamed)
        {
            voice.Reader = new WaveStream(() => Files.ReadPart(_waves!, cue.Offset, cue.Size), cue.Frames, cue.Rate, loop);
            return voice;
        }

        if (!_unpacked.TryGetValue(name, out var unpacked))
            _unpacked[name] = unpacked = Background.Run(
                $"cue {Name} {name}", () => new Wave(_bytes[(_start + cue.Offset)..(_start + cue.Offset + cue.Size)], cue.Frames));
        unpacked.Completed += op =>
        {
            voice.Reader = unpacked.Result?.Open(loop);
            if (op.Error == null) return;
            voice.Over = true;
            Log.Warn($"Cue {Name} {name}: {op.Error}");
        };
        return voice;
    }
}

/// <summary>The registered cue sheets. Relative paths are in the shipped content.</summary>
public static class Sheets
{
    private static readonly Dictionary<string, Sheet> Known = [];

    private static readonly HashSet<(string, string)> Missed = [];
    private static long _removedIn;

    static Sheets() => World.Resetting += () =>
    {
        Unheard = false;
        Known.Clear();
        Missed.Clear();
        _removedIn = -1;
    };

    internal static int Count => Known.Count;

    /// <summary>False, with a warning, when a file is missing or damaged. A sheet of the same name is replaced.</summary>
    public static bool Add(string name, string path, string? waves = null)
    {
        try
        {
            return Add(name, File.ReadAllBytes(Full(path)), waves);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Cue sheet {name}: {e.Message}");
            return false;
        }
    }

    public static bool Add(string name, byte[] data, string? waves = null)
    {
        try
        {
            Known[name] = new Sheet(name, data, string.IsNullOrEmpty(waves) ? null : Full(waves));
            return true;
        }
        catch (InvalidDataException e)
        {
            Log.Warn($"Cue sheet {name} {e.Message}");
            return false;
        }
    }

    /// <summary>Closes a sheet; what is already playing goes on.</summary>
    public static void Remove(string name)
    {
        if (Known.Remove(name)) _removedIn = Clock.Frame;
    }

    public static Sheet? Get(string name) => Known.GetValueOrDefault(name);

    /// <summary>Nobody listens and no sheet is open: missing cues are no fault.</summary>
    public static bool Unheard { get; set; }

    /// <summary>
    /// Warns once that there is no such cue, but not in a frame that closed a sheet: the clips of a scene that is leaving still run to its end.
    /// </summary>
    internal static void Miss(string sheet, string cue)
    {
        if (_removedIn == Clock.Frame) return;
        if (cue != "" && !Unheard && Missed.Add((sheet, cue)))
            Log.Warn(Known.ContainsKey(sheet) ? $"Cue sheet {sheet} has no cue '{cue}'" : $"There is no cue sheet '{sheet}' for the cue '{cue}'");
    }

    private static string Full(string path) => Path.Combine(Loop.Host.ContentFolder, path);
}
