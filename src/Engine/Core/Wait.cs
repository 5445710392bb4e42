using System.Collections;

namespace Sixfold.Engine;

/// <summary>Waits that never hang: after their limit they log what they waited for, and the game goes on.</summary>
public static class Wait
{
    private sealed class Record { public long Frame; public float Seconds; }

    private static readonly Dictionary<(object Owner, string Name), Record> Open = [];

    static Wait() => World.Resetting += Open.Clear;

    /// <summary>Raised when a wait reaches its limit, so that the log can show where everything is at.</summary>
    public static event Action<string>? GaveUp;

    /// <summary>True when finished, or once this has been asked in every frame for <paramref name="limit"/> seconds.</summary>
    public static bool Done(object owner, string name, bool finished, float limit = 20)
    {
        var key = (owner, name);
        if (finished)
        {
            Open.Remove(key);
            return true;
        }

        if (!Open.TryGetValue(key, out var r) || r.Frame < Clock.Frame - 1) Open[key] = r = new() { Frame = Clock.Frame };
        if (r.Frame != Clock.Frame) r.Seconds += Clock.RealDelta;
        r.Frame = Clock.Frame;
        if (r.Seconds < limit) return false;
        Open.Remove(key);
        Log.Error($"Gave up waiting for {name} of {owner} after {limit} s");
        GaveUp?.Invoke(name);
        return true;
    }

    /// <summary>The same as a routine: it ends when the condition holds.</summary>
    public static IEnumerator Until(object owner, string name, Func<bool> finished, float limit = 20)
    {
        while (!Done(owner, name, finished(), limit)) yield return null;
    }

    /// <summary>Forgets waits that nobody asks about any more.</summary>
    internal static void Forget()
    {
        if (Clock.Frame % 600 != 0) return;
        foreach (var (key, r) in Open)
            if (r.Frame < Clock.Frame - 1) Open.Remove(key);
    }
}
