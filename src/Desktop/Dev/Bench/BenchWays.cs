using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>
/// How long players wait, and what the game uses meanwhile. It plays in a window; without a desktop in a tiny one, which costs little to draw.
/// </summary>
[Command("bench ways", "[--against DIR] [--starts N]: plays tests/ways in a window, and prints how long players wait; "
    + "DIR is another built worktree to compare with, which must know the same script words")]
public static partial class BenchWays
{
    private const string Scripts = "tests/ways", Xvfb = "xvfb-run";
    private const string Start = "command > first lit picture", Mean = "memory, mean", Most = "memory, most", Began = "began";

    /// <summary>In the order of a visit; with several figures the worst counts.</summary>
    private static readonly (string What, string Unit, double? Goal)[] Rows =
    [
        (Start, "s", 0.7), ("first visits", "s", 0.5), ("first tabs", "s", 0.7), ("first room", "s", null),
        ("tab to tab", "s", 0.7), ("fight > decks", "s", 0.7), ("shop > room", "s", 0.8), ("room > home", "s", null), ("deck chosen > first hand", "s", 5),
        ("rest", "%", null), (Mean, "MB", null), (Most, "MB", null), ("own heap", "MB", 200), ("textures", "MB", 300),
    ];

    private static bool HasDesktop => !OperatingSystem.IsLinux() || Has("DISPLAY") || Has("WAYLAND_DISPLAY") || Has("SDL_VIDEO_DRIVER");

    public static int Run(Options o)
    {
        // Reported at once: nobody should wait minutes to find out.
        if (!HasDesktop && !(Environment.GetEnvironmentVariable("PATH") ?? "").Split(':').Any(folder => File.Exists(Path.Combine(folder, Xvfb))))
            throw new FileNotFoundException("Sixfold can't open a window: there is no desktop here. A made-up one will do: sudo apt-get install xvfb");
        string[] trees = o["against"] is { } other ? [Home.Root, Path.GetFullPath(other)] : [Home.Root];
        if (!File.Exists(Path.Combine(trees[^1], "dev"))) throw new FormatException($"--against: {trees[^1]} is no worktree");
        var told = trees.Select(tree => Measure(tree, o.Int("starts", 3))).ToArray();
        o.Out.WriteLine($"{"",-28}{string.Concat(trees.Select(tree => $"{Path.GetFileName(tree),12}"))}{"goal",12}");
        foreach (var (what, unit, goal) in Rows)
        {
            string Cell(double? value) => value is { } v ? string.Create(CultureInfo.InvariantCulture, $"{Math.Round(v, unit == "s" ? 2 : 0)} {unit}") : "";
            var cells = told.Select(figures => $"{Cell(figures.TryGetValue(what, out var all) ? all.Max() : null),12}");
            o.Out.WriteLine($"{what,-28}{string.Concat(cells)}{Cell(goal),12}");
        }

        return told.All(figures => figures.ContainsKey("deck chosen > first hand")) ? 0 : 1;
    }

    private static Dictionary<string, List<double>> Measure(string tree, int starts)
    {
        var figures = new Dictionary<string, List<double>>();
        void Note(string what, double value) => (figures.TryGetValue(what, out var all) ? all : figures[what] = []).Add(value);
        var ahead = Path.Combine(tree, "scripts/ahead.sh");
        if (File.Exists(ahead)) Process.Start(ahead).WaitForExit();
        var data = Directory.CreateTempSubdirectory("sixfold-ways-");
        // The first start has to fetch everything, and starts the server.
        var lit = Enumerable.Range(0, starts + 1).Select(_ => Play(tree, "start.txt", data.FullName, static (_, _) => { })).Skip(1).Order().ToArray();
        Note(Start, lit[lit.Length / 2]);
        var sizes = new List<double>();
        Play(tree, "tour.txt", data.FullName, (line, game) =>
        {
            if (Way().Match(line) is { Success: true } way) Note(way.Groups[1].Value, Number(way.Groups[2].Value));
            if (line.StartsWith("rest ", StringComparison.Ordinal) && line.EndsWith('%')) Note("rest", Number(line.Split(' ')[1]));
            foreach (Match part in Held().Matches(line)) Note(part.Groups[1].Value, Number(part.Groups[2].Value));
            if (line.StartsWith("wait ", StringComparison.Ordinal) && SizeOf(game) is > 0 and var size) sizes.Add(size);
        });
        if (sizes.Count > 0) Note(Mean, sizes.Average());
        if (sizes.Count > 0) Note(Most, sizes.Max());
        data.Delete(true);
        return figures;
    }

    /// <summary>Seconds until the game reports its first lit picture.</summary>
    private static double Play(string tree, string script, string data, Action<string, Process> hear)
    {
        // Older programs don't know the last word.
        var text = File.ReadAllText(Path.Combine(Home.Root, Scripts, script));
        var file = Path.Combine(data, script);
        File.WriteAllText(file, tree == Home.Root ? text : text.Replace("\nmemory", "", StringComparison.Ordinal));
        string[] play = [Path.Combine(tree, "play"), "--script", file, "--data", data];
        string[] command = HasDesktop ? play : [Xvfb, "-a", "-s", "-screen 0 200x300x24", "sh", "-c", $"echo {Began}; exec \"$@\"", "sh", .. play];
        var watch = Stopwatch.StartNew();
        var lit = double.NaN;
        using var game = Process.Start(new ProcessStartInfo(command[0], command[1..]) { RedirectStandardOutput = true })!;
        while (game.StandardOutput.ReadLine() is { } line)
        {
            // The made-up desktop's own start doesn't count.
            if (line == Began) watch.Restart();
            if (line.StartsWith("lit ", StringComparison.Ordinal)) lit = watch.Elapsed.TotalSeconds;
            hear(line, game);
        }

        game.WaitForExit();
        return lit;
    }

    /// <summary>The size in MB of the largest program that the command has started: the game itself.</summary>
    private static double SizeOf(Process command) =>
        Process.GetProcessesByName("dotnet").Where(program => program.Id != Environment.ProcessId)
            .Select(program => SizeSince(program, command.StartTime)).DefaultIfEmpty().Max();

    private static double SizeSince(Process program, DateTime start)
    {
        try
        {
            return program.StartTime >= start ? program.WorkingSet64 / 1e6 : 0;
        }
        catch (Exception e) when (e is InvalidOperationException or System.ComponentModel.Win32Exception)
        {
            // It has ended in the meantime.
            return 0;
        }
    }

    private static bool Has(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    [GeneratedRegex("^way \"(.+)\" ([0-9.]+) s,")]
    private static partial Regex Way();

    [GeneratedRegex("(own heap|textures) ([0-9]+) MB")]
    private static partial Regex Held();
}
