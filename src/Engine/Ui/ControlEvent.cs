namespace Sixfold.Engine;

/// <summary>A listener named in a layout: a [SceneCall] method with one fixed argument, or none.</summary>
public sealed class Bound
{
    public Component Target;
    public string Method = "";
    public object? Arg;
}

/// <summary>A control's event. Listeners from the layout come first and stay; code may add and clear others.</summary>
public class ControlEvent
{
    [Scene] private List<Bound> _bound = [];
    private readonly List<Action> _added = [];

    internal IReadOnlyList<Bound> Bounds => _bound;
    public bool HasBound => _bound.Count > 0;

    public void Bind(Component target, string method, object? arg = null) => _bound.Add(new() { Target = target, Method = method, Arg = arg });
    public void Add(Action listener) => _added.Add(listener);
    public void Remove(Action listener) => _added.Remove(listener);

    /// <summary>Removes only what code added.</summary>
    public void Clear() => _added.Clear();

    public void Raise() => Raise(null);

    protected void Raise(object? value)
    {
        foreach (var b in _bound.ToArray()) SceneObject.Call(b.Target, b.Method, b.Arg ?? value);
        foreach (var a in _added.ToArray()) a();
    }
}

public sealed class ControlEvent<T> : ControlEvent
{
    private readonly List<Action<T>> _typed = [];

    public void Add(Action<T> listener) => _typed.Add(listener);
    public void Remove(Action<T> listener) => _typed.Remove(listener);
    public new void Clear()
    {
        base.Clear();
        _typed.Clear();
    }

    public void Raise(T value)
    {
        Raise((object?)value);
        foreach (var a in _typed.ToArray()) a(value);
    }
}
