namespace Sixfold.LocalServer;

/// <summary>What the server hands out besides answers: downloads and films of the built content, and the pages in <c>Html</c>.</summary>
public sealed class Site(string content)
{
    private readonly string _assets = Path.Combine(Path.GetFullPath(content), "assets") + Path.DirectorySeparatorChar;

    /// <summary>Null: there is no such file. Pages are found with and without their ending.</summary>
    public Stream? Open(string path)
    {
        if (path.StartsWith("/html/", StringComparison.Ordinal)) return typeof(Site).Assembly.GetManifestResourceStream(Path.HasExtension(path) ? path : path + ".html");
        if (!path.StartsWith("/assets/", StringComparison.Ordinal)) return null;
        var file = Path.GetFullPath(_assets + path["/assets/".Length..]);
        return file.StartsWith(_assets, StringComparison.Ordinal) && File.Exists(file) ? File.OpenRead(file) : null;
    }
}
