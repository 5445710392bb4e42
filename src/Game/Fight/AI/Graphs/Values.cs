using Sixfold.Shared.Graphs;

namespace Client.Scenes.Fight.AI;

/// <summary>Where a value comes from.</summary>
public enum ValuePlace
{
    Value = 0, Context = 1, Parameter = 2,
}

/// <summary>A number that is read when a node needs it: a constant, a value of the fight, or what another node has stored under a name.</summary>
public sealed class ValueForInt(GraphNumber source, Dictionary<string, object> container)
{
    public ValuePlace ValuePlace => source.Name != null ? ValuePlace.Parameter : source.Key != null ? ValuePlace.Context : ValuePlace.Value;

    public int GetValue() => ValuePlace switch
    {
        ValuePlace.Parameter => (int)container.Number(source.Name!),
        ValuePlace.Context => container.GetValueOrDefault("Controller") is AIController controller ? controller.Context.GetValue(source.Key!.Value) : 0,
        _ => (int)source.Value,
    };
}

/// <summary>The same for card ids, but without values of the fight.</summary>
public sealed class ValueForLong(GraphNumber source, Dictionary<string, object> container)
{
    public long GetValue() => source.Name != null ? container.Number(source.Name) : source.Value;
}

/// <summary>A comparison that waits for its left side.</summary>
public sealed class CompareConditionForInt(CompareType type, ValueForInt value)
{
    public bool Compare(int left) => type.Holds(left, value.GetValue());
}

public static class ValueExtensions
{
    public static bool Holds(this CompareType type, long left, long right) => type switch
    {
        CompareType.Equals => left == right,
        CompareType.NotEquals => left != right,
        CompareType.Greater => left > right,
        CompareType.GreaterOrEquals => left >= right,
        CompareType.Less => left < right,
        CompareType.LessOrEquals => left <= right,
        _ => false,
    };

    /// <summary>0 if nothing is stored under the name.</summary>
    public static long Number(this Dictionary<string, object> container, string name) => container.GetValueOrDefault(name) is long number ? number : 0;
}
