namespace Client.Scenes.Fight;

/// <summary>Frees the turn player's locked, deleted and paralysed units.</summary>
public sealed class CommandDoEndPhase : CommandBase
{
    public int PreemptiveId = -1;

    public CommandDoEndPhase() { }
    public CommandDoEndPhase(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.DoEndPhase;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
