namespace Plinth.Process;

/// <summary>What a procedure returns to <see cref="StateStack.Tick"/>: only Continue keeps the tick going.</summary>
public enum StateStackResult
{
    Exit = -1,
    Yield = 0,
    Continue = 1,
}

public delegate StateStackResult StateStackDelegate(StateStack s);

/// <summary>One level of a state stack: a procedure and what it remembers between frames.</summary>
public sealed class StateValue
{
    private static readonly Queue<StateValue> ValuePool = [];

    static StateValue() => World.Resetting += ValuePool.Clear;

    /// <summary>Grows each time the level is filled: whoever held it before can see that it isn't theirs any more.</summary>
    public ulong CycleCount;
    public StateStackDelegate? CurrentProcess;
    public Action<object?>? CustomCallback;
    public IDisposable? Subject;
    /// <summary>True until the procedure's first call has returned.</summary>
    public bool Began = true;
    /// <summary>Set during a call, it pulls the level after it.</summary>
    public bool Break;
    public bool Check;
    public int Phase, Index, Count, Reply, Error;
    public float Timer, Delta, Range;
    public string Label = "";
    public object? Extra;
    public object?[]? Array;
    public EngineObject? Asset;

    public static StateValue NewValue(StateStackDelegate? procedure)
    {
        if (!ValuePool.TryDequeue(out var value)) value = new();
        value.CurrentProcess = procedure;
        return value;
    }

    public static void DelValue(StateValue value) => ValuePool.Enqueue(value);

    public StateStackResult Tick(StateStack stack)
    {
        if (CurrentProcess == null) return StateStackResult.Exit;
        var cycle = CycleCount;
        var result = CurrentProcess(stack);
        if (CycleCount == cycle) Began = false;
        return result;
    }

    public void Recycle(bool cleanUp)
    {
        CycleCount++;
        if (cleanUp) CleanUp();
    }

    public void CleanUp()
    {
        Let();
        Began = true;
        Break = false;
        Phase = 0;
        ClearNumbers();
    }

    /// <summary>Drops every reference; numbers and text stay until the level is filled again.</summary>
    internal void Let()
    {
        Subject?.Dispose();
        Subject = null;
        CurrentProcess = null;
        CustomCallback = null;
        Extra = null;
        Array = null;
        Asset = null;
    }

    internal void ClearNumbers()
    {
        Index = Count = Reply = Error = 0;
        Timer = Delta = Range = 0;
        Check = false;
        Label = "";
    }
}
