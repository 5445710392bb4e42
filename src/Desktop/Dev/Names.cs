using System.Text.RegularExpressions;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Counts what is called already and not built yet, by the marks in the sources.</summary>
[Command("names", "[SUBSYSTEM] counts what isn't built yet, or lists it for one subsystem")]
public static partial class Names
{
    // A file belongs to the first line whose folder it lies in, so inner folders stand before outer ones.
    private static readonly (int Number, string Name, string Folder)[] Subsystems =
    [
        (1, "framework", "Framework"),
        (2, "assets and media", "Assets"),
        (3, "master data", "Data"),
        (4, "fight state", "Fight/State"),
        (5, "fight commands", "Fight/Commands"),
        (6, "abilities", "Fight/Abilities"),
        (7, "fight scene", "Fight/Scene"),
        (8, "fight board", "Fight/Board"),
        (9, "fight layers", "Fight/Layers"),
        (10, "fight AI", "Fight/AI"),
        (11, "server client", "Server/Client"),
        (12, "server messages", "Server/Messages"),
        (13, "server requests", "Server/Requests"),
        (14, "boot", "Boot"),
        (15, "menus", "Menus"),
        (17, "home", "Home"),
        (18, "modes", "Modes"),
        (23, "card menu", "CardMenu"),
        (24, "profile", "Profile"),
        (25, "my room", "MyRoom"),
        (28, "story", "Story"),
        (29, "debug", "Debug"),
    ];

    public static int Run(Options o)
    {
        var game = Path.Combine(Home.Root, "src", "Game");
        var marks = Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
            .Select(f => Path.GetRelativePath(game, f).Replace('\\', '/'))
            .Where(f => !f.StartsWith("obj/"))
            .Order(StringComparer.Ordinal)
            .SelectMany(f => File.ReadLines(Path.Combine(game, f)).SelectMany((text, i) => Mark().Matches(text).Select(_ => (File: f, Line: i + 1, Text: text.Trim()))))
            .ToArray();
        var wanted = o.Word(0);
        foreach (var (number, name, folder) in Subsystems.Where(s => wanted == "" || wanted == $"{s.Number}"))
        {
            if (!Directory.Exists(Path.Combine(game, folder))) continue;
            var own = marks.Where(m => m.File.StartsWith(folder + "/")).ToArray();
            if (wanted != "")
                foreach (var m in own) o.Out.WriteLine($"src/Game/{m.File}:{m.Line}: {m.Text}");
            o.Out.WriteLine($"{number} {name}: {own.Length} left");
        }

        o.Out.WriteLine($"all: {marks.Length} left");
        return 0;
    }

    [GeneratedRegex(@"\bNotBuilt\.Answer\b")]
    private static partial Regex Mark();
}
