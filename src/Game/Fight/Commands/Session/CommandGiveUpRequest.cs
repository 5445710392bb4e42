namespace Client.Scenes.Fight;

/// <summary>A player gives up.</summary>
public sealed class CommandGiveUpRequest : CommandBase
{
    public int PreemptiveId = -1;

    public CommandGiveUpRequest() { }
    public CommandGiveUpRequest(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.GiveUpRequest;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    public override void Redo(IFightContext context, ModelFight? model) => context.PreemptiveIdToPlayer(PreemptiveId)?.RequestGiveUp();

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
