using System.Diagnostics;
using System.Reflection;

namespace Sixfold.Game.FightLab;

/// <summary>
/// Plays many fights on all cores. A process plays one fight at a time, so each core gets one with the same arguments and its share:
/// <c>--part 1/4</c> plays the second of every four. Lines that a worker prints before a result begin with a space.
/// </summary>
public static class Batch
{
    /// <summary>The fewest fights for which starting a process pays off.</summary>
    private const int Share = 10;

    /// <summary>The results in the order of the jobs.</summary>
    public static IEnumerable<string> Play<T>(Options o, IReadOnlyList<T> jobs, Func<T, string> play)
    {
        var workers = Math.Min(Environment.ProcessorCount, jobs.Count / Share);
        if (o["part"] is { } part)
        {
            var words = part.Split('/');
            var (first, step) = (int.Parse(words[0]), int.Parse(words[1]));
            return Enumerable.Range(0, jobs.Count).Where(i => i % step == first).Select(i => play(jobs[i]));
        }

        // The workers read all options.
        if (workers > 1)
            foreach (var name in o.Idle.ToArray()) o.Has(name);
        return workers < 2 || Program == null ? jobs.Select(play) : Merge(o, [.. Enumerable.Range(0, workers).Select(i => Start(i, workers))], jobs.Count);
    }

    /// <summary>Tests run in a program that knows no commands.</summary>
    private static string? Program => Assembly.GetEntryAssembly() is { } entry && entry.GetName().Name == "Sixfold.Desktop" ? entry.Location : null;

    private static Process Start(int part, int of)
    {
        string[] words = [Program!, .. Environment.GetCommandLineArgs().Skip(1), "--part", $"{part}/{of}"];
        var start = new ProcessStartInfo(Environment.ProcessPath!, words) { RedirectStandardOutput = true };
        // A worker lives for seconds only, and memory is plentiful.
        start.Environment["DOTNET_GCgen0size"] = "0x4000000";
        return Process.Start(start)!;
    }

    private static IEnumerable<string> Merge(Options o, Process[] workers, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var worker = workers[i % workers.Length];
            string? line;
            while ((line = worker.StandardOutput.ReadLine())?.StartsWith(' ') == true) o.Out.WriteLine(line);
            yield return line ?? throw new InvalidOperationException($"Worker {i % workers.Length} ended early, with status {Status(worker)}");
        }

        foreach (var worker in workers) worker.Dispose();
    }

    private static int Status(Process worker)
    {
        worker.WaitForExit();
        return worker.ExitCode;
    }
}
