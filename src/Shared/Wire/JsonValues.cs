using System.Collections;
using System.Globalization;

namespace Sixfold.Shared;

/// <summary>Between the tree and C# values.</summary>
public static partial class Json
{
    /// <summary>How dates travel: without a zone, in the machine's local time.</summary>
    public const string DateForm = "yyyy/MM/dd HH:mm:ss";

    /// <summary>Strict: a whole number never stands for a double, nor a text for a number. Fails with the place and what was found there.</summary>
    public static T To<T>(object? value, string place = "value") => (T)To(value, typeof(T), place)!;

    /// <summary>The value as the tree holds it; what is part of a tree already stays as it is.</summary>
    public static object? From(object? value) => value switch
    {
        null or string or bool or long or double or JsonMap or List<object?> => value,
        Enum or sbyte or byte or short or ushort or int or uint => Convert.ToInt64(value, CultureInfo.InvariantCulture),
        float single => (double)single,
        DateTime date => date.ToString(DateForm, CultureInfo.InvariantCulture),
        IJsonView view => view.Data,
        IEnumerable list => list.Cast<object?>().Select(From).ToList(),
        _ => throw new InvalidCastException($"{value.GetType().Name} has no form in JSON"),
    };

    public static object? To(object? value, Type type, string place)
    {
        if (type.IsEnum) return Enum.ToObject(type, To<long>(value, place));
        if (type.IsArray) return ToArray(value, type.GetElementType()!, place);
        if (type == typeof(int) && value is long number) return (int)number;   // the low 32 bits, as peers expect
        if (type == typeof(DateTime) && value is string date) return ToDate(date, place);
        if (type.IsAssignableTo(typeof(IJsonView)) && value is JsonMap map)
        {
            var view = (IJsonView)Activator.CreateInstance(type)!;
            view.Data = map;
            return view;
        }
        if (type.IsInstanceOfType(value) || value is null && !type.IsValueType) return value;
        throw new InvalidCastException($"{place}: expected {Describe(type)}, found {Describe(value?.GetType())}");
    }

    private static Array ToArray(object? value, Type element, string place)
    {
        var list = value as List<object?> ?? throw new InvalidCastException($"{place}: expected a list, found {Describe(value?.GetType())}");
        var array = Array.CreateInstance(element, list.Count);
        for (var i = 0; i < list.Count; i++) array.SetValue(To(list[i], element, $"{place}[{i}]"), i);
        return array;
    }

    private static DateTime ToDate(string text, string place) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : throw new InvalidCastException($"{place}: '{text}' is no date");

    private static string Describe(Type? type) =>
        type == null ? "null"
        : type == typeof(long) || type == typeof(int) ? "a whole number"
        : type == typeof(double) ? "a number with a point"
        : type == typeof(bool) ? "true or false"
        : type == typeof(string) ? "a text"
        : type == typeof(DateTime) ? "a date"
        : type == typeof(List<object?>) ? "a list"
        : "an object";
}
