namespace Client.Scenes.Fight;

/// <summary>A player drew.</summary>
public sealed class InductionWhenDraw : InductionBase
{
    public FightPhase Phase;
    public int PreemptiveId;
    public int Count;

    public InductionWhenDraw() { }
    public InductionWhenDraw(FightPhase phase, int preemptiveId, int count) => (Phase, PreemptiveId, Count) = (phase, preemptiveId, count);

    public override InductionId Id => InductionId.WhenDraw;

    public override bool Answers(TriggerType type) => type == TriggerType.Draw;

    protected override bool Meets(AbilityContext ability, IFightContext context) =>
        InPhase(ability, Phase) && AbilityUtil.MatchOwnerRelation(ability.Owner, PreemptiveId, ability.Trigger.GetValueAtIndex(2));

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Int("Count", ref Count);
    }
}
