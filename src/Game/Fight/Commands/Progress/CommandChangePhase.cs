namespace Client.Scenes.Fight;

/// <summary>Announces a phase; the phase itself changes with <see cref="CommandEndOfPhase"/>.</summary>
public sealed class CommandChangePhase : CommandBase
{
    public FightPhase FightPhase;
    public int PreemptiveId = -1;

    public CommandChangePhase() { }
    public CommandChangePhase(FightPhase fightPhase, int preemptiveId) => (FightPhase, PreemptiveId) = (fightPhase, preemptiveId);

    public override CommandId Id => CommandId.ChangePhase;

    protected override void Fields(IForm f)
    {
        f.Enum("FightPhase", ref FightPhase);
        f.Int("PreemptiveId", ref PreemptiveId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, phase:{FightPhase}, preemptiveId:{PreemptiveId}";
}
