namespace Client.Scenes.Fight;

/// <summary>A player accepts that the other gives up.</summary>
public sealed class CommandGiveUpAccept : CommandBase
{
    public int PreemptiveId = -1;

    public CommandGiveUpAccept() { }
    public CommandGiveUpAccept(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.GiveUpAccept;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    public override void Redo(IFightContext context, ModelFight? model) => context.PreemptiveIdToPlayer(PreemptiveId)?.AcceptGiveUp();

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
