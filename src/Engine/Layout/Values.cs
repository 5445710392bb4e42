using System.Collections;
using System.Globalization;

namespace Sixfold.Engine;

/// <summary>Turns text into values: numbers, vectors with commas, lists with |, enum members, colours, atlas@sprite, names of assets.</summary>
internal static class Values
{
    /// <summary>Reads a value of that type. <paramref name="refer"/> finds what a name after @ means. If false, the problem says what was expected.</summary>
    public static bool Read(Type type, string text, Func<Type, string, object?> refer, out object? value, out string problem)
    {
        problem = "";
        type = Nullable.GetUnderlyingType(type) ?? type;
        // A clip may be called "none".
        if (text == "none" && !type.IsEnum && (type != typeof(Clip) || LayoutAssets.Find(type, text) == null))
        {
            value = type.IsValueType ? Activator.CreateInstance(type) : type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0) : null;
            return true;
        }

        value = type switch
        {
            _ when text.StartsWith('@') && !text.Contains('|') => refer(type, text[1..]),
            _ when type == typeof(string) || type == typeof(object) => text,
            _ when type == typeof(bool) => text is "on" or "true" ? true : text is "off" or "false" ? false : null,
            _ when type.IsEnum => Enum.TryParse(type, text.Replace('|', ','), true, out var e) ? e : null,
            _ when type.IsPrimitive => Number(type, text),
            _ when type == typeof(Color) => Color.TryParse(text, out var c) ? c : null,
            _ when Vector(type, text) is { } v => v,
            _ when typeof(Asset).IsAssignableFrom(type) => LayoutAssets.Find(type, text),
            _ when type.IsArray || (type.IsGenericType && typeof(IList).IsAssignableFrom(type)) => List(type, text, refer, ref problem),
            _ => null,
        };
        if (value == null && problem == "") problem = $"'{text}' is no {Wanted(type, text)}";
        return value != null;
    }

    private static string Wanted(Type type, string text)
    {
        if (text.StartsWith('@')) return $"{type.Name} in this file";
        if (type.IsEnum) return type.Name + Problem.Near(text, Enum.GetNames(type));
        if (type == typeof(bool)) return "'on' or 'off'";
        if (typeof(Asset).IsAssignableFrom(type)) return $"{type.Name.ToLowerInvariant()} of an open bundle";
        return type.IsPrimitive ? "number" : type == typeof(Color) ? "colour such as #ffe9a8" : type.Name;
    }

    private static object? Number(Type type, string text)
    {
        try
        {
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
        {
            return null;
        }
    }

    private static object? Vector(Type type, string text)
    {
        var parts = text.Split(',');
        var n = new float[Math.Max(4, parts.Length)];
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out n[i])) return null;
        return (parts.Length, type) switch
        {
            (2, _) when type == typeof(Vector2) => new Vector2(n[0], n[1]),
            (2 or 3, _) when type == typeof(Vector3) => new Vector3(n[0], n[1], n[2]),
            (4, _) when type == typeof(Vector4) => new Vector4(n[0], n[1], n[2], n[3]),
            (4, _) when type == typeof(Rect) => new Rect(n[0], n[1], n[2], n[3]),
            (1, _) when type == typeof(Vector2) => new Vector2(n[0]),
            (1, _) when type == typeof(Vector3) => new Vector3(n[0]),
            (1, _) when type == typeof(Vector4) => new Vector4(n[0]),
            _ => null,
        };
    }

    private static object? List(Type type, string text, Func<Type, string, object?> refer, ref string problem)
    {
        var item = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
        var parts = text == "" ? [] : text.Split('|');
        IList list = type.IsArray ? Array.CreateInstance(item, parts.Length) : (IList)Activator.CreateInstance(type)!;
        for (var i = 0; i < parts.Length; i++)
        {
            if (!Read(item, parts[i], refer, out var value, out problem)) return null;
            if (type.IsArray) list[i] = value;
            else list.Add(value);
        }

        return list;
    }
}
