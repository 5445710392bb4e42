namespace Client.Scenes.Fight;

/// <summary>A unit returned to the hand.</summary>
public sealed class InductionWhenBounce : InductionBase
{
    public FightPhase Phase;
    public int ReturnUniqueId;
    public ZoneId FromZone;
    public CircleId FromCircle;

    public InductionWhenBounce() { }
    public InductionWhenBounce(FightPhase phase, int returnUniqueId, ZoneId fromZone, CircleId fromCircle) =>
        (Phase, ReturnUniqueId, FromZone, FromCircle) = (phase, returnUniqueId, fromZone, fromCircle);
    public InductionWhenBounce(FightPhase phase, UnitContext? returnUnit, ZoneId fromZone, CircleId fromCircle)
        : this(phase, FightUtil.ToUniqueId(returnUnit), fromZone, fromCircle) { }

    public override InductionId Id => InductionId.WhenBounce;

    public override bool Answers(TriggerType type) => type == TriggerType.Bounce;

    protected override bool Meets(AbilityContext ability, IFightContext context) =>
        InPhase(ability, Phase) && AbilityUtil.MatchZoneId(FromZone, ability.Trigger.GetValueAtIndex(2)) && AbilityUtil.InCircle(FromCircle, ability.Trigger.GetValueAtIndex(3))
        && IsFirst(ReturnUniqueId, ability, context);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Int("ReturnUniqueId", ref ReturnUniqueId);
        f.Enum("FromZone", ref FromZone);
        f.Enum("FromCircle", ref FromCircle);
    }
}
