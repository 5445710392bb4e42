namespace Sixfold.Engine;

/// <summary>One widget as it is written: <c>Name kind:Class anchor dx dy WxH flags key=value "text" -> field</c>.</summary>
public sealed class LayoutLine
{
    public string File { get; init; } = "";
    public int Line { get; init; }
    public string Name { get; set; } = "";
    public string Kind { get; set; } = "";
    public List<string> Classes { get; } = [];

    /// <summary>One of the nine anchor words or "full"; null = the middle.</summary>
    public string? Anchor { get; set; }
    public Vector2 Offset { get; set; }
    public Vector2? Size { get; set; }
    public HashSet<string> Flags { get; } = [];
    public List<KeyValuePair<string, string>> Values { get; } = [];
    public string? Text { get; set; }
    public List<string> Targets { get; } = [];
    public List<LayoutLine> Children { get; } = [];

    public string? Value(string key) => Values.LastOrDefault(v => v.Key == key).Value;

    /// <summary>The line itself and all below it, depth first.</summary>
    public IEnumerable<LayoutLine> All() => Children.SelectMany(c => c.All()).Prepend(this);
}
