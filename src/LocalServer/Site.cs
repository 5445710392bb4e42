namespace Sixfold.LocalServer;

/// <summary>
/// What the server hands out besides answers: downloads and films of the built content, and the pages in <c>Html</c> or written from the tables.
/// </summary>
public sealed class Site(string content, MasterData data)
{
    private static readonly string[] Folders = ["assets", "movies"];
    private readonly string _content = Path.GetFullPath(content);

    /// <summary>Opens a file; null: there is none. Pages are found with and without their extension.</summary>
    public Stream? Open(string path)
    {
        if (path.StartsWith("/html/", StringComparison.Ordinal))
        {
            var page = path.EndsWith(".html", StringComparison.Ordinal) ? path[..^".html".Length] : path;
            return typeof(Site).Assembly.GetManifestResourceStream(Path.HasExtension(page) ? page : page + ".html")
                ?? Pages.Open(data, page["/html/".Length..]);
        }

        if (Array.Find(Folders, name => path.StartsWith($"/{name}/", StringComparison.Ordinal)) is not { } folder) return null;
        var root = Path.Combine(_content, folder) + Path.DirectorySeparatorChar;
        var file = Path.GetFullPath(root + path[(folder.Length + 2)..]);
        return file.StartsWith(root, StringComparison.Ordinal) && File.Exists(file) ? File.OpenRead(file) : null;
    }
}
