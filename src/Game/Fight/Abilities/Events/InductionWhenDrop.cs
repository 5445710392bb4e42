namespace Client.Scenes.Fight;

/// <summary>A unit went into the drop zone.</summary>
public sealed class InductionWhenDrop : InductionBase
{
    public FightPhase Phase;
    public int TargetId;
    public ZoneId FromZone;
    public int SourceId;

    public InductionWhenDrop() { }
    public InductionWhenDrop(FightPhase phase, int targetId, ZoneId fromZone, int sourceId) =>
        (Phase, TargetId, FromZone, SourceId) = (phase, targetId, fromZone, sourceId);
    public InductionWhenDrop(FightPhase phase, UnitContext? dropUnit, ZoneId fromZone, UnitContext? abilityUnit)
        : this(phase, FightUtil.ToUniqueId(dropUnit), fromZone, FightUtil.ToUniqueId(abilityUnit)) { }

    public override InductionId Id => InductionId.WhenDrop;
    public bool IsAbility => SourceId != 0;

    public override bool Answers(TriggerType type) => type == TriggerType.SendToDrop;

    protected override bool Meets(AbilityContext ability, IFightContext context) => InPhase(ability, Phase) && IsFirst(TargetId, ability, context);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Int("TargetId", ref TargetId);
        f.Enum("FromZone", ref FromZone);
        f.Int("SourceId", ref SourceId);
    }
}
