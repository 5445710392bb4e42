namespace Client.Scenes.Fight;

/// <summary>An attack hit.</summary>
public sealed class InductionWhenAttackHit : InductionBase
{
    public FightPhase Phase;
    public int OffenceUniqueId;
    public int BoosterUniqueId;
    public int DefenceUniqueId;
    public CircleId DefenceCircle;

    public InductionWhenAttackHit() { }
    public InductionWhenAttackHit(FightPhase phase, int offenceUniqueId, int boosterUniqueId, int defenceUniqueId, CircleId defenceCircle) =>
        (Phase, OffenceUniqueId, BoosterUniqueId, DefenceUniqueId, DefenceCircle) = (phase, offenceUniqueId, boosterUniqueId, defenceUniqueId, defenceCircle);
    public InductionWhenAttackHit(FightPhase phase, UnitContext? offenceUnit, UnitContext? boosterUnit, UnitContext? defenceUnit)
        : this(phase, FightUtil.ToUniqueId(offenceUnit), FightUtil.ToUniqueId(boosterUnit), FightUtil.ToUniqueId(defenceUnit), defenceUnit?.CircleId ?? CircleId.None) { }

    public override InductionId Id => InductionId.WhenAttackHit;

    public override bool Answers(TriggerType type) => type is TriggerType.AttackHits or TriggerType.BoostedAttackHits;

    protected override bool Meets(AbilityContext ability, IFightContext context) =>
        (ability.Trigger.Type == TriggerType.AttackHits || BoosterUniqueId != 0 && ability.OwnerId == BoosterUniqueId)
        && InPhase(ability, Phase) && AbilityUtil.InCircle(DefenceCircle, ability.Trigger.GetValueAtIndex(2))
        && IsFirst(OffenceUniqueId, ability, context) && IsSecond(DefenceUniqueId, ability, context);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Int("OffenceUniqueId", ref OffenceUniqueId);
        f.Int("BoosterUniqueId", ref BoosterUniqueId);
        f.Int("DefenceUniqueId", ref DefenceUniqueId);
        f.Enum("DefenceCircle", ref DefenceCircle);
    }
}
