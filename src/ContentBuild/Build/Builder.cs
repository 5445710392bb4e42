using System.Collections.Concurrent;
using System.Diagnostics;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Builds the units whose sources have changed, in parallel, and packs everything into bundles. Without kinds: all of them.</summary>
public sealed class Builder(string content, string output, TextWriter log, params Kind[] kinds)
{
    /// <summary>Memory for each of the parallel jobs. A large picture takes half of it; the rest is for other programs.</summary>
    private const long MemoryOfOne = 400 << 20;

    /// <summary>Left to itself, the thread pool starts more and more long jobs at once, and their pictures fill the memory.</summary>
    private static readonly ParallelOptions SideBySide = new()
    {
        MaxDegreeOfParallelism = (int)Math.Clamp(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / MemoryOfOne, 1, Environment.ProcessorCount),
    };

    private readonly UnitCache _cache = new(content == Home.Sources ? UnitCache.Shared : output.TrimEnd('/') + "-units", content);

    /// <summary>
    /// What painted units gave in an earlier run. Someone waiting for a word or a number that they have just changed makes do with these old pictures.
    /// </summary>
    public Dictionary<(Kind, string), string>? Painted { get; init; }

    /// <summary>Whether to run to the end even if nothing has changed, so that the next run finds its code warmed up.</summary>
    public bool Rehearses { get; init; }

    /// <summary>How many units made do with an old picture.</summary>
    public int Late { get; private set; }

    /// <summary>How many units were built; -1 if something failed, and then nothing is packed.</summary>
    public int Run()
    {
        var watch = Stopwatch.StartNew();
        using var turn = Turn();
        (Kind Kind, Unit Unit, string? Key)[] units;
        try
        {
            units = [.. (kinds.Length > 0 ? kinds : Kind.All).AsParallel().AsOrdered()
                .SelectMany(k => k.Units(content).Select(u => (k, u, _cache.Find(k, u))))];
        }
        catch (AggregateException e)
        {
            foreach (var text in e.InnerExceptions.Select(Told).Distinct()) log.WriteLine(text);
            return -1;
        }

        if (Painted != null) TakeOld(units, Painted);
        var due = Enumerable.Range(0, units.Length).Where(i => units[i].Key == null).ToArray();
        var result = new Output(output);
        if (!Rehearses && due.Length == 0 && result.IsFrom(State()))
        {
            log.WriteLine("nothing to do");
            return 0;
        }

        var errors = new ConcurrentBag<string>();
        // One at a time: with larger portions, some threads would still have long jobs ahead when the others are done.
        var oneByOne = Partitioner.Create(due, EnumerablePartitionerOptions.NoBuffering);
        using (var progress = new Progress(due.Length)) Parallel.ForEach(oneByOne, SideBySide, i =>
        {
            var (kind, unit, _) = units[i];
            try
            {
                units[i].Key = _cache.Build(kind, unit);
            }
            catch (Exception e)
            {
                var text = Told(e);
                errors.Add(text.StartsWith(unit.Name, StringComparison.Ordinal) ? text : $"{unit.Name}: {text}");
            }

            progress.Step();
        });
        foreach (var e in errors.Order(StringComparer.Ordinal)) log.WriteLine(e);
        if (!errors.IsEmpty) return -1;
        foreach (var g in due.GroupBy(i => units[i].Kind))
            log.WriteLine($"{g.Key.GetType().Name,-12} {g.Count()} of {units.Count(u => u.Kind == g.Key)} built");
        if (Painted == null) _cache.ForgetOld();

        try
        {
            new Packing(result).Write([.. units.AsParallel().AsOrdered().SelectMany(u => _cache.Read(u.Key!))]);
        }
        catch (InvalidDataException e)
        {
            log.WriteLine(e.Message);
            return -1;
        }

        log.WriteLine($"{result.Written} of {result.Count} files written in {watch.Elapsed.TotalSeconds:0.0} s");
        result.Finish(State());
        return due.Length;

        string State() => Output.Digest(units.Select(u => u.Key!));
    }

    private void TakeOld((Kind Kind, Unit Unit, string? Key)[] units, Dictionary<(Kind, string), string> painted)
    {
        foreach (ref var u in units.AsSpan())
        {
            if (u.Kind is not Art.Painting) continue;
            if (u.Key != null) painted[(u.Kind, u.Unit.Name)] = u.Key;
            else if (painted.TryGetValue((u.Kind, u.Unit.Name), out u.Key)) Late++;
        }
    }

    /// <summary>A mistake in a source names its place; anything else is a fault of this program and needs its stack trace.</summary>
    private static string Told(Exception e) => e is InvalidDataException or FormatException ? e.Message : e.ToString();

    /// <summary>Waits until no other build writes to this folder. The lock is released when the program ends, however that happens.</summary>
    private FileStream Turn()
    {
        var path = output.TrimEnd('/') + ".lock";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        while (true)
        {
            try
            {
                return new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(path))
            {
                Thread.Sleep(50);
            }
        }
    }
}
