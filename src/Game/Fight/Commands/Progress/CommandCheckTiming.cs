namespace Client.Scenes.Fight;

/// <summary>A mark without an entry in the type table: it can't be received.</summary>
public sealed class CommandCheckTiming : CommandBase
{
    public int PreemptiveId = -1;

    public CommandCheckTiming() { }
    public CommandCheckTiming(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.CheckTiming;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
