namespace Sixfold.Shared.Graphs;

/// <summary>What reads well but goes wrong in a fight.</summary>
public static class GraphCheck
{
    public static IEnumerable<(int Line, string Text)> Of(GraphPlan graph) => Unmade(graph).Concat(graph.Name == "Main" ? Idle(graph) : []);

    /// <summary>Lists that nobody fills.</summary>
    private static IEnumerable<(int Line, string Text)> Unmade(GraphPlan graph)
    {
        var made = graph.States.SelectMany(state => state.Node?.Kind.Makes ?? []).ToHashSet();
        foreach (var state in graph.States)
            foreach (var list in state.Node?.Kind.Reads.Where(list => !made.Contains(list)) ?? [])
            {
                var maker = NodeTable.All.Values.First(kind => kind.Makes.Contains(list));
                yield return (state.Line, $"{state.Node!.Kind.Name} has nothing to look at: put {maker.Name} before it");
            }

        var named = graph.States.SelectMany(state => state.Node?.Outputs ?? []).ToHashSet();
        foreach (var state in graph.States)
            foreach (var name in (state.Node?.Values ?? []).SelectMany(NamesIn).Where(name => !named.Contains(name)))
                yield return (state.Line, $"nothing here is called ${name}: '-> ${name}' behind a value node names it");
    }

    /// <summary>Each run of Main must choose an action, or the computer would be asked for ever.</summary>
    private static IEnumerable<(int Line, string Text)> Idle(GraphPlan graph)
    {
        var seen = new HashSet<GraphState>();
        var open = new Stack<(GraphState State, int From)>([(graph.Start, graph.Line)]);
        while (open.TryPop(out var at))
        {
            if (at.State.Node == null)
            {
                yield return (at.From, "a path through Main ends here without an action: put 'ResultMainPhaseAction End' behind it");
                yield break;
            }

            if (at.State.Node.Kind.Makes.Contains("action") || !seen.Add(at.State)) continue;
            foreach (var next in at.State.Links.Values.Append(at.State.Next).OfType<GraphState>()) open.Push((next, at.State.Line));
        }
    }

    private static IEnumerable<string> NamesIn(object value) => value switch
    {
        GraphNumber { Name: { } name } => [name],
        GraphCondition condition => NamesIn(condition.Value),
        object[] list => list.SelectMany(NamesIn),
        _ => [],
    };
}
