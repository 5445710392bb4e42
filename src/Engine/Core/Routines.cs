using System.Collections;

namespace Sixfold.Engine;

/// <summary>A running procedure that pauses at each yield. Its owner is a component.</summary>
public sealed class Routine
{
    internal readonly Component Owner;
    internal readonly Stack<IEnumerator> Steps = new();
    internal object? Waiting;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        Steps.Push(steps);
    }

    public bool Done { get; internal set; }
}

/// <summary>
/// Steps all routines once a frame. A yielded null waits for the next frame; an <see cref="AsyncOp"/> or another routine, until it ends;
/// a nested enumerator runs to its end first.
/// </summary>
internal static class Routines
{
    private static readonly List<Routine> Running = [];
    /// <summary>Routines in their first step: one may start another.</summary>
    private static readonly Stack<Routine> Beginning = new();

    static Routines() => World.Resetting += Running.Clear;

    public static Routine Run(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        Beginning.Push(routine);
        Step(routine);
        Beginning.Pop();
        if (!routine.Done) Running.Add(routine);
        return routine;
    }

    public static void Stop(Routine? routine)
    {
        if (routine != null) routine.Done = true;
    }

    public static void StopAll(Component owner) => End(r => ReferenceEquals(r.Owner, owner));
    public static void Hidden(SceneObject o) => End(r => ReferenceEquals(r.Owner.Object, o));

    public static void StepAll()
    {
        for (int i = 0, n = Running.Count; i < n; i++) Step(Running[i]);
        Running.RemoveAll(static r => r.Done);
    }

    private static void End(Func<Routine, bool> which)
    {
        foreach (var r in Running) r.Done |= which(r);
        foreach (var r in Beginning) r.Done |= which(r);
    }

    private static void Step(Routine r)
    {
        while (!r.Done && !Waits(r))
        {
            try
            {
                var top = r.Steps.Peek();
                if (!top.MoveNext())
                {
                    r.Steps.Pop();
                    r.Done |= r.Steps.Count == 0;
                    continue;
                }

                r.Waiting = top.Current;
                if (r.Waiting is not IEnumerator nested) return;
                r.Steps.Push(nested);
                r.Waiting = null;
            }
            catch (Exception e)
            {
                r.Done = true;
                Log.Error($"Routine of {r.Owner}: {e}");
            }
        }
    }

    private static bool Waits(Routine r) => r.Waiting switch
    {
        AsyncOp op => !op.Done,
        Routine other => !other.Done,
        _ => false,
    };
}
