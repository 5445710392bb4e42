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

    public static string? Scene(string name) => Assets.SceneText(name) ?? (Layouts.FromSources || name.EndsWith(".ui", StringComparison.Ordinal) ? Read(name) : null);

    /// <summary>What all layouts share: styles and common parts. Before the first content build it comes from its source.</summary>
    public static string Shared(string name)
    {
        var text = Layouts.FromSources ? Read(name) : null;
        return text ?? (Assets.Shipped<TextAsset>(name) is TextAsset asset ? asset.Text : Read(name) ?? "");
    }

    private static string? Read(string name) => Find(name) is { } path ? File.ReadAllText(path) : null;
}
