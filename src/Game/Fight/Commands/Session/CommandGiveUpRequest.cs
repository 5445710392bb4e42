namespace Client.Scenes.Fight;

/// <summary>A player gives up.</summary>
public sealed class CommandGiveUpRequest : CommandBase
{
    public int PreemptiveId = -1;

    public CommandGiveUpRequest() { }
    public CommandGiveUpRequest(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.GiveUpRequest;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
    public override void Redo(IFightContext context, ModelFight? model) => NotBuilt.Answer();

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
