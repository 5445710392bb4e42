using System.Collections.Concurrent;
using System.Diagnostics;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Builds the units whose sources changed, side by side, and packs everything into bundles. Without kinds named: all.</summary>
public sealed class Builder(string content, string output, TextWriter log, params Kind[] kinds)
{
    private readonly UnitCache _cache = new(content == Home.Sources ? UnitCache.Shared : output.TrimEnd('/') + "-units", content);

    /// <summary>How many units were built; -1 when something failed. Then nothing is packed.</summary>
    public int Run()
    {
        var watch = Stopwatch.StartNew();
        using var turn = Turn();
        var units = (kinds.Length > 0 ? kinds : Kind.All).AsParallel().AsOrdered()
            .SelectMany(k => k.Units(content).Select(u => (Kind: k, Unit: u, Key: _cache.KeyOf(k, u)))).ToArray();
        var due = units.Where(u => !_cache.Has(u.Key)).ToArray();
        var result = new Output(output);
        var state = Output.Digest(units.Select(u => u.Key));
        if (result.IsFrom(state))
        {
            log.WriteLine("nothing to do");
            return 0;
        }

        var errors = new ConcurrentBag<string>();
        using (var progress = new Progress(due.Length)) Parallel.ForEach(due, u =>
        {
            try
            {
                var pack = new Pack();
                _cache.Build(u.Kind, u.Unit, pack);
                _cache.Write(_cache.KeyOf(u.Kind, u.Unit), pack);
            }
            catch (Exception e)
            {
                var text = e is InvalidDataException or FormatException ? e.Message : e.ToString();
                errors.Add(text.StartsWith(u.Unit.Name, StringComparison.Ordinal) ? text : $"{u.Unit.Name}: {text}");
            }

            progress.Step();
        });
        foreach (var e in errors.Order(StringComparer.Ordinal)) log.WriteLine(e);
        if (!errors.IsEmpty) return -1;
        units = [.. units.AsParallel().AsOrdered().Select(u => u with { Key = _cache.KeyOf(u.Kind, u.Unit) })];
        state = Output.Digest(units.Select(u => u.Key));
        foreach (var g in due.GroupBy(u => u.Kind)) log.WriteLine($"{g.Key.GetType().Name,-12} {g.Count()} of {units.Count(u => u.Kind == g.Key)} built");
        _cache.ForgetOld();

        try
        {
            new Packing(result).Write([.. units.SelectMany(u => _cache.Read(u.Key))]);
        }
        catch (InvalidDataException e)
        {
            log.WriteLine(e.Message);
            return -1;
        }

        log.WriteLine($"{result.Written} of {result.Count} files written in {watch.Elapsed.TotalSeconds:0.0} s");
        result.Finish(state);
        return due.Length;
    }

    /// <summary>Waits until nobody else builds into this folder. Who ends, however that happens, gives the turn back.</summary>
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
