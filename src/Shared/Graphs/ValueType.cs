using System.Globalization;
using Client.Scenes.Fight.AI;

namespace Sixfold.Shared.Graphs;

/// <summary>A number as written, one from the fight, or one that a node has stored under a name.</summary>
public readonly record struct GraphNumber(long Value, ContextValueForInt? Key = null, string? Name = null);

/// <summary>A comparison whose left side the node knows.</summary>
public readonly record struct GraphCondition(CompareType Compare, GraphNumber Value);

/// <summary>What may be written into a field: words of an enumeration, numbers, conditions, and lists of them.</summary>
public sealed class ValueType
{
    private static readonly string[] Signs = ["==", "!=", ">", ">=", "<", "<="];

    private static readonly Type[] Enums =
    [
        typeof(UnitPlace), typeof(UnitSorting), typeof(UnitTrigger), typeof(Function), typeof(AttackColumn), typeof(AttackLine), typeof(MainPhaseAction),
        typeof(CircleId), typeof(ZoneId), typeof(TurnProgressId), typeof(ExecutionType), typeof(AbilityKeyword),
    ];

    private static readonly Dictionary<string, ValueType> Known = new List<ValueType>
    {
        new("bool", "true or false", false, word => word switch { "true" => true, "false" => false, _ => null }, ["true", "false"]),
        new("int", "a number", 0, word => int.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : null),
        new("long", "a number", 0L, word => long.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : null),
        new("graph", "the name of a parts graph", "", word => word),
        new("number", "a number, a value of the fight or a $name", default(GraphNumber), word => Number(word), Enum.GetNames<ContextValueForInt>()),
        new("id", "a number or a $name", default(GraphNumber), word => Number(word) is { Key: null } id ? id : null),
        new("circle", "a circle or a $name", default(GraphNumber), Circle, Enum.GetNames<CircleId>()),
        new("condition", "a condition like >=1", default(GraphCondition), Condition, Enum.GetNames<ContextValueForInt>()),
        new("CompareType", "one of " + string.Join(' ', Signs), default(CompareType),
            word => Array.IndexOf(Signs, word) is >= 0 and var sign ? (CompareType)sign : null, Signs),
    }.Concat(Enums.Select(OfEnum)).ToDictionary(type => type.Name);

    private readonly Func<string, object?> _read;
    private readonly string[] _words;

    private ValueType(string name, string expected, object empty, Func<string, object?> read, string[]? words = null) =>
        (Name, Expected, Empty, _read, _words) = (name, expected, empty, read, words ?? []);

    public string Name { get; }
    /// <summary>What may be written, in words for messages.</summary>
    public string Expected { get; }
    public object Empty { get; }

    public static ValueType Of(string name) => name.EndsWith("[]", StringComparison.Ordinal) ? ListOf(Known[name[..^2]]) : Known[name];

    public object Read(string word) => _read(word) ?? throw new SourceFault($"'{word}' is not {Expected}", word.TrimStart('=', '!', '<', '>'), _words);

    private static ValueType OfEnum(Type type) => new(type.Name, "a " + type.Name, Enum.ToObject(type, 0),
        word => char.IsLetter(word[0]) && Enum.TryParse(type, word, out var value) ? value : null, Enum.GetNames(type));

    private static ValueType ListOf(ValueType item) => new(item.Name + "[]", "a list like [A B]", Array.Empty<object>(),
        word => word is ['[', .. var inner, ']'] ? inner.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(item.Read).ToArray() : null);

    private static GraphNumber? Number(string word) =>
        word.StartsWith('$') && word.Length > 1 ? new(0, Name: word[1..])
        : long.TryParse(word, CultureInfo.InvariantCulture, out var number) ? new(number)
        : char.IsLetter(word.FirstOrDefault()) && Enum.TryParse(word, out ContextValueForInt key) ? new(0, key) : null;

    private static object? Circle(string word) =>
        Enum.TryParse(word, out CircleId circle) ? new GraphNumber((long)circle) : Number(word) is { Name: not null } name ? name : null;

    private static object? Condition(string word)
    {
        var sign = Signs.Where(s => word.StartsWith(s, StringComparison.Ordinal)).MaxBy(s => s.Length);
        return sign != null && Number(word[sign.Length..]) is { } value ? new GraphCondition((CompareType)Array.IndexOf(Signs, sign), value) : null;
    }
}
