namespace Client.Scenes.Fight;

/// <summary>Units went into the soul.</summary>
public sealed class InductionWhenSendToSoul : InductionBase
{
    public FightPhase Phase;
    public int[] TargetIds = [];
    public int SourceId;

    public InductionWhenSendToSoul() { }
    public InductionWhenSendToSoul(FightPhase phase, int[] targetIds, int sourceId) => (Phase, TargetIds, SourceId) = (phase, targetIds, sourceId);
    public InductionWhenSendToSoul(FightPhase phase, UnitContext?[] sendUnits, UnitContext? source)
        : this(phase, [.. sendUnits.Select(FightUtil.ToUniqueId)], FightUtil.ToUniqueId(source)) { }
    public InductionWhenSendToSoul(FightPhase phase, UnitContext? sendUnit, UnitContext? source) : this(phase, [sendUnit], source) { }

    public override InductionId Id => InductionId.WhenSendToSoul;
    public bool IsAbility => SourceId != 0;

    public override bool Answers(TriggerType type) => type == TriggerType.SendToSoul;

    protected override bool Meets(AbilityContext ability, IFightContext context) => InPhase(ability, Phase) && AnyIsFirst(TargetIds, ability, context);

    /// <summary>The number of units from the side that <paramref name="type"/> names: 1 = the unit's own, 2 = the other, otherwise both.</summary>
    public int GetSendCount(UnitContext unit, int type, IFightContext context) =>
        AbilityUtil.ToValidUnits(TargetIds, context).Count(target => IsOnSide(target, unit, type));

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
    }
}
