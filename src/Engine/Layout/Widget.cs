namespace Sixfold.Engine;

/// <summary>A layout line and what was made of it.</summary>
internal sealed class Widget(LayoutLine line, SceneObject o, Widget? parent)
{
    public LayoutLine Line { get; } = line;
    public SceneObject Object { get; } = o;
    public Widget? Parent { get; } = parent;
    public Widget Root => Parent?.Root ?? this;
    /// <summary>Where its children go: a scroll area has a place of its own for them.</summary>
    public SceneObject Inside { get; set; } = o;

    /// <summary>The classes that the line names and that aren't yet on the object.</summary>
    public List<Type> Wanted { get; } = [];
    /// <summary>The game's components on this object: they take the widgets below.</summary>
    public List<Component> Owners { get; } = [];
    /// <summary>The record that takes the widgets below instead.</summary>
    public object? Record { get; set; }

    /// <summary>Fields that the line leaves empty on purpose: <c>Field=none</c>.</summary>
    public HashSet<string> Left { get; } = [];

    /// <summary>Rows and templates are outside the tree and know nothing of it.</summary>
    public bool Apart => Line.Kind is "row" or "template";

    /// <summary>Adds the kind's own component, or the line's class if that derives from it.</summary>
    public T Add<T>() where T : Component, new()
    {
        var type = Wanted.Find(typeof(T).IsAssignableFrom);
        return type == null ? Object.Add<T>() : (T)Add(type);
    }

    public Component Add(Type type)
    {
        Wanted.Remove(type);
        var c = Object.Add(type);
        if (type.Assembly != typeof(Component).Assembly) Owners.Add(c);
        return c;
    }

    /// <summary>What takes this widget: the nearest record or classes above it, and then those further out.</summary>
    public IEnumerable<IReadOnlyList<object>> Above()
    {
        for (var w = Parent; w != null; w = w.Parent)
        {
            if (w.Record != null) yield return [w.Record];
            if (w.Owners.Count > 0) yield return w.Owners;
            if (w.Apart) yield break;
        }
    }

    /// <summary>What <c>@Path</c> means here: the nearest node whose path ends like that, going outward. <c>@/</c> is the outermost.</summary>
    public object? Refer(Type type, string path)
    {
        if (path == "/") return Parent == null ? Holds.From(Object, type) : Parent.Refer(type, path);
        for (var w = this; w != null; w = w.Apart ? null : w.Parent)
            foreach (var t in w.Object.All<Transform>(Reach.Below, true))
                if (("/" + t.Path).EndsWith("/" + path, StringComparison.Ordinal)) return Holds.From(t.Object, type);
        return null;
    }

    /// <summary>Whether the widget is of that class, or inside one that is.</summary>
    public bool Within(Type type) => Owners.Exists(o => o.GetType() == type) || Record?.GetType() == type || Parent?.Within(type) == true;

    public override string ToString() => Line.Name;
}
