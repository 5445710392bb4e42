namespace Client.Scenes.Fight;

/// <summary>Units went into the soul.</summary>
public sealed class InductionWhenSendToSoul : InductionBase
{
    public FightPhase Phase;
    public int[] TargetIds = [];
    public int SourceId;

    public InductionWhenSendToSoul() { }
    public InductionWhenSendToSoul(FightPhase phase, int[] targetIds, int sourceId) => (Phase, TargetIds, SourceId) = (phase, targetIds, sourceId);
    public InductionWhenSendToSoul(FightPhase phase, UnitContext?[] sendUnits, UnitContext? source) : this(phase, [.. sendUnits.Select(FightUtil.ToUniqueId)], FightUtil.ToUniqueId(source)) { }
    public InductionWhenSendToSoul(FightPhase phase, UnitContext? sendUnit, UnitContext? source) : this(phase, [sendUnit], source) { }

    public override InductionId Id => InductionId.WhenSendToSoul;
    public bool IsAbility => SourceId != 0;

    public override bool IsInducing(AbilityContext ability, IFightContext context) => NotBuilt.Answer(false);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
    }
}
