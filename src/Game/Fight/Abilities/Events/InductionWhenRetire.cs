namespace Client.Scenes.Fight;

/// <summary>Units left the field for the drop zone.</summary>
public sealed class InductionWhenRetire : InductionBase
{
    public FightPhase Phase;
    public int[] TargetIds = [];
    public CircleId[] CircleIds = [];
    public int SourceId;

    public InductionWhenRetire() { }
    public InductionWhenRetire(FightPhase phase, int[] targetIds, CircleId[] circleIds, int sourceId) =>
        (Phase, TargetIds, CircleIds, SourceId) = (phase, targetIds, circleIds, sourceId);
    public InductionWhenRetire(FightPhase phase, UnitContext?[] retireUnits, CircleId[] circleIds, UnitContext? abilityUnit)
        : this(phase, [.. retireUnits.Select(FightUtil.ToUniqueId)], circleIds, FightUtil.ToUniqueId(abilityUnit)) { }

    public override InductionId Id => InductionId.WhenRetire;
    public bool IsAbility => SourceId != 0;

    public override bool Answers(TriggerType type) => type == TriggerType.Retire || IsAbility && type == TriggerType.RetireByEffect;

    protected override bool Meets(AbilityContext ability, IFightContext context) =>
        (ability.Trigger.Type == TriggerType.Retire || IsCausedBy(SourceId, ability, context))
        && InPhase(ability, Phase) && AbilityUtil.EvenOneInCircle(CircleIds, ability.Trigger.GetValueAtIndex(2)) && AnyIsFirst(TargetIds, ability, context);

    /// <summary>The number of rear-guards on the side that <paramref name="type"/> names: 1 = the unit's own, 2 = the other, otherwise both.</summary>
    public int GetRgCount(UnitContext unit, int type, IFightContext context) => CountRearguards(TargetIds, CircleIds, unit, type, context);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Ints("TargetIds", ref TargetIds);
        f.Enums("CircleIds", ref CircleIds);
        f.Int("SourceId", ref SourceId);
    }
}
