using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tables;

/// <summary>The files that tables are made from: those of a content folder, and others that are treated as if they were in it.</summary>
public sealed class Sources
{
    private static readonly (string Folder, string Pattern)[] Kinds =
        [
            ("tables", "*.csv"), ("cards", "*.card"), ("decks", "*.deck"), ("texts", "*.txt"), ("dialogs", "*.csv"), ("ui", "*.ui"),
            ("manual", "*.txt"), ("talk", "*.talk"), ("story", "*.story"), ("boards", "*.board"), ("room", "*.room"),
        ];

    private readonly List<(string Folder, string Path)> _files = [];

    public Sources(string content, IEnumerable<string> others)
    {
        Content = content;
        foreach (var (folder, pattern) in Kinds.Where(k => Directory.Exists(Path.Combine(content, k.Folder))))
            _files.AddRange(Directory.EnumerateFiles(Path.Combine(content, folder), pattern, SearchOption.AllDirectories)
                .Order(StringComparer.Ordinal)
                .Select(f => (folder, Shown(f))));
        var known = _files.Select(f => Path.GetFullPath(f.Path)).ToHashSet();
        foreach (var path in others)
        {
            if (FolderOf(path) is not { } folder) continue;
            if (!known.Contains(Path.GetFullPath(path))) _files.Add((folder, path));
        }
    }

    public string Content { get; }

    public IEnumerable<(string Path, string Text)> In(string folder) => _files.Where(f => f.Folder == folder).Select(f => (f.Path, File.ReadAllText(f.Path)));

    /// <summary>As people would type it: relative to the current folder.</summary>
    private static string Shown(string path) =>
        Path.GetRelativePath(Directory.GetCurrentDirectory(), path) is var near && near.StartsWith("..", StringComparison.Ordinal) ? path : near;

    /// <summary>The folder of content/ where such a file belongs; null = none.</summary>
    public static string? FolderOf(string path) => Path.GetExtension(path) switch
    {
        ".card" => "cards",
        ".deck" => "decks",
        ".talk" => "talk",
        ".story" => "story",
        ".board" => "boards",
        ".room" => "room",
        ".txt" when LiesIn("texts", path) => "texts",
        ".txt" when LiesIn("manual", path) => "manual",
        ".csv" when Path.GetFileName(path) == "kinds.csv" => null,
        ".csv" => LiesIn("dialogs", path) ? "dialogs" : "tables",
        _ => null,
    };

    /// <summary>Looks only below the project's own folder, which may have any name.</summary>
    private static bool LiesIn(string folder, string path) => Path.GetRelativePath(Home.Root, Path.GetFullPath(path)).Split('/', '\\').Contains(folder);
}
