namespace Sixfold.Engine;

/// <summary>Everything that is wrong with the layouts of a folder, and what is still to be drawn.</summary>
public sealed class UiReport
{
    public List<Problem> Problems { get; } = [];
    /// <summary>Fields that got a plain widget, by file.</summary>
    public List<string> Unplaced { get; } = [];
    /// <summary>Screens without a layout: they run from their class alone.</summary>
    public List<string> Undrawn { get; } = [];

    /// <summary>All layouts that were checked.</summary>
    public IReadOnlyList<CheckedLayout> Files { get; private init; } = [];

    public static UiReport Of(string folder)
    {
        var layouts = new List<CheckedLayout>();
        var report = new UiReport { Files = layouts };
        foreach (var path in Directory.EnumerateFiles(folder, "*.ui", SearchOption.AllDirectories).Where(p => Path.GetFileName(p) != "styles.ui")
            // What parts show is in the bundles of the screens that use them: these are open by then.
            .OrderBy(Parts.In).ThenBy(p => p, StringComparer.Ordinal))
        {
            var name = Path.GetRelativePath(Home.Root, path);
            LayoutFiles.OpenBundle(path);
            var file = new LayoutFile(name, LayoutFiles.Read(path));
            report.Problems.AddRange(file.Problems);
            foreach (var missing in file.Missing.GroupBy(m => m.Owner.Line))
                report.Unplaced.Add($"{name}:{missing.Key.Line}: {missing.Key.Name} has no line for {string.Join(", ", missing.Select(m => m.Field))}");
            layouts.Add(new(name, file.Lines, file.Roots));
        }

        foreach (var check in Checks()) report.Problems.AddRange(check.Check(layouts));
        var drawn = layouts.SelectMany(l => l.All).SelectMany(l => l.Classes).ToHashSet();
        var screens = Classes.All.Where(t => t.Name.StartsWith("Layer", StringComparison.Ordinal)).OrderBy(t => t.Name, StringComparer.Ordinal);
        foreach (var type in screens.Where(t => !drawn.Contains(t.Name) && !drawn.Contains(Classes.NameOf(t))))
        {
            report.Undrawn.Add(type.Name);
            report.Problems.AddRange(new LayoutFile(type.Name, Layouts.TextFor(type.Name, type)).Problems);
        }

        return report;
    }

    private static IEnumerable<IUiCheck> Checks() =>
        Classes.Assemblies.SelectMany(a => a.GetTypes()).Where(t => typeof(IUiCheck).IsAssignableFrom(t) && t is { IsClass: true, IsAbstract: false })
            .OrderBy(t => t.FullName, StringComparer.Ordinal).Select(t => (IUiCheck)Activator.CreateInstance(t, true)!);
}
