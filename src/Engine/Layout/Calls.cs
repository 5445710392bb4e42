using System.Globalization;
using System.Reflection;

namespace Sixfold.Engine;

/// <summary>Binds control events to [SceneCall] methods of the classes above: <c>click=Method(argument)</c>.</summary>
internal static class Calls
{
    /// <summary>The method that a button calls with its own name unless the layout says otherwise.</summary>
    public const string Usual = "OnClickedButton";

    /// <summary>Binds an event to a call. Null if that went well, otherwise what is wrong.</summary>
    public static string? Bind(Widget w, ControlEvent to, string call)
    {
        var parts = call.TrimEnd(')').Split('(', 2);
        var word = parts.Length > 1 ? parts[1] : null;
        foreach (var c in Listeners(w))
            foreach (var method in SceneObject.CallsOf(c.GetType(), parts[0]).OrderBy(m => m.GetParameters().Any(p => p.ParameterType == typeof(string))))
            {
                if (!Read(method, word, out var arg)) continue;
                to.Bind(c, parts[0], arg);
                return null;
            }

        var known = Listeners(w).SelectMany(c => c.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(m => m.IsDefined(typeof(SceneCallAttribute), true)).Select(m => m.Name).ToArray();
        return known.Contains(parts[0])
            ? $"{parts[0]} doesn't take '{word}'"
            : $"no class above has a [SceneCall] method '{parts[0]}'{Problem.Near(parts[0], known)}";
    }

    public static void BindUsual(Widget w, Button button)
    {
        if (!button.Clicked.HasBound) Bind(w, button.Clicked, $"{Usual}({w.Line.Name})");
    }

    private static IEnumerable<Component> Listeners(Widget w) => w.Owners.Concat(w.Above().SelectMany(a => a).OfType<Component>());

    /// <summary>An argument is text, a whole number or an enum member, as the method wants it.</summary>
    private static bool Read(MethodInfo method, string? word, out object? arg)
    {
        arg = null;
        if (word == null) return true;
        if (method.GetParameters().FirstOrDefault()?.ParameterType is not { } type) return false;
        if (type == typeof(string)) arg = word;
        else if (type.IsEnum) arg = Enum.TryParse(type, word, true, out var member) ? member : null;
        else if (int.TryParse(word, CultureInfo.InvariantCulture, out var number)) arg = type == typeof(long) ? (long)number : number;
        else if (type == typeof(object)) arg = word;
        return arg != null;
    }
}
