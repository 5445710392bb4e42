namespace Plinth.Foundation;

/// <summary>A manager of which the scenes contain one. It is found, never made.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    private static T? _instance;

    static Singleton() => World.Resetting += () => _instance = null;

    public static T? Instance
    {
        get
        {
            if (_instance == null) _instance = World.FindAll<T>(hidden: true).Find(IsActive);
            return _instance;
        }
    }

    /// <summary>This one is the instance and stands at the root, so it can be kept.</summary>
    public bool IsDontDestroyObject => Instance == this && Transform.Parent == null;

    /// <summary>True when this was a second one: it is gone, with all that stood below it.</summary>
    public bool DestroyDuplicateInstance()
    {
        if (Instance == this) return false;
        World.DestroyNow(Object);
        return true;
    }

    /// <summary>Judged by the flags alone: while a scene is being made, nothing in it is showing yet.</summary>
    private static bool IsActive(T c)
    {
        for (var t = c.Transform; t != null; t = t.Parent)
            if (!t.Object.Active) return false;
        return true;
    }

    /// <summary>What managers that outlive scenes do first when they are created. False: this one was a duplicate.</summary>
    protected bool Persist()
    {
        if (IsDontDestroyObject) World.Keep(Object);
        return !DestroyDuplicateInstance();
    }
}

/// <summary>The kept object below which managers stand.</summary>
public sealed class SingletonRoot : Singleton<SingletonRoot>
{
    [Scene] public SceneObject? ProbeConsole;

    protected override void OnCreate()
    {
        if (Persist() && !Device.Debug) World.DestroyNow(ProbeConsole);
    }
}
