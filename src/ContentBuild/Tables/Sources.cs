namespace Sixfold.ContentBuild.Tables;

/// <summary>The files that tables are made of: those of a content folder, and others that are looked at as if they lay there.</summary>
public sealed class Sources
{
    private static readonly (string Folder, string Pattern)[] Kinds =
        [("tables", "*.csv"), ("cards", "*.card"), ("decks", "*.deck"), ("texts", "*.txt"), ("dialogs", "*.csv")];

    private readonly List<(string Folder, string Path)> _files = [];

    public Sources(string content, IEnumerable<string> others)
    {
        Content = content;
        foreach (var (folder, pattern) in Kinds.Where(k => Directory.Exists(Path.Combine(content, k.Folder))))
            _files.AddRange(Directory.EnumerateFiles(Path.Combine(content, folder), pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal).Select(f => (folder, f)));
        var known = _files.Select(f => Path.GetFullPath(f.Path)).ToHashSet();
        foreach (var path in others)
        {
            if (FolderOf(path) is not { } folder) continue;
            // A file that is asked for by another name than it was found by keeps the name it was asked for by.
            if (known.Contains(Path.GetFullPath(path))) _files[_files.FindIndex(f => Path.GetFullPath(f.Path) == Path.GetFullPath(path))] = (folder, path);
            else _files.Add((folder, path));
        }
    }

    public string Content { get; }

    public IEnumerable<(string Path, string Text)> In(string folder) => _files.Where(f => f.Folder == folder).Select(f => (f.Path, File.ReadAllText(f.Path)));

    /// <summary>The folder of content/ where such a file belongs; null = none.</summary>
    public static string? FolderOf(string path) => Path.GetExtension(path) switch
    {
        ".card" => "cards",
        ".deck" => "decks",
        ".txt" when !Path.GetFullPath(path).Contains("/shaders/") => "texts",
        ".csv" when Path.GetFileName(path) == "kinds.csv" => null,
        ".csv" => Path.GetFullPath(path).Contains("/dialogs/") ? "dialogs" : "tables",
        _ => null,
    };
}
