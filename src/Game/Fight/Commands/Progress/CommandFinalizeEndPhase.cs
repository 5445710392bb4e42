namespace Client.Scenes.Fight;

/// <summary>Ends what lasts for one turn.</summary>
public sealed class CommandFinalizeEndPhase : CommandBase
{
    public int PreemptiveId = -1;

    public CommandFinalizeEndPhase() { }
    public CommandFinalizeEndPhase(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.FinalizeEndPhase;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
