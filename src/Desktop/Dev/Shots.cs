using System.Collections.Concurrent;
using System.Diagnostics;
using Sixfold.Engine;
using Sixfold.Game.Debug.MadeUp;

namespace Sixfold.Desktop;

/// <summary>
/// Pictures of everything that players see in an area, and all of them side by side. <c>tests/scripts/AREA.shots</c> lists what is shown, one name per line:
/// a script, or a made-up screen or scene.
/// </summary>
[Command("shots", "[AREA DIR] [--seed N]: plays what tests/scripts/AREA.shots lists for an area of the game, and saves the pictures; index.png shows them all")]
public static class Shots
{
    private const int Columns = 8, Width = 320, Height = 568, MostAtOnce = 4;

    private static string Scripts => Path.Combine(Home.Root, "tests/scripts");

    public static int Run(Options o)
    {
        var list = Path.Combine(Scripts, o.Word(0) + ".shots");
        if (!File.Exists(list) || o.Word(1) == "")
        {
            var lists = Directory.GetFiles(Scripts, "*.shots").Select(Path.GetFileNameWithoutExtension).Order(StringComparer.Ordinal);
            o.Out.WriteLine($"./dev shots {string.Join('|', lists)} DIR");
            return 2;
        }

        var folder = Directory.CreateDirectory(o.Word(1)).FullName;
        foreach (var old in Directory.GetFiles(folder, "*.png")) File.Delete(old);
        var names = File.ReadAllLines(list).Select(line => line.Split("# ")[0].Trim()).Where(name => name != "").ToArray();
        var scripts = names.Where(IsScript).Select(name => Path.Combine(Scripts, name)).ToArray();
        var alone = Alone([.. names.Where(name => !IsScript(name))]);
        string[] how = ["--seed", $"{o.Int("seed", 1)}", "--shots", folder];

        // Each script is a game of its own, so some play at the same time. A game that is done makes room for the next one.
        var others = Task.Run(() => Partitioner.Create(scripts, loadBalance: true).AsParallel()
            .WithDegreeOfParallelism(Math.Clamp(Environment.ProcessorCount / 2, 1, MostAtOnce))
            .Select(script => Play(script, how))
            .FirstOrDefault(failure => failure != null));
        var failure = alone.Count == 0 ? null : ScriptCommand.Play(alone, new(how, TextWriter.Null));
        failure = others.Result ?? failure;
        if (failure != null)
        {
            o.Out.WriteLine(failure);
            return 1;
        }

        var shots = scripts.SelectMany(script => ScriptLine.Read(script, File.ReadAllText(script))).Concat(alone).Where(line => line.Word == "shot")
            .Select(line => Path.Combine(folder, Path.GetFileName(line.Arg(0))));
        // Some words make pictures of their own.
        string[] all = [.. shots.Union(Directory.GetFiles(folder, "*.png").Order())];
        Sheet(all, Path.Combine(folder, "index.png"));
        o.Out.WriteLine($"{all.Length} pictures in {o.Word(1)}");
        return 0;
    }

    /// <summary>What went wrong, if anything did.</summary>
    private static string? Play(string script, string[] how)
    {
        using var game = Process.Start(new ProcessStartInfo(
            Environment.ProcessPath!, [typeof(Shots).Assembly.Location, "script", script, .. how])
        { RedirectStandardOutput = true })!;
        var told = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        return game.ExitCode == 0 ? null : told.TrimEnd().Split('\n')[^1];
    }

    private static bool IsScript(string name) => name.EndsWith(".txt", StringComparison.Ordinal);

    /// <summary>Made-up screens and scenes, one after the other in one game.</summary>
    private static List<ScriptLine> Alone(string[] names) =>
        ScriptLine.Read("shots", string.Join('\n', names.Select(name => $"{MadeUps.WordFor(name)}\nwait 0.5\nshot \"{name}.png\"")));

    /// <summary>Puts the pictures side by side, at half their size.</summary>
    private static void Sheet(string[] pictures, string file)
    {
        var rows = (pictures.Length + Columns - 1) / Columns;
        var sheet = new byte[Columns * rows * Width * Height * 4];
        for (var i = 0; i < pictures.Length; i++)
        {
            var picture = PictureFile.Read(pictures[i]);
            for (var y = 0; y < Height; y++)
                for (var x = 0; x < Width * 4; x++)
                {
                    var from = (2 * y * Width * 2 + x / 4 * 2) * 4 + x % 4;
                    var sum = picture[from] + picture[from + 4] + picture[from + Width * 8] + picture[from + Width * 8 + 4];
                    sheet[((i / Columns * Height + y) * Columns + i % Columns) * Width * 4 + x] = (byte)(sum / 4);
                }
        }

        PictureFile.Write(file, sheet, Columns * Width, rows * Height);
    }
}
