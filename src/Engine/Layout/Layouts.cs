namespace Sixfold.Engine;

/// <summary>Layout files: one line a widget, indentation = children.</summary>
public static class Layouts
{
    /// <summary>Turns a text id behind a hash sign into the text; the game sets it.</summary>
    public static Func<string, string> TextOf { get; set; } = id => id;

    /// <summary>The roots of a scene out of its file; null for an unknown name.</summary>
    internal static SceneObject[]? FromFile(string name) => LayoutFiles.Text(name) is { } text ? Build(name, text) : null;

    /// <summary>A scene that nobody has drawn yet, out of the class of its name.</summary>
    internal static SceneObject[]? FromClass(string name) => null;

    private static SceneObject[] Build(string name, string text)
    {
        var problems = new List<Problem>();
        var lines = new LayoutReader(name + ".ui", new Dictionary<string, LayoutLine>()).Read(text);
        var roots = new LayoutBuilder(problems).Build(lines);
        foreach (var p in problems) Log.Warn(p.ToString());
        return roots;
    }
}

/// <summary>A map that a layout can fill by key: name -> field[key].</summary>
public interface IKeyed
{
    Type ValueType { get; }
    void Set(string key, object value);
}
