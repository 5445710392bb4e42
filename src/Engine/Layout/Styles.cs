using System.Globalization;

namespace Sixfold.Engine;

/// <summary>The lines of content/ui/styles.ui by kind and name: panels, texts, buttons, bands.</summary>
public static class Styles
{
    private static Dictionary<(string Kind, string Name), StyleLine>? _lines;

    static Styles() => World.Resetting += Forget;

    private static Dictionary<(string Kind, string Name), StyleLine> Lines => _lines ??= Load();

    /// <summary>All styles are read again when one is next needed.</summary>
    internal static void Forget() => _lines = null;

    public static StyleLine? Get(string kind, string name) => Lines.GetValueOrDefault((kind, name));

    public static IEnumerable<string> Names(string kind) => Lines.Keys.Where(k => k.Kind == kind).Select(k => k.Name);

    /// <summary>The style of that name; without a name, the kind's default.</summary>
    internal static StyleLine Pick(string kind, string? name) =>
        Get(kind, name ?? Get("default", kind)?.Get("style") ?? "")
        ?? Lines.Values.FirstOrDefault(l => l.Kind == kind) ?? new(kind, "", new Dictionary<string, string>(), 0);

    /// <summary>The order of canvases in a band such as "dialog".</summary>
    internal static int Band(string name) => int.TryParse(Get("band", name)?.Get("order"), CultureInfo.InvariantCulture, out var order) ? order : 0;

    private static Dictionary<(string, string), StyleLine> Load()
    {
        var lines = new Dictionary<(string, string), StyleLine>();
        foreach (var line in StyleFile.Read(LayoutFiles.Shared("styles"))) lines[(line.Kind, line.Name)] = line;
        return lines;
    }
}
