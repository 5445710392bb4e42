namespace Sixfold.Engine;

/// <summary>A layout, read once into templates and copied from then on.</summary>
internal sealed class LayoutFile
{
    private static readonly Dictionary<string, LayoutFile> Known = new(StringComparer.OrdinalIgnoreCase);

    private readonly string _text;
    private readonly SceneObject[] _roots;

    static LayoutFile() => World.Resetting += Known.Clear;

    private LayoutFile(string name, string text)
    {
        _text = text;
        var problems = new List<Problem>();
        var lines = new LayoutReader(name, Parts.All, problems).Read(text);
        _roots = new LayoutBuilder(problems).Build(lines);
        foreach (var p in problems.Distinct()) Log.Warn(p.ToString());
    }

    public static LayoutFile Of(string name, string text)
    {
        if (Known.TryGetValue(name, out var known) && known._text == text) return known;
        return Known[name] = new(name, text);
    }

    /// <summary>Texts or assets have changed: everything is read anew when it is next wanted.</summary>
    public static void Forget() => Known.Clear();

    public SceneObject[] Copy() => World.CopyTemplates(_roots);
}
