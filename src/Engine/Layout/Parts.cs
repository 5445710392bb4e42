namespace Sixfold.Engine;

/// <summary>The blocks of content/ui/common.ui, by name, for <c>use part=</c>.</summary>
internal static class Parts
{
    private static Dictionary<string, LayoutLine>? _all;

    static Parts() => World.Resetting += () => _all = null;

    public static IReadOnlyDictionary<string, LayoutLine> All => _all ??= Read(LayoutFiles.Shared("common"), []);

    /// <summary>A part may use those above it.</summary>
    public static Dictionary<string, LayoutLine> Read(string text, List<Problem> problems)
    {
        var parts = new Dictionary<string, LayoutLine>();
        foreach (var node in Outline.Read("common.ui", text, problems))
            foreach (var line in new LayoutReader("common.ui", parts, problems).Lines([node], null)) parts[line.Name] = line;
        return parts;
    }
}
