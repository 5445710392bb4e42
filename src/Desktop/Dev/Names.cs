using System.Text.RegularExpressions;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Counts what is called already and not built yet, by the marks in the sources.</summary>
[Command("names", "[SUBSYSTEM] counts what isn't built yet, or lists it for one subsystem")]
public static partial class Names
{
    private sealed record Subsystem(int Number, string Name, params string[] Folders)
    {
        /// <summary>How much of the path it claims: a file belongs to its innermost folder.</summary>
        public int Claims(string file) => Folders.Where(folder => file.StartsWith(folder + "/")).Select(folder => folder.Length).DefaultIfEmpty().Max();
    }

    private static readonly Subsystem[] Subsystems =
    [
        new(1, "framework", "Framework"),
        new(2, "assets and media", "Assets"),
        new(3, "master data", "Data"),
        new(4, "fight state", "Fight/State"),
        new(5, "fight commands", "Fight/Commands"),
        new(6, "abilities", "Fight/Abilities"),
        new(7, "fight scene", "Fight/Scene"),
        new(8, "fight board", "Fight/Board"),
        new(9, "fight layers", "Fight/Layers"),
        new(10, "fight AI", "Fight/AI"),
        new(11, "server client", "Server/Client"),
        new(12, "server messages", "Server/Messages"),
        new(13, "server requests", "Server/Requests"),
        new(14, "boot and title", "Boot"),
        new(15, "menus", "Menus"),
        new(16, "cards and decks", "Menus/Cards", "Menus/Decks"),
        new(17, "home", "Home"),
        new(18, "fight result", "Modes/Result"),
        new(19, "ranked fights and fighters", "Modes/Ranked"),
        new(20, "fights with friends", "Modes/Reception"),
        new(21, "quests and login bonus", "Modes/Quests"),
        new(22, "shop and packs", "Modes/Shop"),
        new(23, "card menu", "CardMenu"),
        new(24, "profile", "Profile"),
        new(25, "my room", "MyRoom"),
        new(26, "season event", "Modes/Events/Season"),
        new(27, "clan and elemental event", "Modes/Events"),
        new(28, "story", "Story"),
        new(29, "debug", "Debug"),
    ];

    public static int Run(Options o)
    {
        var game = Path.Combine(Home.Root, "src", "Game");
        var marks = Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
            .Select(f => Path.GetRelativePath(game, f).Replace('\\', '/'))
            .Where(f => !f.StartsWith("obj/"))
            .Order(StringComparer.Ordinal)
            .SelectMany(f => File.ReadLines(Path.Combine(game, f)).SelectMany((text, i) => Mark().Matches(text).Select(_ => (File: f, Line: i + 1, Text: text.Trim()))))
            .ToLookup(m => Subsystems.MaxBy(s => s.Claims(m.File)));
        var wanted = o.Word(0);
        foreach (var subsystem in Subsystems.Where(s => wanted == "" || wanted == $"{s.Number}"))
        {
            if (wanted != "")
                foreach (var m in marks[subsystem]) o.Out.WriteLine($"src/Game/{m.File}:{m.Line}: {m.Text}");
            o.Out.WriteLine($"{subsystem.Number} {subsystem.Name}: {marks[subsystem].Count()} left");
        }

        o.Out.WriteLine($"all: {marks.Sum(m => m.Count())} left");
        return 0;
    }

    [GeneratedRegex(@"\bNotBuilt\.Answer\b")]
    private static partial Regex Mark();
}
