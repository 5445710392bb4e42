using System.Globalization;

namespace Sixfold.Engine;

/// <summary>Turns the text of a layout into widget lines: repeats are written out, parts are put in.</summary>
internal sealed class LayoutReader(string file, IReadOnlyDictionary<string, LayoutLine> parts, List<Problem> problems)
{
    public List<LayoutLine> Read(string text) => Read(Outline.Read(file, text, problems));

    public List<LayoutLine> Read(List<Outline> nodes)
    {
        var lines = Lines(nodes, null);
        NeedKinds(lines);
        return lines;
    }

    private List<LayoutLine> Lines(List<Outline> nodes, string? index)
    {
        var lines = new List<LayoutLine>();
        for (var i = 0; i < nodes.Count; i++)
        {
            if (!nodes[i].Text.StartsWith("repeat ", StringComparison.Ordinal)) lines.Add(Line(nodes[i], index));
            else if (i + 1 < nodes.Count) Repeat(nodes[i], nodes[++i], lines);
            else problems.Add(new(file, nodes[i].Line, "'repeat' needs a line below it, at the same indentation"));
        }

        return lines;
    }

    private void Repeat(Outline order, Outline node, List<LayoutLine> lines)
    {
        var line = LineParser.Parse(file, order.Line, order.Text, []);
        if (!int.TryParse(line.Kind, out var count) || count < 1) problems.Add(new(file, order.Line, "write 'repeat 3', and the step as dx= and dy="));
        if (order.Below.Count > 0) problems.Add(new(file, order.Below[0].Line, "what 'repeat' copies comes in the next line, at the same indentation"));
        float Step(string key) => float.TryParse(line.Value(key), CultureInfo.InvariantCulture, out var v) ? v : 0;
        for (var i = 0; i < count; i++)
        {
            var copy = Line(node, i.ToString(CultureInfo.InvariantCulture));
            copy.Offset += i * new Vector2(Step("dx"), Step("dy"));
            lines.Add(copy);
        }
    }

    private LayoutLine Line(Outline node, string? index)
    {
        var text = index == null ? node.Text : node.Text.Replace("{i}", index);
        var line = LineParser.Parse(file, node.Line, text, problems);
        line.Children.AddRange(Lines(node.Below, index));
        if (line.Kind == "use") return Use(line);
        // A line without a kind amends one in a part, which has the kind.
        if (line.Kind == "") return line;
        Check(line);
        NeedKinds(line.Children);
        return line;
    }

    private void Check(LayoutLine line)
    {
        if (Kinds.Wrong(line) is { } wrong) problems.Add(new(file, line.Line, wrong));
    }

    /// <summary>Only within a part may a line do without a kind.</summary>
    private void NeedKinds(IEnumerable<LayoutLine> lines) =>
        problems.AddRange(lines.Where(l => l.Kind == "").Select(l => new Problem(file, l.Line, $"'{l.Name}' needs a kind: Name kind …")));

    /// <summary>The part's block under the line's own name. What the line says itself wins.</summary>
    private LayoutLine Use(LayoutLine line)
    {
        var name = line.Value("part") ?? "";
        line.Values.RemoveAll(v => v.Key == "part");
        if (!parts.TryGetValue(name, out var part))
        {
            problems.Add(new(file, line.Line, $"there is no part '{name}'{Problem.Near(name, parts.Keys)}"));
            line.Kind = "node";
            return line;
        }

        var amending = line.All().Where(l => l == line || l.Kind == "").Select(l => l.Line).ToHashSet();
        var made = part.Copy();
        made.Amend(line, (at, inner) =>
        {
            var near = Problem.Near(at.Name, inner);
            problems.Add(new(file, at.Line, $"'{name}' has no '{at.Name}' inside{(near == "" ? "; a new widget needs a kind" : near)}"));
        });
        foreach (var amended in made.All().Where(l => l.File == file && amending.Contains(l.Line))) Check(amended);
        return made;
    }
}
