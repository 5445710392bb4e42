using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>
/// Lists of cues, one per line: name, instrument and what it plays; then loop, stream (for long ones) and how loud it is:
/// volume=0.8, or level=-14 in decibels as people hear it, from which the volume is worked out.
/// They become separate files, not parts of bundles: the mixer reads them itself.
/// </summary>
public sealed class CueSheets : Kind
{
    public override string[] Code => [$"Kinds/{nameof(CueSheets)}.cs", "Sound", "../Engine/Sound/SheetFile.cs"];

    public override IEnumerable<Unit> Units(string content) => Find(content, "sound", "*.sheet").Select(f => new Unit(f, [f, .. Others(content, f)]));

    /// <summary>The scores and shared lines beside a sheet, if it uses any.</summary>
    private static IEnumerable<string> Others(string content, string sheet) =>
        File.ReadLines(Path.Combine(content, sheet))
            .Any(l => l.StartsWith("include ", StringComparison.Ordinal) || l.Contains(" song ", StringComparison.Ordinal))
            ? Find(content, Path.GetDirectoryName(sheet)!, "*.song").Concat(Find(content, Path.GetDirectoryName(sheet)!, "*.cues"))
            : [];

    public override void Build(string content, Unit unit, Pack pack)
    {
        var problems = new List<Problem>();
        var cues = Read(Path.Combine(content, unit.Files[0]), problems, (cue, sound) => (cue, OggWriter.Write(sound, cue.Loop)));
        if (problems.Count > 0) throw new InvalidDataException(string.Join('\n', problems));
        var (list, waves) = SheetFile.Write([.. cues]);
        var name = "atom/" + Path.GetFileNameWithoutExtension(unit.Files[0]);
        // Sounds for the time before any download come with the program, too.
        foreach (var path in unit.Files[0].StartsWith("sound/boot/", StringComparison.Ordinal) ? new[] { name, "mw/" + name } : [name])
        {
            pack.File(path + ".acb", list);
            if (waves.Length > 0) pack.File(path + ".awb", waves);
        }
    }

    public override bool Takes(string path) => path.EndsWith(".sheet", StringComparison.Ordinal);

    public override IEnumerable<Problem> Check(string content, IReadOnlyList<string> paths)
    {
        var problems = new List<Problem>();
        foreach (var path in paths) Read(path, problems, (cue, _) => cue);
        return problems;
    }

    /// <summary>Calls <paramref name="make"/> for each faultless sound and keeps only the result: a whole sheet of music would be too large.</summary>
    internal static List<T> Read<T>(string path, List<Problem> problems, Func<Cue, Pcm, T> make)
    {
        var folder = Path.GetDirectoryName(path)!;
        var cues = Lines(path, problems).AsParallel().AsOrdered().Select(line => Read(line, folder, make)).ToArray();
        problems.AddRange(cues.Select(c => c.Problem).OfType<Problem>());
        return [.. cues.Where(c => c.Problem is null).Select(c => c.Made)];
    }

    private static (T Made, Problem? Problem) Read<T>((string Path, int Number, string[] Words) line, string folder, Func<Cue, Pcm, T> make)
    {
        try
        {
            var (cue, sound) = Read(line.Words, folder);
            return sound.Fault(cue.Loop) is { } fault ? (default!, new(line.Path, line.Number, $"{cue.Name} {fault}")) : (make(cue, sound), null);
        }
        catch (FormatException e)
        {
            return (default!, new(line.Path, line.Number, e.Message));
        }
    }

    private static (string Path, int Number, string[] Words)[] Lines(string path, List<Problem> problems)
    {
        try
        {
            return [.. SoundText.Read(path)];
        }
        catch (FormatException e)
        {
            problems.Add(new(path, 0, e.Message));
            return [];
        }
    }

    private static (Cue, Pcm) Read(string[] words, string folder)
    {
        if (words.Length < 2) throw new FormatException($"cue '{words[0]}' has no instrument");
        bool loop = words.Contains("loop"), stream = words.Contains("stream");
        var played = words[2..].Where(w => w is not ("loop" or "stream"))
            .Where(w => !w.StartsWith("volume=", StringComparison.Ordinal) && !w.StartsWith("level=", StringComparison.Ordinal)).ToArray();
        var sound = Instrument.Play(words[1], played, folder);
        var volume = Number(words, "level=") is { } level ? Loudness.VolumeFor(sound, level) : Number(words, "volume=") ?? 1;
        return (new Cue(words[0], sound.Frames, sound.Rate) { Volume = volume, Loop = loop, Streamed = stream }, sound);
    }

    private static float? Number(string[] words, string key) =>
        Array.Find(words, w => w.StartsWith(key, StringComparison.Ordinal)) is { } word ? Instrument.Number(word[key.Length..]) : null;
}
