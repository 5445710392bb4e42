namespace Sixfold.Engine;

/// <summary>A layout, read once into templates and copied from then on.</summary>
internal sealed class LayoutFile
{
    private static readonly Dictionary<string, LayoutFile> Known = new(StringComparer.OrdinalIgnoreCase);

    private readonly string _text;

    static LayoutFile() => World.Resetting += Known.Clear;

    public LayoutFile(string name, string text)
    {
        _text = text;
        var problems = new List<Problem>();
        Lines = Parts.Open(name, text, problems);
        var builder = new LayoutBuilder(problems);
        Roots = builder.Build(Lines);
        (Problems, Missing) = ([.. problems.Distinct().OrderBy(p => p.Line)], builder.Missing.Fields);
    }

    public IReadOnlyList<LayoutLine> Lines { get; }
    public SceneObject[] Roots { get; }
    public Problem[] Problems { get; }
    /// <summary>The fields that no line fills.</summary>
    public IReadOnlyList<(Widget Owner, string Field)> Missing { get; }

    /// <summary>A file with mistakes isn't kept: a bundle that it waits for may be open the next time.</summary>
    public static LayoutFile Of(string name, string text)
    {
        if (Known.TryGetValue(name, out var known) && known._text == text) return known;
        var file = new LayoutFile(name, text);
        if (file.Problems.Length == 0) Known[name] = file;
        foreach (var p in file.Problems) Log.Warn(p.ToString());
        return file;
    }

    /// <summary>Texts or assets have changed: everything is read again when it is next needed.</summary>
    public static void Forget() => Known.Clear();

    public SceneObject[] Copy() => World.CopyTemplates(Roots);
}
