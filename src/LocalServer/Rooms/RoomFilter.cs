using System.Globalization;

namespace Sixfold.LocalServer.Rooms;

/// <summary>"C0 = 0 AND C3 &lt;= 5": what a search requires of a room's properties. True counts as 1.</summary>
internal static class RoomFilter
{
    private static readonly Dictionary<string, Func<long, long, bool>> Operators = new()
    {
        ["="] = (a, b) => a == b,
        ["<="] = (a, b) => a <= b,
        [">="] = (a, b) => a >= b,
    };

    /// <summary>Whether a room fits. Throws an <see cref="InvalidDataException"/> for a term that it can't read. An empty text fits every room.</summary>
    public static bool Fits(string filter, IReadOnlyDictionary<string, object?> properties) =>
        string.IsNullOrWhiteSpace(filter) || filter.Split(" AND ").All(term => FitsTerm(term, properties));

    private static bool FitsTerm(string term, IReadOnlyDictionary<string, object?> properties) =>
        term.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var key, var sign, var text] && Operators.TryGetValue(sign, out var holds)
            && long.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? Number(properties.GetValueOrDefault(key)) is { } value && holds(value, number)
            : throw new InvalidDataException($"'{term}' is no condition");

    private static long? Number(object? value) => value switch { bool b => b ? 1 : 0, int i => i, long l => l, _ => null };
}
