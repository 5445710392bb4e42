namespace Sixfold.Engine;

/// <summary>Finds the text of a layout by its name.</summary>
internal static class LayoutFiles
{
    private static string Folder => Path.Combine(Home.Sources, "ui");

    /// <summary>The path of a layout anywhere below content/ui; names ignore case.</summary>
    public static string? Find(string name)
    {
        if (name.EndsWith(".ui", StringComparison.Ordinal)) return File.Exists(name) ? name : null;
        if (!Directory.Exists(Folder)) return null;
        return Directory.EnumerateFiles(Folder, "*.ui", SearchOption.AllDirectories)
            .Where(f => Path.GetFileNameWithoutExtension(f).Equals(name, StringComparison.OrdinalIgnoreCase))
            .OrderBy(f => f, StringComparer.Ordinal).FirstOrDefault();
    }

    public static string? Scene(string name)
    {
        if ((!Layouts.FromSources && !name.EndsWith(".ui", StringComparison.Ordinal)) || Find(name) is not { } path) return Assets.SceneText(name);
        OpenBundle(path);
        return Read(path);
    }

    public static string Read(string path) => Parts.Join(path, File.ReadAllText(path));

    /// <summary>Opens what the scene's own bundle would bring along: pictures, motion, sounds.</summary>
    public static void OpenBundle(string path)
    {
        var bundle = Assets.BundleOf(Path.GetRelativePath(Folder, Path.GetFullPath(path)));
        if (!File.Exists(Assets.PathOf(bundle))) return;
        var needs = Bundle.Read(Assets.PathOf("android")).Load<Manifest>("AssetBundleManifest")!.Full(bundle);
        foreach (var name in needs.Prepend(bundle).Where(n => n != "boot" && Bundle.Opened.All(b => b.Name != n))) Bundle.Open(Assets.PathOf(name));
    }

    /// <summary>Opens a scene's bundle for tools, if it isn't open yet.</summary>
    public static void Provide(string scene)
    {
        if (Assets.SceneText(scene) == null && Find(scene) is { } path) OpenBundle(path);
    }

    /// <summary>What all layouts share: styles and common parts. Before the first content build, they come from their sources.</summary>
    public static string Shared(string name)
    {
        var text = Layouts.FromSources ? Source(name) : null;
        return text ?? (Assets.Shipped<TextAsset>(name) is TextAsset asset ? asset.Text : Source(name) ?? "");
    }

    private static string? Source(string name) => Find(name) is { } path ? File.ReadAllText(path) : null;
}
