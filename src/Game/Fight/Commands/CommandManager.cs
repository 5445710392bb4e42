namespace Client.Scenes.Fight;

/// <summary>The hub of commands: it numbers and queues them, and keeps the stream to the other client whole.</summary>
public sealed partial class CommandManager : Component
{
    [Scene] public ModelFight Model = null!;
    [Scene] public FightContext Context = null!;
    /// <summary>Sent and not yet acknowledged, in order.</summary>
    public List<ICommand> StoredItems { get; } = [];
    /// <summary>To be executed, in order.</summary>
    public List<ICommand> QueuedItems { get; } = [];

    public bool IsEmpty => QueuedItems.Count == 0;
    public bool IsSendBufferEmpty => StoredItems.Count == 0;

    public void Pool(params ICommand?[] commands) => NotBuilt.Answer();
    public void Enqueue(params ICommand?[] commands) => NotBuilt.Answer();
    public void PoolAndEnqueue(params ICommand?[] commands) => NotBuilt.Answer();
    public void Send() => NotBuilt.Answer();
    public void SendImmediate(params ICommand?[] commands) => NotBuilt.Answer();
    public void SendAndEnqueue() => NotBuilt.Answer();
    /// <summary>The usual way to issue commands.</summary>
    public void SendAndEnqueueImmediate(params ICommand?[] commands) => NotBuilt.Answer();
    /// <summary>Called while waiting for the other client: sends what isn't acknowledged again, once a second.</summary>
    public void Resend() => NotBuilt.Answer();
    public void NetRpcSendCommands(byte[] buffer) => NotBuilt.Answer();

    public ICommand? Dequeue() => NotBuilt.Answer<ICommand>();
    public ICommand? Peek() => NotBuilt.Answer<ICommand>();
    public void Clear() => QueuedItems.Clear();

    /// <summary>The next queued command that its player lets run; those already executed are dropped.</summary>
    public ICommand? NextAccepted() => NotBuilt.Answer<ICommand>();
    /// <summary>Executes a command to its end. One that throws is logged and ended.</summary>
    public IEnumerator Run(ICommand command, StateStack state) => NotBuilt.Answer(CommandBase.End());
    public event Action<ICommand>? Executed;

    private void OnExecuted(ICommand command) => Executed?.Invoke(command);
}
