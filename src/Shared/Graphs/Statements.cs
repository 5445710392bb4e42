namespace Sixfold.Shared.Graphs;

/// <summary>What a line says. Blocks know what follows them only when the whole graph is read, so states are made from the end.</summary>
internal abstract record Statement(int Line, string Text)
{
    /// <summary>The state that this begins with; <paramref name="next"/> follows it.</summary>
    public abstract GraphState ToState(GraphState next);

    public static GraphState ToStates(IReadOnlyList<Statement> block, GraphState next) =>
        block.Reverse().Aggregate(next, (following, statement) => statement.ToState(following));
}

internal sealed record Deed(int Line, string Text, NodeCall Node) : Statement(Line, Text)
{
    public override GraphState ToState(GraphState next) => new(Line, Text, Node) { Next = next };
}

internal sealed record End(int Line) : Statement(Line, "end")
{
    public override GraphState ToState(GraphState next) => new(Line, Text, null);
}

/// <summary>"if" and "while".</summary>
internal sealed record Question(int Line, string Text, bool Repeats) : Statement(Line, Text)
{
    public List<(bool Not, NodeCall Node)> Conditions { get; } = [];
    public List<Statement> Body { get; } = [];

    public override GraphState ToState(GraphState next)
    {
        var asked = Conditions.ConvertAll(condition => new GraphState(Line, Text, condition.Node));
        var yes = ToStates(Body, Repeats ? asked[0] : next);
        for (var i = 0; i < asked.Count; i++)
        {
            var then = i + 1 < asked.Count ? asked[i + 1] : yes;
            (asked[i].Links[NodeKind.Success], asked[i].Links[NodeKind.Failure]) = Conditions[i].Not ? (next, then) : (then, next);
        }
        return asked[0];
    }
}

/// <summary>"on": one line per answer.</summary>
internal sealed record Choice(int Line, string Text, NodeCall Node) : Statement(Line, Text)
{
    public Dictionary<string, List<Statement>> Arms { get; } = [];

    public override GraphState ToState(GraphState next)
    {
        var state = new GraphState(Line, Text, Node);
        foreach (var link in Node.Kind.Links) state.Links[link] = Arms.TryGetValue(link, out var arm) ? ToStates(arm, next) : next;
        return state;
    }
}
