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

    /// <summary>How many rear-guards, by the circles they stood on.</summary>
    /// <param name="unit">Whose ability counts.</param>
    /// <param name="type">1 its own side's, 2 the other's, else both.</param>
    /// <param name="context">Where the units are.</param>
    public int GetRgCount(UnitContext unit, int type, IFightContext context) =>
        TargetIds.Zip(CircleIds).Count(entry => FightUtil.IsRearguardCircle(entry.Second) && context.UniqueIdToUnit(entry.First) is var target && UnitContext.IsValid(target) && IsOnSide(target, unit, type));

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Ints("TargetIds", ref TargetIds);
        f.Enums("CircleIds", ref CircleIds);
        f.Int("SourceId", ref SourceId);
    }
}
