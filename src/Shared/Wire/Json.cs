namespace Sixfold.Shared;

/// <summary>
/// JSON as one untyped tree: text, long, double, bool, null, <see cref="List{T}"/> of values, <see cref="JsonMap"/>.
/// A number without a point is a long, one with a point a double; the two are never converted silently.
/// </summary>
public static partial class Json
{
    /// <summary>The first value in the text; null when it doesn't begin with one, like a web page. Broken JSON fails with line and column.</summary>
    public static object? Read(string? text) => new JsonReader(text ?? "").ReadFirst();

    /// <summary>For stored texts, which may have been damaged: the object, or null when the text holds none.</summary>
    public static JsonMap? ReadMap(string? text)
    {
        try { return Read(text) as JsonMap; }
        catch (FormatException) { return null; }
    }

    /// <param name="value">A tree, or any map, list, text, number, bool; anything else is written as its text.</param>
    /// <param name="points">Writes whole doubles as <c>5.0</c>, so that readers still see a double.</param>
    public static string Write(object? value, bool points = false) => new JsonWriter(points).Write(value);
}
