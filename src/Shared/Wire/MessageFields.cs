using System.Collections.Concurrent;
using System.Reflection;

namespace Nexa;

/// <summary>Between a message's properties and its JSON. A property's type is the rule for its key.</summary>
internal static class MessageFields
{
    private static readonly ConcurrentDictionary<Type, PropertyInfo[]> Known = [];
    private static readonly Type[] Bases = [typeof(SuccessResponse), typeof(Row), typeof(HttpRequest)];

    /// <summary>The message's own properties in the order in which they are declared, those of base classes first.</summary>
    public static PropertyInfo[] Of(Type type) => Known.GetOrAdd(type, static type =>
        [.. type.GetProperties().Where(p => Bases.Any(p.DeclaringType!.IsSubclassOf)).OrderBy(p => Depth(p.DeclaringType!)).ThenBy(p => p.MetadataToken)]);

    /// <summary>Lists must be there, even empty ones; anything else that is missing keeps its default.</summary>
    public static void Read(SuccessResponse response, JsonMap? result)
    {
        foreach (var field in Of(response.GetType()))
        {
            if (result == null) throw new InvalidCastException($"{response.GetType().Name}: the answer has no result");
            if (!field.PropertyType.IsArray && !result.ContainsKey(field.Name)) continue;
            field.SetValue(response, Json.To(result[field.Name], field.PropertyType, $"{response.GetType().Name}.{field.Name}"));
        }
    }

    /// <summary>Every key of the message: what wasn't set is written as its type's empty value, a date as now.</summary>
    public static JsonMap Write(object message, DateTime now)
    {
        var map = new JsonMap();
        foreach (var field in Of(message.GetType()))
        {
            var value = message is IJsonView row ? row.Data.GetValueOrDefault(field.Name) : field.GetValue(message);
            map[field.Name] = Whole(value, field.PropertyType, now);
        }
        return map;
    }

    private static object? Whole(object? value, Type type, DateTime now) => value switch
    {
        null when type == typeof(string) => "",
        null when type.IsArray => new List<object?>(),
        null when type == typeof(DateTime) => Json.From(now),
        null => type.IsSubclassOf(typeof(Row)) ? Write(Activator.CreateInstance(type)!, now) : Json.From(Activator.CreateInstance(type)),
        DateTime date when date == default => Json.From(now),
        Row row => Write(row, now),
        Row[] rows => rows.Select(object? (row) => Write(row, now)).ToList(),
        _ => Json.From(value),
    };

    private static int Depth(Type type) => type.BaseType == null ? 0 : 1 + Depth(type.BaseType);
}
