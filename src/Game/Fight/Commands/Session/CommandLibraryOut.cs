namespace Client.Scenes.Fight;

/// <summary>Names a player and changes nothing.</summary>
public sealed class CommandLibraryOut : CommandBase
{
    public int PreemptiveId = -1;

    public CommandLibraryOut() { }
    public CommandLibraryOut(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.LibraryOut;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
