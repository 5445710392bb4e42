using System.Reflection;
using Server.Common;

namespace Sixfold.Game.Debug;

/// <summary>The player's state as lines that can be compared: before and after a call, or with the state after a new login.</summary>
public static class PlayerText
{
    public static string[] Lines(gv player) => [.. Describe("", player).Order(StringComparer.Ordinal)];

    /// <summary>Lines that were removed (-) and added (+).</summary>
    public static IEnumerable<string> Changes(string[] before, string[] after) =>
        before.Except(after).Select(line => (Line: line, Sign: '-')).Concat(after.Except(before).Select(line => (Line: line, Sign: '+')))
            .OrderBy(change => change.Line[..change.Line.LastIndexOf(' ')], StringComparer.Ordinal).ThenByDescending(change => change.Sign)
            .Select(change => $"{change.Sign} {change.Line}");

    private static IEnumerable<string> Describe(string name, object? value) => value switch
    {
        null => [],
        string or ValueType => [$"{name} {Json.Write(value is DateTime date ? Json.From(date) : value)}"],
        // Owned things are compared by their ids: their order means nothing.
        IDictionary map => map.Values.Cast<object>().Select(entry => $"{name} {OneLine(entry)}"),
        IEnumerable<long> numbers => [$"{name} {Json.Write(numbers)}"],
        IEnumerable list => list.Cast<object>().Select(entry => $"{name} {OneLine(entry)}"),
        _ => Properties(value).SelectMany(property => Describe($"{name}.{property.Name}".TrimStart('.'), property.GetValue(value))),
    };

    private static string OneLine(object entry) =>
        string.Join(' ', Properties(entry).SelectMany(property => Describe(property.Name, property.GetValue(entry))));

    private static IEnumerable<PropertyInfo> Properties(object value) =>
        value.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(property => property.GetIndexParameters().Length == 0);
}
