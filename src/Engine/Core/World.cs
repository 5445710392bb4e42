namespace Sixfold.Engine;

/// <summary>All scenes and all living objects.</summary>
public static partial class World
{
    private static readonly List<EngineObject> Leaving = [];

    /// <summary>Grows whenever objects come, go, hide or change their order. Drawing and hit tests cache by it.</summary>
    internal static int Version;

    /// <summary>Classes with statics clear them here, so that every test and every run starts the same.</summary>
    public static event Action? Resetting;

    /// <summary>Destroys an object, component or asset at the frame's end.</summary>
    public static void Destroy(EngineObject? x)
    {
        if (x != null) Leaving.Add(x);
    }

    /// <summary>Destroys at once. The hooks of the whole subtree run first.</summary>
    public static void DestroyNow(EngineObject? x)
    {
        switch (x)
        {
            case null: return;
            case Transform t: DestroyNow(t.Object); return;
            case SceneObject o: Remove(o); return;
            case Component c:
                End(c);
                c.Object?.Detach(c);
                return;
            case { Gone: true }: return;
            default:
                x.Gone = true;
                (x as Asset)?.Freed();
                return;
        }
    }

    /// <summary>Destroys everything that was asked for, including what is asked for meanwhile.</summary>
    internal static void Sweep()
    {
        for (var i = 0; i < Leaving.Count; i++) DestroyNow(Leaving[i]);
        Leaving.Clear();
    }

    /// <summary>The first living component of a class, in order of scenes and trees; hidden ones only when asked.</summary>
    public static T? Find<T>(bool hidden = false) where T : class => FindAll<T>(hidden).FirstOrDefault();

    public static List<T> FindAll<T>(bool hidden = false) where T : class =>
        [.. Scenes.Concat([Kept]).SelectMany(s => s.Roots).SelectMany(r => r.All<T>(Reach.Below, hidden))];

    /// <summary>A clean start: no scenes, no objects, all statics as at program start.</summary>
    public static void Reset()
    {
        foreach (var root in Scenes.Concat([Kept]).SelectMany(s => s.Roots).ToArray()) DestroyNow(root);
        Leaving.Clear();
        ResetScenes();
        Resetting?.Invoke();
    }

    private static void Remove(SceneObject o)
    {
        if (o.Gone) return;
        EndAll(o);
        if (o.Transform.Parent != null) o.Transform.Parent.Lose(o.Transform);
        else o.Scene?.Drop(o);
        Version++;
    }

    private static void EndAll(SceneObject o)
    {
        foreach (var c in o.Components.ToArray())
            if (c is not Transform) End(c);
        for (var i = o.Transform.Count - 1; i >= 0; i--)
            if (i < o.Transform.Count) EndAll(o.Transform[i].Object);
        o.Transform.Gone = true;
        o.Gone = true;
        o.Refresh();
    }

    private static void End(Component c)
    {
        if (c.Gone) return;
        if (c.On)
        {
            c.On = false;
            Loop.Guard(c, static x => x.OnDisable());
        }

        Routines.StopAll(c);
        if (c.Created) Loop.Guard(c, static x => x.OnDestroyed());
        c.Gone = true;
        Loop.Leave(c);
    }
}
