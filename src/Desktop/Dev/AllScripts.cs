using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Plays tests/scripts, several at once in programs of their own, and notes what they reach.</summary>
[Command("scripts", "[NAME …] [--jobs N] [--seed N] [--seeds COUNT] [--apart +1h] [--ears] [--eyes]: "
    + "plays the named scripts of tests/scripts side by side, or all, with COUNT seeds from the given one on; "
    + "prints what failed, and which took longest; --ears and --eyes as in ./dev script")]
public static class AllScripts
{
    private const int Slowest = 5, Patience = 600;
    private const string End = "--- end of script";
    /// <summary>Scripts whose names begin like this are one player's, and follow each other on the same folder.</summary>
    private const string OnePlayer = "month-";
    private static readonly string[] First = ["storm", "wander", "first-hour", "killed", "board", "season-board", "impatient-hour", "impatient-lessons"];

    private sealed record Played(string Name, int Seed, double Seconds, string? Failure);

    public static int Run(Options o)
    {
        if (o.Has("plays")) return PlayAsTold(o);
        var all = Directory.GetFiles(Path.Combine(Home.Root, "tests/scripts"), "*.txt");
        // Nothing played would look like nothing failed.
        if (o.Words.FirstOrDefault(name => !all.Any(file => Path.GetFileNameWithoutExtension(file) == name)) is { } unknown)
            throw new FormatException($"There is no tests/scripts/{unknown}.txt");
        var scripts = all.Where(file => o.Words.Count == 0 || IsWanted(Path.GetFileNameWithoutExtension(file), o.Words))
            // Long scripts start early, so that nobody waits for the last one alone.
            .OrderByDescending(file => First.Contains(Path.GetFileNameWithoutExtension(file))).ThenByDescending(file => new FileInfo(file).Length).ToArray();
        if (o.Words.Count == 0 && Directory.Exists(UiUnseen.Folder)) Directory.Delete(UiUnseen.Folder, true);
        var results = new ConcurrentBag<Played>();
        var senses = Senses(o);
        // A script waits for another one only if it continues from there.
        var groups = scripts.GroupBy(script => Path.GetFileName(script).StartsWith(OnePlayer, StringComparison.Ordinal) ? OnePlayer : script);
        var seeds = Enumerable.Range(o.Int("seed", 1), o.Int("seeds", 1));
        var waiting = new ConcurrentQueue<(string[] Scripts, int Seed)>(
            seeds.SelectMany(seed => groups.Select(group => (group.Order(StringComparer.Ordinal).ToArray(), seed))));
        Task.WaitAll([.. Enumerable.Range(0, Math.Min(waiting.Count, o.Int("jobs", Environment.ProcessorCount))).Select(_ => Task.Factory.StartNew(
            () => Play(waiting, results, o["apart"], senses), TaskCreationOptions.LongRunning))]);
        foreach (var alike in results.Where(r => r.Failure != null).OrderBy(r => r.Name, StringComparer.Ordinal).ThenBy(r => r.Seed)
            .GroupBy(r => (r.Name, End: WhereItEnded(r.Failure!))))
            o.Out.WriteLine($"{alike.Key.Name}{(seeds.Count() > 1 ? $" (seed {string.Join(", ", alike.Select(r => r.Seed))})" : "")}:\n{alike.First().Failure}");
        var longest = results.OrderByDescending(r => r.Seconds).Take(Slowest);
        o.Out.WriteLine("longest: " + string.Join(", ", longest.Select(r => string.Create(CultureInfo.InvariantCulture, $"{r.Name} {r.Seconds:0} s"))));
        o.Out.WriteLine($"{results.Count(r => r.Failure == null)} scripts passed, {results.Count(r => r.Failure != null)} failed");
        return results.All(r => r.Failure == null) ? 0 : 1;
    }

    /// <summary>Whether a script is wanted, or a wanted one continues from it.</summary>
    private static bool IsWanted(string name, IReadOnlyList<string> wanted) => wanted.Contains(name)
        || (name.StartsWith(OnePlayer, StringComparison.Ordinal)
            && wanted.Any(later => later.StartsWith(OnePlayer, StringComparison.Ordinal) && string.CompareOrdinal(name, later) < 0));

    private static string[] Senses(Options o) => [.. new[] { "--ears", "--eyes" }.Where(sense => o.Has(sense[2..]))];

    /// <summary>Random players get stuck in the same place by different routes.</summary>
    private static string WhereItEnded(string failure) => failure[Math.Max(0, failure.LastIndexOf("\n  scene ", StringComparison.Ordinal))..];

    private static void Play(ConcurrentQueue<(string[] Scripts, int Seed)> waiting, ConcurrentBag<Played> results, string? apart, string[] senses)
    {
        Player? player = null;
        while (waiting.TryDequeue(out var next))
        {
            var (scripts, seed) = next;
            var folder = scripts.Length > 1 ? Directory.CreateTempSubdirectory("sixfold-month-") : null;
            foreach (var script in scripts)
            {
                if (player is not { Lives: true }) player = new(senses);
                results.Add(player.Play(script, seed, apart, folder?.FullName));
                if (senses.Length == 0) continue;
                // Each graphics device leaves 150 MB behind.
                player.Dispose();
                player = null;
            }

            folder?.Delete(true);
        }

        player?.Dispose();
    }

    /// <summary>A program that plays one script after the other: what the first has warmed up serves them all.</summary>
    private sealed class Player : IDisposable
    {
        private readonly Process _game;

        public Player(string[] senses)
        {
            var start = new ProcessStartInfo(
                Environment.ProcessPath!, [typeof(AllScripts).Assembly.Location, "scripts", "--plays", .. senses])
            { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true };
            start.Environment[Seen.Variable] = UiUnseen.Folder;
            _game = Process.Start(start)!;
            _game.ErrorDataReceived += static (_, _) => { };
            _game.BeginErrorReadLine();
        }

        public Played Play(string script, int seed, string? apart, string? folder)
        {
            var began = Stopwatch.StartNew();
            _game.StandardInput.WriteLine($"{script}|{seed}|{apart}|{folder}");
            var told = new List<string>();
            using (new Timer(_ => _game.Kill(entireProcessTree: true), null, Patience * 1000, Timeout.Infinite))
                while (_game.StandardOutput.ReadLine() is { } line && line != End) told.Add(line);
            var failure = !_game.HasExited && told is [.., "ok"]
                ? null
                : string.Join('\n', told.TakeLast(12).Select(line => "  " + line))
                    + (_game.HasExited ? $"\n  hasn't ended after {Patience} s, or broke down" : "");
            return new(Path.GetFileNameWithoutExtension(script), seed, began.Elapsed.TotalSeconds, failure);
        }

        public bool Lives => !_game.HasExited;

        public void Dispose()
        {
            _game.StandardInput.Close();
            _game.WaitForExit();
            _game.Dispose();
        }
    }

    /// <summary>The other end. Each line has a script, its seed, and perhaps how far the clocks are apart and a folder.</summary>
    private static int PlayAsTold(Options o)
    {
        var senses = Senses(o);
        while (Console.In.ReadLine()?.Split('|') is [var script, var seed, var apart, var folder])
        {
            string[] clocks = apart == "" ? [] : ["--apart", apart], data = folder == "" ? [] : ["--data", folder];
            ScriptCommand.Run(new([script, "--blind", "--seed", seed, .. clocks, .. data, .. senses], o.Out));
            o.Out.WriteLine(End);
            o.Out.Flush();
        }

        return 0;
    }
}
