namespace Client.Scenes.Fight;

/// <summary>The hub of commands: it numbers them, queues them for execution here, and keeps the stream to the other client whole.</summary>
public sealed partial class CommandManager : Component
{
    private readonly Stack<Stack<IEnumerator>> _spare = [];

    [Scene] public ModelFight Model = null!;
    [Scene] public FightContext Context = null!;
    /// <summary>To be executed, in order.</summary>
    public List<ICommand> QueuedItems { get; } = [];
    public bool IsEmpty => QueuedItems.Count == 0;

    /// <summary>The innermost routine that the running command is waiting for.</summary>
    public IEnumerator? WaitsFor { get; private set; }

    /// <summary>The running command: the inner one, if another command has caused it.</summary>
    public ICommand? Executing { get; private set; }

    /// <summary>Raised after each command that has run to its end.</summary>
    public event Action<ICommand>? Executed;

    public int TakeSerialNo() => Context.TurnPlayer.TakeSerialNo();
    public bool IsValidSerialNo(int value) => OwnerOf(value)?.IsValidSerialNo(value) == true;

    /// <summary>For execution here alone.</summary>
    public void Enqueue(params ReadOnlySpan<ICommand?> commands)
    {
        foreach (var command in commands)
            if (command != null && !IsBreakCommand(command.Id)) EnqueueInternal(command);
    }

    public void PoolAndEnqueue(params ReadOnlySpan<ICommand?> commands)
    {
        Pool(commands);
        Enqueue(commands);
    }

    public ICommand? Peek() => QueuedItems is [var first, ..] ? first : null;
    public void Clear() => QueuedItems.Clear();

    /// <summary>Another client's fight replaces this one: the commands that are waiting here belonged to the old one.</summary>
    public void Forget()
    {
        QueuedItems.Clear();
        StoredItems.Clear();
    }

    public ICommand? Dequeue()
    {
        var command = Peek();
        if (command != null) QueuedItems.RemoveAt(0);
        return command;
    }

    /// <summary>The next queued command that its player accepts. Each runs once: all others are dropped.</summary>
    public ICommand? NextAccepted()
    {
        while (Dequeue() is { } command)
            if (OwnerOf(command.SerialNo)?.ModifyLatestSerialNo(command.SerialNo) == true) return command;
        return null;
    }

    /// <summary>Runs what is queued, one command after the other, and calls back if the caller asked for it.</summary>
    public StateStackResult SqStateExecute(StateStack s)
    {
        if (NextAccepted() is not { } command)
        {
            s.CustomCallback?.Invoke(null);
            s.Pull();
            return StateStackResult.Continue;
        }

        // A level that stays as it was would count as one that is waiting.
        s.Phase++;
        var routine = Run(command, s);
        if (routine == CommandBase.End()) return StateStackResult.Yield;
        s.Push(routine);
        return StateStackResult.Continue;
    }

    /// <summary>
    /// Starts a command. Most are done at once and return <see cref="CommandBase.End"/>; the others continue in the returned routine.
    /// One that fails is logged and ended, and the fight goes on.
    /// </summary>
    public IEnumerator Run(ICommand command, StateStack state)
    {
        var routine = CommandBase.End();
        try
        {
            routine = command.ExecuteCoroutine(Model, Context, state);
        }
        catch (Exception e)
        {
            LogFailure(command, e);
        }

        if (routine != CommandBase.End()) return GoOn(command, routine);
        Executed?.Invoke(command);
        return routine;
    }

    private IEnumerator GoOn(ICommand command, IEnumerator routine)
    {
        // A fight has thousands of commands, so their stacks are reused. A command that is dropped half-way loses its stack, and nothing else.
        if (!_spare.TryPop(out var routines)) routines = new(8);
        routines.Push(routine);
        while (routines.Count > 0)
        {
            if (!WaitsAfterStep(routines, command)) continue;
            (Executing, WaitsFor) = (command, routines.Peek());
            yield return null;
        }

        (Executing, WaitsFor) = (null, null);
        _spare.Push(routines);
        Executed?.Invoke(command);
    }

    /// <summary>What has run already isn't queued again.</summary>
    private void EnqueueInternal(ICommand command)
    {
        if (command.SerialNo == 0) command.SetSerialNo(TakeSerialNo());
        var isNew = IsValidSerialNo(command.SerialNo);
        CommandLog(command, isNew ? "enqueued" : "squashed");
        if (isNew) QueuedItems.Add(command);
    }

    /// <summary>The lowest bit names the side whose turn it was.</summary>
    private PlayerContext? OwnerOf(int serialNo) => Context.PreemptiveIdToPlayer(serialNo & 1);

    private static bool WaitsAfterStep(Stack<IEnumerator> routines, ICommand command)
    {
        try
        {
            var running = routines.Peek();
            if (!running.MoveNext()) routines.Pop();
            else if (running.Current is IEnumerator nested) routines.Push(nested);
            else return true;
        }
        catch (Exception e)
        {
            LogFailure(command, e);
            routines.Clear();
        }
        return false;
    }

    private static void LogFailure(ICommand command, Exception e) => Log.Error($"A command failed and was ended: {command}\n{e}");
}
