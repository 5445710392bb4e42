namespace Sixfold.Engine;

/// <summary>Layout files: one line a widget, indentation = children.</summary>
public static class Layouts
{
    /// <summary>Turns a text id behind a hash sign into the text; the game sets it.</summary>
    public static Func<string, string> TextOf { get; set; } = id => id;
}

/// <summary>A map that a layout can fill by key: name -> field[key].</summary>
public interface IKeyed
{
    Type ValueType { get; }
    void Set(string key, object value);
}
