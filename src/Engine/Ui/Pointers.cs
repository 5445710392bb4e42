namespace Sixfold.Engine;

/// <summary>Leads each touch to its receivers: the first object from the touched one outwards that has any. Receivers only note what happened.</summary>
internal static class Pointers
{
    private static readonly Dictionary<int, Press> Open = [];
    private static readonly Press Mouse = new(0);

    static Pointers() => World.Resetting += () =>
    {
        Open.Clear();
        Mouse.Leave();
    };

    public static void Cancel(int touchId) => Open.GetValueOrDefault(touchId)?.Release();

    public static void Advance()
    {
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            var t = Input.Touches[i];
            if (t.Phase == TouchPhase.Began) Open[t.Id] = t.Id == 0 && Input.Hover != null ? Mouse : new(t.Id);
            if (!Open.TryGetValue(t.Id, out var press)) continue;
            press.Step(t);
            if (t.Phase >= TouchPhase.Ended) Open.Remove(t.Id);
        }

        if (Open.ContainsValue(Mouse)) return;
        if (Input.Hover is { } place) Mouse.Float(place, Input.Wheel);
        else Mouse.Leave();
    }

    /// <summary>The first object from here outwards with a running receiver that takes the event.</summary>
    public static SceneObject? Receiver<T>(SceneObject? from, Func<T, bool>? takes = null) where T : class, IPointer
    {
        for (var o = from; o != null; o = o.Transform.Parent?.Object)
            foreach (var c in o.Components)
                if (c.Running && c is T t && (takes == null || takes(t))) return o;
        return null;
    }

    /// <summary>Calls all receivers of one object.</summary>
    public static void Tell<T>(SceneObject? o, PointerEvent e, Action<T, PointerEvent> call) where T : class, IPointer
    {
        if (o == null) return;
        foreach (var c in o.Components.ToArray())
            if (c.Running && c is T) Loop.Guard(c, x => call((T)(object)x, e));
    }
}
