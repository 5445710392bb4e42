namespace Client.Scenes.Fight;

/// <summary>A unit stood up.</summary>
public sealed class InductionWhenStand : InductionBase
{
    public FightPhase Phase;
    public int TargetId;

    public InductionWhenStand() { }
    public InductionWhenStand(FightPhase phase, int targetId) => (Phase, TargetId) = (phase, targetId);
    public InductionWhenStand(FightPhase phase, UnitContext? standUnit) : this(phase, FightUtil.ToUniqueId(standUnit)) { }

    public override InductionId Id => InductionId.WhenStand;

    public override bool Answers(TriggerType type) => type == TriggerType.Stand;

    protected override bool Meets(AbilityContext ability, IFightContext context) => InPhase(ability, Phase) && IsFirst(TargetId, ability, context);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Int("TargetId", ref TargetId);
    }
}
