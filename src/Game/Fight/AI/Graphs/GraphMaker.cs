using System.Reflection;
using Sixfold.Shared.Graphs;

namespace Client.Scenes.Fight.AI;

/// <summary>Turns a graph's plan into states with live nodes. Classes and fields are found by their names.</summary>
public static class GraphMaker
{
    private static readonly Dictionary<(string Node, string Member), FieldInfo> Fields = [];

    public static IReadOnlyDictionary<string, Type> Nodes { get; } = typeof(NexaStateBehaviour).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(NexaStateBehaviour)) && !type.IsAbstract).ToDictionary(type => type.Name);

    public static Graph Make(string file, GraphPlan plan, AIController controller)
    {
        var graph = new Graph($"{file} {plan.Name}");
        graph.Parameters["Controller"] = controller;
        var states = plan.States.ToDictionary(state => state, state => new State($"{state.Line}: {state.Text}", plan.Name));
        foreach (var (from, to) in states)
        {
            if (from.Node is not { } call) continue;
            to.Node = Node(call, graph, to);
            to.Next = from.Next == null ? null : states[from.Next];
            foreach (var (link, target) in from.Links) FieldOf(call.Kind.Name, link).SetValue(to.Node, states[target]);
        }
        graph.Start = states[plan.Start];
        return graph;
    }

    private static NexaStateBehaviour Node(NodeCall call, Graph graph, State state)
    {
        var node = (NexaStateBehaviour)Activator.CreateInstance(Nodes[call.Kind.Name])!;
        node.Setup(graph, state, call.Outputs);
        for (var i = 0; i < call.Values.Length; i++)
        {
            var field = FieldOf(call.Kind.Name, call.Kind.Fields[i].Name);
            field.SetValue(node, Value(call.Values[i], field.FieldType, graph.Parameters));
        }
        return node;
    }

    private static object Value(object value, Type type, Dictionary<string, object> parameters)
    {
        if (value is GraphNumber number) return type == typeof(ValueForLong) ? new ValueForLong(number, parameters) : new ValueForInt(number, parameters);
        if (value is GraphCondition condition) return new CompareConditionForInt(condition.Compare, new(condition.Value, parameters));
        if (value is not object[] items) return value;
        var list = Array.CreateInstance(type.GetElementType()!, items.Length);
        for (var i = 0; i < items.Length; i++) list.SetValue(Value(items[i], type.GetElementType()!, parameters), i);
        return list;
    }

    private static FieldInfo FieldOf(string node, string member)
    {
        if (!Fields.TryGetValue((node, member), out var field))
            Fields[(node, member)] = field = Nodes[node].GetField(member) ?? throw new MissingFieldException(node, member);
        return field;
    }
}
