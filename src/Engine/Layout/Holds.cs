namespace Sixfold.Engine;

/// <summary>Which fields can hold a widget, and which part of it each gets.</summary>
internal static class Holds
{
    private static readonly Dictionary<Type, bool> Records = [];

    /// <summary>An object, a component, or an interface of the game that components may have.</summary>
    public static bool Widget(Type type) =>
        type == typeof(SceneObject) || type == typeof(EngineObject) || typeof(Component).IsAssignableFrom(type) || (type.IsInterface && InGame(type));

    /// <summary>A plain record of the game that holds widgets, such as a button with its label.</summary>
    public static bool Record(Type type)
    {
        if (Records.TryGetValue(type, out var known)) return known;
        // Records may refer to each other: while one is being looked at, it doesn't count as one.
        Records[type] = false;
        return Records[type] = type.IsClass && !type.IsAbstract && InGame(type)
            && !typeof(EngineObject).IsAssignableFrom(type) && !typeof(IKeyed).IsAssignableFrom(type)
            && type.GetConstructor(Type.EmptyTypes) != null && Member.Of(type).Select(m => Item(m.Type)).Any(t => Widget(t) || Record(t));
    }

    /// <summary>The element type of an array or list, otherwise the type itself.</summary>
    public static Type Item(Type type) =>
        type.IsArray ? type.GetElementType()! : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : type;

    /// <summary>The object's own component first, else the nearest below.</summary>
    public static EngineObject? From(SceneObject o, Type type)
    {
        if (type.IsAssignableFrom(typeof(SceneObject))) return o;
        if (type == typeof(Transform)) return o.Transform;
        return o.All<Component>(Reach.Below, true).Find(c => c is not Transform && type.IsInstanceOfType(c));
    }

    /// <summary>Puts a widget into a field. A record takes its button, label and so on.</summary>
    public static bool Put(Slot slot, SceneObject o)
    {
        if (!Record(slot.Type))
        {
            if (!Widget(slot.Type) || From(o, slot.Type) is not EngineObject found) return false;
            slot.Value = found;
            return true;
        }

        var any = false;
        var record = slot.Open()!;
        foreach (var m in Member.Of(slot.Type).Where(m => typeof(Component).IsAssignableFrom(m.Type) && m.Type != typeof(Transform)))
        {
            if (From(o, m.Type) is not Component part) continue;
            m.Set(record, part);
            any = true;
        }

        return any;
    }

    private static bool InGame(Type type) => type.Assembly != typeof(Component).Assembly && Classes.KnowsEngine(type.Assembly);
}
