namespace Client.Scenes.Fight;

/// <summary>Hands the turn over.</summary>
public sealed class CommandPhaseLoop : CommandBase
{
    public int PreemptiveId = -1;

    public CommandPhaseLoop() { }
    public CommandPhaseLoop(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.PhaseLoop;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
