using System.Globalization;
using System.Reflection;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Commands as people write them: <c>Draw(0,3,None,0,false)</c>, with lists in brackets. Any constructor will do whose parameters match.</summary>
public static class CommandText
{
    /// <summary>Throws with what was expected.</summary>
    public static CommandBase Read(string text)
    {
        var open = text.IndexOf('(');
        if (open < 1 || !text.EndsWith(')')) throw new FormatException($"'{text}': expected NAME(ARGUMENTS)");
        var type = CommandManager.Types.Values.FirstOrDefault(t => t.Name == "Command" + text[..open])
            ?? throw new FormatException($"'{text[..open]}': no command has this name");
        var words = Split(text[(open + 1)..^1]);
        var forms = type.GetConstructors()
            .Where(form => Array.TrueForAll(form.GetParameters(), p => !typeof(UnitContext).IsAssignableFrom(p.ParameterType))).ToArray();
        foreach (var form in forms.Where(form => form.GetParameters().Length == words.Count))
            if (Arguments(form, words) is { } arguments) return (CommandBase)form.Invoke(arguments);
        var known = forms.Where(form => form.GetParameters().Length > 0).Select(form => Describe(text[..open], form)).ToArray();
        var wanted = known.Length > 0 ? "expected " + string.Join(" or ", known) : $"{type.Name} has no constructor that takes its fields";
        throw new FormatException($"'{text}': {wanted}");
    }

    /// <summary>The name and the fields in wire order, without the numbers that are assigned on sending.</summary>
    public static string Describe(ICommand command)
    {
        var fields = new JsonMap();
        ((IFormed)command).Fields(new MapWriter(fields));
        return string.Join(' ', fields.Skip(3)
            .Select(field => field.Value is IList list ? $"[{string.Join(',', list.Cast<object>())}]" : field.Value)
            .Prepend(command.GetType().Name["Command".Length..]));
    }

    private static object?[]? Arguments(ConstructorInfo form, List<string> words)
    {
        var values = form.GetParameters().Zip(words, (parameter, word) => Value(word, parameter.ParameterType)).ToArray();
        return values.Contains(null) ? null : values;
    }

    private static object? Value(string word, Type type)
    {
        if (type.IsArray) return word.StartsWith('[') && word.EndsWith(']') ? List(Split(word[1..^1]), type.GetElementType()!) : null;
        if (type.IsEnum) return Enum.TryParse(type, word, out var member) && Enum.IsDefined(type, member!) ? member : null;
        if (type == typeof(bool)) return bool.TryParse(word, out var flag) ? flag : null;
        try { return type.IsPrimitive ? Convert.ChangeType(word, type, CultureInfo.InvariantCulture) : null; }
        catch (Exception e) when (e is FormatException or OverflowException) { return null; }
    }

    private static Array? List(List<string> words, Type type)
    {
        var values = words.ConvertAll(word => Value(word, type));
        if (values.Contains(null)) return null;
        var list = Array.CreateInstance(type, values.Count);
        for (var i = 0; i < values.Count; i++) list.SetValue(values[i], i);
        return list;
    }

    /// <summary>Splits at commas outside brackets.</summary>
    private static List<string> Split(string text)
    {
        var words = new List<string>();
        int depth = 0, start = 0;
        for (var i = 0; i <= text.Length; i++)
        {
            var end = i == text.Length;
            if (!end) depth += text[i] == '[' ? 1 : text[i] == ']' ? -1 : 0;
            if (!end && (text[i] != ',' || depth > 0)) continue;
            if (!end || text.Length > 0) words.Add(text[start..i].Trim());
            start = i + 1;
        }
        return words;
    }

    private static string Describe(string name, ConstructorInfo form) =>
        $"{name}({string.Join(", ", form.GetParameters().Select(p => $"{Describe(p.ParameterType)} {p.Name}"))})";
    private static string Describe(Type type) =>
        type.IsArray ? $"[{Describe(type.GetElementType()!)}]"
            : type.IsEnum ? string.Join('|', Enum.GetNames(type))
            : type == typeof(bool) ? "true|false"
            : "number";
}
