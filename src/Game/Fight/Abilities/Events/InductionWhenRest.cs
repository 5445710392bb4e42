namespace Client.Scenes.Fight;

/// <summary>Units were rested.</summary>
public sealed class InductionWhenRest : InductionBase
{
    public FightPhase Phase;
    public int[] UniqueIds = [];
    public CircleId[] CircleIds = [];

    public InductionWhenRest() { }
    public InductionWhenRest(FightPhase phase, int[] uniqueIds, CircleId[] circleIds) => (Phase, UniqueIds, CircleIds) = (phase, uniqueIds, circleIds);
    public InductionWhenRest(FightPhase phase, UnitContext?[] restUnits) :
        this(phase, [.. restUnits.Select(FightUtil.ToUniqueId)], [.. restUnits.Select(u => UnitContext.IsValid(u) ? u.CircleId : CircleId.None)])
    { }

    public override InductionId Id => InductionId.WhenRest;

    public override bool Answers(TriggerType type) => type == TriggerType.Rest;

    protected override bool Meets(AbilityContext ability, IFightContext context) => InPhase(ability, Phase) && AnyIsFirst(UniqueIds, ability, context);

    /// <summary>The number of rear-guards on the side that <paramref name="type"/> names: 1 = the unit's own, 2 = the other, otherwise both.</summary>
    public int GetRgCount(UnitContext unit, int type, IFightContext context) => CountRearguards(UniqueIds, CircleIds, unit, type, context);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Ints("UniqueIds", ref UniqueIds);
        f.Enums("CircleIds", ref CircleIds);
    }
}
