namespace Plinth.Process;

/// <summary>
/// Routines as levels. One that is pulled from outside is dropped: neither stepped nor disposed.
/// Whatever it yields waits one tick, except another routine, which runs nested at once.
/// </summary>
public sealed partial class StateStack
{
    private static readonly Queue<Stack<IEnumerator>> Routines = [];

    static StateStack() => World.Resetting += Routines.Clear;

    public void Init(IEnumerator routine)
    {
        PullAll();
        Push(routine);
    }

    public void Push(IEnumerator routine) => PushStateCoroutine(this, routine);

    public void Swap(IEnumerator routine)
    {
        Pull();
        Push(routine);
    }

    public StateValue Load(IEnumerator routine) => LoadAt(1, routine);

    public StateValue LoadAt(int position, IEnumerator routine)
    {
        Check1To(position);
        Push(routine);
        return Sink(position);
    }

    public void Flow(params IEnumerator[] routines)
    {
        for (var i = routines.Length - 1; i >= 0; i--) Push(routines[i]);
    }

    public static void PushStateCoroutine(StateStack s, IEnumerator routine)
    {
        s.Push(StateCoroutine);
        if (!Routines.TryDequeue(out var routines)) routines = new();
        routines.Push(routine);
        s.Extra = routines;
    }

    public static StateStackResult StateCoroutine(StateStack s)
    {
        // A routine may rebuild the stack it runs on: from its step on, only the local counts.
        var routines = (Stack<IEnumerator>)s.Extra!;
        if (!routines.TryPeek(out var running))
        {
            Routines.Enqueue(routines);
            s.Pull();
            return StateStackResult.Yield;
        }

        if (!running.MoveNext())
        {
            routines.Pop();
            return routines.Count > 0 ? StateStackResult.Continue : StateStackResult.Yield;
        }

        if (running.Current is not IEnumerator nested) return StateStackResult.Yield;
        routines.Push(nested);
        return StateStackResult.Continue;
    }
}
