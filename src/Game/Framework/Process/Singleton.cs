namespace Plinth.Foundation;

/// <summary>A manager that the scenes contain only once. It is found, never made.</summary>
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

    /// <summary>This one is the instance and a root object, so it can be kept.</summary>
    public bool IsDontDestroyObject => Instance == this && Transform.Parent == null;

    /// <summary>True if this was a second one: it has been destroyed, with everything below it.</summary>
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

    /// <summary>Managers that outlive scenes call this first when they are created. False if this one was a duplicate.</summary>
    protected bool Persist()
    {
        if (IsDontDestroyObject) World.Keep(Object);
        return !DestroyDuplicateInstance();
    }
}

/// <summary>The kept object that managers are placed below.</summary>
public sealed class SingletonRoot : Singleton<SingletonRoot>
{
    [Scene] public SceneObject? ProbeConsole;

    protected override void OnCreate()
    {
        if (Persist() && !Device.Debug) World.DestroyNow(ProbeConsole);
    }
}
