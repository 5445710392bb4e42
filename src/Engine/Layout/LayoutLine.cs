namespace Sixfold.Engine;

/// <summary>One widget as it is written: <c>Name kind:Class anchor dx dy WxH flags key=value "text" -> field</c>.</summary>
public sealed class LayoutLine
{
    public string File { get; set; } = "";
    public int Line { get; set; }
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
    /// <summary>The id that the line's words have among the game's texts.</summary>
    public string? TextId { get; set; }
    public List<string> Targets { get; } = [];
    public List<LayoutLine> Children { get; } = [];

    public string? Value(string key) => Values.LastOrDefault(v => v.Key == key).Value;

    public LayoutLine Copy()
    {
        var copy = new LayoutLine { File = File, Line = Line, Name = Name, Kind = Kind, Text = Text, TextId = TextId };
        (copy.Anchor, copy.Offset, copy.Size) = (Anchor, Offset, Size);
        copy.Classes.AddRange(Classes);
        copy.Flags.UnionWith(Flags);
        copy.Values.AddRange(Values);
        copy.Targets.AddRange(Targets);
        copy.Children.AddRange(Children.Select(c => c.Copy()));
        return copy;
    }

    /// <summary>
    /// What another line says wins over what is here. A line inside it that has no kind changes the one of the same name, at any depth;
    /// one that has a kind is a new child, or replaces the child of the same name.
    /// </summary>
    internal void Amend(LayoutLine by, Action<LayoutLine, IEnumerable<string>> unknown)
    {
        (File, Line, Name) = (by.File, by.Line, by.Name);
        if (by.Anchor != null) (Anchor, Offset) = (by.Anchor, by.Offset);
        Size = by.Size ?? Size;
        if (by.Text != null) (Text, TextId) = (by.Text, by.TextId);
        Classes.AddRange(by.Classes);
        Flags.UnionWith(by.Flags);
        if (by.Flags.Contains("on")) Flags.Remove("off");
        Values.RemoveAll(v => by.Value(v.Key) != null);
        Values.AddRange(by.Values);
        Targets.AddRange(by.Targets);
        foreach (var child in by.Children)
        {
            if (child.Kind != "") Put(child);
            else if (Inner().FirstOrDefault(c => c.Name == child.Name) is { } known) known.Amend(child, unknown);
            else unknown(child, Inner().Select(c => c.Name));
        }
    }

    /// <summary>Adds a child, beneath those that say "front", or replaces the one of the same name and fills the same fields.</summary>
    private void Put(LayoutLine child)
    {
        var at = Children.FindIndex(c => c.Name == child.Name);
        if (at < 0) Children.Insert(Children.FindLastIndex(c => !c.Flags.Contains("front")) + 1, child);
        else
        {
            child.Targets.AddRange(Children[at].Targets.Except(child.Targets));
            if (Children[at].Flags.Contains("front")) child.Flags.Add("front");
            Children[at] = child;
        }
    }

    /// <summary>All below, the nearest first.</summary>
    private IEnumerable<LayoutLine> Inner()
    {
        for (var row = Children; row.Count > 0; row = [.. row.SelectMany(c => c.Children)])
            foreach (var line in row) yield return line;
    }

    /// <summary>The line itself and all below it, depth first.</summary>
    public IEnumerable<LayoutLine> All() => Children.SelectMany(c => c.All()).Prepend(this);
}
