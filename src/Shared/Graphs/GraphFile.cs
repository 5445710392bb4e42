using System.Text.RegularExpressions;

namespace Sixfold.Shared.Graphs;

/// <summary>A node with its values, in the order of the kind's fields.</summary>
public sealed record NodeCall(NodeKind Kind, object[] Values, string[] Outputs);

/// <summary>One step of a graph. Without a node the run ends here.</summary>
public sealed class GraphState(int line, string text, NodeCall? node)
{
    public int Line { get; } = line;
    public string Text { get; } = text;
    public NodeCall? Node { get; } = node;
    public Dictionary<string, GraphState> Links { get; } = [];
    /// <summary>The state that follows a node without links.</summary>
    public GraphState? Next { get; set; }
}

public sealed record GraphPlan(string Name, int Line, GraphState Start)
{
    /// <summary>All states that can be reached, the start first.</summary>
    public List<GraphState> States { get; } = Reach(Start);

    private static List<GraphState> Reach(GraphState start)
    {
        List<GraphState> found = [start];
        for (var i = 0; i < found.Count; i++)
            foreach (var next in found[i].Links.Values.Append(found[i].Next).OfType<GraphState>())
                if (!found.Contains(next)) found.Add(next);
        return found;
    }
}

/// <summary>The mind of a side, of an ability, or a part that others run.</summary>
public sealed partial class GraphFile(string name)
{
    public static readonly string[] PhaseGraphs = ["Mulligan", "Ride", "Main", "Battle", "Trigger"];
    public static readonly string[] AbilityGraphs =
        ["ShouldInvoke", .. Enumerable.Range(1, 6).Select(n => $"Select{n}"), .. Enumerable.Range(1, 6).Select(n => $"Cost{n}")];

    public string Name { get; } = name;
    /// <summary>The mind with the graphs that this text lacks.</summary>
    public string? Like { get; internal set; }
    public Dictionary<string, GraphPlan> Graphs { get; } = [];

    public bool IsParts => Graphs.ContainsKey(Name);
    public bool IsAbility => Graphs.Keys.Any(AbilityGraphs.Contains);

    /// <summary>Reads a whole text; the first mistake fails.</summary>
    public static GraphFile Read(string name, string text) =>
        GraphReader.Read(name, text, mistake => throw new FormatException($"{mistake.File}:{mistake.Line}: {mistake.Fault.Message}"));

    /// <summary>A text that needs no other file: the mind's own, then the graphs that it lacks, from the mind that it is like.</summary>
    public static string Whole(string name, Func<string, string?> find) => Whole(name, find, []);

    private static string Whole(string name, Func<string, string?> find, List<string> users)
    {
        if (users.Contains(name)) throw new FormatException($"a mind can't be like itself: {string.Join(", like ", users.Append(name))}");
        var text = find(name) ?? throw new FormatException($"there is no mind '{name}'");
        var like = LikeLine().Match(text);
        if (!like.Success) return text;
        var own = Blocks(text);
        // The line itself stays empty, so that messages name the lines of the file.
        return string.Concat(Blocks(Whole(like.Groups[1].Value, find, [.. users, name])).Where(block => !own.ContainsKey(block.Key))
            .Select(block => block.Value)
            .Prepend(text.Remove(like.Index, like.Length)));
    }

    private static Dictionary<string, string> Blocks(string text) =>
        BeforeGraph().Split(text).Where(block => block.StartsWith("graph ", StringComparison.Ordinal))
            .ToDictionary(block => block.Split([' ', '\n', '\r'], 3)[1]);

    [GeneratedRegex(@"^like +(\S+)", RegexOptions.Multiline)]
    private static partial Regex LikeLine();

    [GeneratedRegex("^(?=graph )", RegexOptions.Multiline)]
    private static partial Regex BeforeGraph();
}
