namespace Client.Scenes.Fight;

/// <summary>A unit arrived on a circle.</summary>
public sealed class InductionWhenAppear : InductionBase
{
    public FightPhase Phase;
    public int TargetId;
    public ZoneId FromZone;
    public CircleId CircleAt;
    public int SourceId;

    public InductionWhenAppear() { }
    public InductionWhenAppear(FightPhase phase, ZoneId fromZone, CircleId circleId, int uniqueId, int abilityUnitId) =>
        (Phase, FromZone, CircleAt, TargetId, SourceId) = (phase, fromZone, circleId, uniqueId, abilityUnitId);
    public InductionWhenAppear(FightPhase phase, ZoneId fromZone, UnitContext? appearUnit, UnitContext? abilityUnit)
        : this(phase, fromZone, appearUnit?.CircleId ?? CircleId.None, FightUtil.ToUniqueId(appearUnit), FightUtil.ToUniqueId(abilityUnit)) { }

    public override InductionId Id => InductionId.WhenAppear;
    public bool IsAbility => SourceId != 0;

    public override bool Answers(TriggerType type) => type == TriggerType.Appear || IsAbility && type == TriggerType.AppearWithEffect;

    protected override bool Meets(AbilityContext ability, IFightContext context) =>
        (ability.Trigger.Type == TriggerType.Appear || IsCausedBy(SourceId, ability, context))
        && InPhase(ability, Phase) && AbilityUtil.MatchZoneId(FromZone, ability.Trigger.GetValueAtIndex(2)) && IsFirst(TargetId, ability, context);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Int("TargetId", ref TargetId);
        f.Enum("FromZone", ref FromZone);
        f.Enum("CircleAt", ref CircleAt);
        f.Int("SourceId", ref SourceId);
    }
}
