using System.Globalization;
using System.Reflection;

namespace Sixfold.Engine;

/// <summary>Where to look for components, seen from an object.</summary>
public enum Reach
{
    Own,
    /// <summary>The object itself first, then everything below it, depth first.</summary>
    Below,
    /// <summary>The object itself first, then outward.</summary>
    Above,
}

public sealed partial class SceneObject
{
    private static readonly Dictionary<(Type, string), MethodInfo[]> Calls = [];

    public T Add<T>() where T : Component, new()
    {
        var c = new T();
        Add(c);
        return c;
    }

    public Component Add(Type type)
    {
        var c = (Component)Activator.CreateInstance(type, true)!;
        Add(c);
        return c;
    }

    private void Add(Component c)
    {
        Attach(c);
        if (!Live) return;
        c.Create();
        c.Refresh();
    }

    internal void Attach(Component c)
    {
        c.Object = this;
        _components.Add(c);
        World.Version++;
    }

    internal void Detach(Component c)
    {
        _components.Remove(c);
        World.Version++;
    }

    /// <summary>The first component of a class, a base or an interface, in the order they were added.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var c in _components)
            if (!c.Gone && c is T t) return t;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() is T found && Alive(found) ? found : Add<T>();

    public List<T> All<T>(Reach reach, bool hidden = false) where T : class
    {
        var found = new List<T>();
        switch (reach)
        {
            case Reach.Own: Collect(found); break;
            case Reach.Below: Below(found, hidden); break;
            case Reach.Above:
                for (var o = this; o != null; o = o.Transform.Parent?.Object)
                    if (hidden || o.Showing) o.Collect(found);
                break;
        }

        return found;
    }

    private void Below<T>(List<T> found, bool hidden) where T : class
    {
        if (!hidden && !Showing) return;
        Collect(found);
        for (var i = 0; i < Transform.Count; i++) Transform[i].Object.Below(found, hidden);
    }

    private void Collect<T>(List<T> found) where T : class
    {
        foreach (var c in _components)
            if (!c.Gone && c is T t) found.Add(t);
    }

    /// <summary>Calls the [SceneCall] method of that name on each component that has it. True if any has.</summary>
    public bool Send(string method, object? arg = null)
    {
        var heard = false;
        foreach (var c in _components.ToArray())
        {
            if (c.Gone || FindCall(c.GetType(), method, arg) is not { } call) continue;
            heard = true;
            Invoke(c, call, arg);
        }

        return heard;
    }

    /// <summary>Calls a [SceneCall] method of one component and logs any exception. False if it has none of that name.</summary>
    public static bool Call(Component target, string method, object? arg = null)
    {
        if (target == null || FindCall(target.GetType(), method, arg) is not { } call) return false;
        Invoke(target, call, arg);
        return true;
    }

    private static void Invoke(Component target, MethodInfo call, object? arg)
    {
        try
        {
            call.Invoke(target, call.GetParameters() is [var wanted] ? [Fit(arg, wanted.ParameterType)] : null);
        }
        catch (Exception e)
        {
            Log.Error($"{target.Name}.{call.Name}({arg}): {(e as TargetInvocationException)?.InnerException ?? e}");
        }
    }

    /// <summary>Layouts and clips write arguments as text: it becomes the number, flag or enum member that the method wants.</summary>
    private static object? Fit(object? arg, Type wanted)
    {
        if (arg is long number && wanted.IsPrimitive) return Convert.ChangeType(number, wanted, CultureInfo.InvariantCulture);
        if (arg is not string text || wanted.IsAssignableFrom(typeof(string))) return arg;
        if (wanted == typeof(bool)) return text is "on" or "true";
        return wanted.IsEnum ? Enum.Parse(wanted, text, true) : Convert.ChangeType(text, wanted, CultureInfo.InvariantCulture);
    }

    /// <summary>Of several methods with that name: the one that takes the argument as it is, else one with as many parameters, else the first.</summary>
    private static MethodInfo? FindCall(Type type, string method, object? arg)
    {
        var all = CallsOf(type, method);
        return Array.Find(all, m => arg != null && m.GetParameters() is [var p] && p.ParameterType.IsInstanceOfType(arg))
            ?? Array.Find(all, m => m.GetParameters().Length == (arg == null ? 0 : 1)) ?? all.FirstOrDefault();
    }

    /// <summary>All [SceneCall] methods of that name, those of the class before those of its bases.</summary>
    internal static MethodInfo[] CallsOf(Type type, string method)
    {
        if (Calls.TryGetValue((type, method), out var known)) return known;
        var found = new List<MethodInfo>();
        for (var t = type; t != null; t = t.BaseType)
            found.AddRange(t.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(m => m.Name == method && m.GetParameters().Length < 2 && m.GetCustomAttribute<SceneCallAttribute>(true) != null));
        return Calls[(type, method)] = [.. found];
    }
}
