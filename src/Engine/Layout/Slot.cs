using System.Collections;
using System.Globalization;

namespace Sixfold.Engine;

/// <summary>A place that takes a value: a member, an entry of a list or map, or something inside them, as in <c>Context.Players[0].Own</c>.</summary>
internal sealed class Slot(Type type, Func<object?> get, Action<object?> set)
{
    public Type Type { get; } = type;
    public object? Value { get => get(); set => set(value); }

    /// <summary>Null if the path leads nowhere; the problem says why.</summary>
    public static Slot? Find(object owner, string path, out string problem)
    {
        problem = "";
        var at = new Slot(owner.GetType(), () => owner, _ => { });
        foreach (var step in path.Split('.'))
        {
            var names = step.Split('[');
            var inside = at.Open();
            if (inside == null || Member.Find(inside.GetType(), names[0]) is not { } member)
            {
                problem = $"{at.Type.Name} has no [Scene] member '{names[0]}'{Problem.Near(names[0], Member.Of(at.Type).Select(m => m.Name))}";
                return null;
            }

            at = at.Of(member, inside);
            foreach (var key in names.Skip(1))
                if (at.At(key.TrimEnd(']')) is { } entry) at = entry;
                else
                {
                    problem = $"{names[0]} is a {at.Type.Name} and takes no [{key}";
                    return null;
                }
        }

        return at;
    }

    /// <summary>The value, made if there is none yet.</summary>
    public object? Open()
    {
        if (Value is { } value) return value;
        if (Type.IsAbstract || typeof(EngineObject).IsAssignableFrom(Type) || Type.IsArray) return null;
        return Value = Activator.CreateInstance(Type, true);
    }

    private Slot Of(Member member, object inside) => new(member.Type, () => member.Get(inside), v =>
    {
        member.Set(inside, v);
        if (inside.GetType().IsValueType) Value = inside;
    });

    private Slot? At(string key)
    {
        if (Type.IsArray) return Entry(Type.GetElementType()!, key);
        switch (Open())
        {
            case IKeyed map:
                return new(map.ValueType, () => null, v => map.Set(key, v!));
            case IDictionary map when Type.IsGenericType:
                var types = Type.GetGenericArguments();
                var real = !types[0].IsEnum ? Convert.ChangeType(key, types[0], CultureInfo.InvariantCulture)
                    : Enum.TryParse(types[0], key, true, out var member) ? member
                    : null;
                return real == null ? null : new(types[1], () => map[real], v => map[real] = v);
            case IList when Type.IsGenericType:
                return Entry(Type.GetGenericArguments()[0], key);
            default:
                return null;
        }
    }

    /// <summary>An array or list grows as far as it must; no number appends.</summary>
    private Slot? Entry(Type item, string key)
    {
        var count = (Value as IList)?.Count ?? 0;
        var index = count;
        if (key != "" && (!int.TryParse(key, out index) || index is < 0 or > 9999)) return null;
        return new(item, () => Value is IList list && index < list.Count ? list[index] : null, v =>
        {
            var list = (Type.IsArray ? Value : Open()) as IList;
            if (Type.IsArray && index >= (list?.Count ?? 0))
            {
                var grown = Array.CreateInstance(item, index + 1);
                list?.CopyTo(grown, 0);
                Value = list = grown;
            }

            while (index >= list!.Count) list.Add(item.IsValueType ? Activator.CreateInstance(item) : null);
            list[index] = v;
        });
    }
}
