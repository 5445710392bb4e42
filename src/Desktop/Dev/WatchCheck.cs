using System.Diagnostics;
using System.Globalization;
using Sixfold.Engine;

namespace Sixfold.Desktop;

[Command("watch check", "changes a class, a layout and a card while the game runs, prints after how many seconds each change shows, and restores the files")]
public static class WatchCheck
{
    /// <param name="Path">The file to save.</param>
    /// <param name="From">The text in it.</param>
    /// <param name="To">The text that replaces it.</param>
    /// <param name="Seen">What a script waits for meanwhile.</param>
    /// <param name="Button">A button of the same screen. When it can be tapped, the screen has come in completely: nobody reads before.</param>
    /// <param name="Limit">Seconds, on a machine that has nothing else to do.</param>
    /// <param name="Way">How the script gets there.</param>
    private sealed record Change(string Path, string From, string To, string Seen, string Button, double Limit, params string[] Way);

    private static readonly Change[] Changes =
    [
        new(
            "src/Game/Demo/Gallery/SceneGalleryMenu.cs", "\"Floor {_floor}\"", "\"Storey {_floor}\"",
            "Gallery_Menu/PlaceLabel text \"Storey 1\"", "Gallery_Menu/Next", 2,
            "go Gallery_Menu", "until Gallery_Menu/PlaceLabel text \"Floor 1\""),
        new(
            "content/ui/boot/Gallery_Menu.ui", "\"The other floor\"", "\"Upstairs\"",
            "Gallery_Menu/Next/Label text \"Upstairs\"", "Gallery_Menu/Next", 1),
        new(
            "content/cards/lamp.card", "A crown of paper", "A crown of ink",
            "Menus_CardDetail/FlavorLabel text \"<i>A crown of ink, and nobody dares to breathe on it.</i>\"", "Menus_CardDetail/Close", 1,
            "screen \"Card detail in the editor\"", "until Menus_CardDetail/Name text \"Crowned Ember\""),
    ];

    public static int Run(Options o)
    {
        var folder = Directory.CreateTempSubdirectory("sixfold-watch-").FullName;
        var script = Path.Combine(folder, "script.txt");
        var steps = Changes.SelectMany(
            (change, i) => (string[])["wait 1", .. change.Way, "wait 1", Wait(change), $"until {change.Button} usable", Picture(i)]);
        File.WriteAllLines(script, ["account middle", .. steps]);
        string[] words = ["watch", "--data", folder, "--script", script, "--shots", Path.Combine(folder, "shots")];
        string program = Path.Combine(AppContext.BaseDirectory, "Sixfold.Desktop.dll");
        using var watch = Process.Start(new ProcessStartInfo("dotnet", [program, .. words]) { RedirectStandardOutput = true })!;
        Watch.EndWithUs(watch);
        var late = Changes.Length;
        var before = Changes.Select(change => Path.Combine(Home.Root, change.Path)).ToDictionary(path => path, File.ReadAllText);
        try
        {
            foreach (var (change, i) in Changes.Select((change, i) => (change, i)))
            {
                if (!IsTold(Wait(change))) break;
                var path = Path.Combine(Home.Root, change.Path);
                var saved = Stopwatch.StartNew();
                File.WriteAllText(path, before[path].Replace(change.From, change.To));
                if (!IsTold(Picture(i))) break;
                o.Out.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{change.Path}: seen after {saved.Elapsed.TotalSeconds:0.0} s, expected within {change.Limit} s"));
                if (saved.Elapsed.TotalSeconds <= change.Limit) late--;
            }
        }
        finally
        {
            Watch.End(watch);
            foreach (var (path, text) in before) File.WriteAllText(path, text);
            ServerProcess.End(PlayerFolder.ServerOf(folder));
        }

        return late == 0 ? 0 : 1;

        // The game prints each line of the script when it comes to it, and why it can't go on.
        bool IsTold(string wanted)
        {
            while (watch.StandardOutput.ReadLine() is { } line)
            {
                if (line == wanted) return true;
                if (!line.StartsWith(script, StringComparison.Ordinal) && !line.Contains(": error ", StringComparison.Ordinal)) continue;
                o.Out.WriteLine(line);
                break;
            }

            return false;
        }
    }

    private static string Wait(Change change) => "until " + change.Seen;
    private static string Picture(int i) => $"shot watch{i}.png";
}
