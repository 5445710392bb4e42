namespace Sixfold.Engine;

/// <summary>Finds the text of a layout by its name.</summary>
internal static class LayoutFiles
{
    private static string Folder => Path.Combine(Home.Sources, "ui");

    /// <summary>The path below content/ui, wherever it lies; names ignore case.</summary>
    public static string? Find(string name)
    {
        if (name.EndsWith(".ui", StringComparison.Ordinal)) return File.Exists(name) ? name : null;
        if (!Directory.Exists(Folder)) return null;
        return Directory.EnumerateFiles(Folder, "*.ui", SearchOption.AllDirectories)
            .Where(f => Path.GetFileNameWithoutExtension(f).Equals(name, StringComparison.OrdinalIgnoreCase))
            .OrderBy(f => f, StringComparer.Ordinal).FirstOrDefault();
    }

    public static string? Text(string name) => Find(name) is { } path ? File.ReadAllText(path) : null;
}
