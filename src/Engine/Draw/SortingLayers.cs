namespace Sixfold.Engine;

/// <summary>The order of sorting layers is in the style file: <c>layer Board</c>, lowest first. Unknown names count as "Default".</summary>
public static class SortingLayers
{
    private static string[]? _names;

    static SortingLayers() => World.Resetting += () => _names = null;

    private static string[] Names => _names ??= [.. Styles.Names("layer")];

    public static int IndexOf(string name)
    {
        if (name == "") name = "Default";
        var at = Array.IndexOf(Names, name);
        return at >= 0 ? at : Math.Max(Array.IndexOf(Names, "Default"), 0);
    }
}
