namespace Client.Scenes.Fight;

/// <summary>An attack was declared.</summary>
public sealed class InductionWhenAttack : InductionBase
{
    public int OffenceUniqueId;
    public int BoosterUniqueId;
    public int DefenceUniqueId;

    public InductionWhenAttack() { }
    public InductionWhenAttack(int offenceUniqueId, int boosterUniqueId, int defenceUniqueId) =>
        (OffenceUniqueId, BoosterUniqueId, DefenceUniqueId) = (offenceUniqueId, boosterUniqueId, defenceUniqueId);
    public InductionWhenAttack(UnitContext? offenceUnit, UnitContext? boosterUnit, UnitContext? defenceUnit)
        : this(FightUtil.ToUniqueId(offenceUnit), FightUtil.ToUniqueId(boosterUnit), FightUtil.ToUniqueId(defenceUnit)) { }

    public override InductionId Id => InductionId.WhenAttack;
    public bool WasBoosterd => BoosterUniqueId != 0;

    public override bool Answers(TriggerType type) =>
        type is TriggerType.Attacks or TriggerType.WasAttacked || WasBoosterd && type is TriggerType.Boosts or TriggerType.WasBoosted;

    protected override bool Meets(AbilityContext ability, IFightContext context)
    {
        var (first, second) = ability.Trigger.Type switch
        {
            TriggerType.Attacks => (OffenceUniqueId, DefenceUniqueId),
            TriggerType.WasAttacked => (DefenceUniqueId, OffenceUniqueId),
            TriggerType.Boosts => (BoosterUniqueId, OffenceUniqueId),
            _ => (OffenceUniqueId, BoosterUniqueId),
        };
        return IsFirst(first, ability, context) && IsSecond(second, ability, context);
    }

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Int("OffenceUniqueId", ref OffenceUniqueId);
        f.Int("BoosterUniqueId", ref BoosterUniqueId);
        f.Int("DefenceUniqueId", ref DefenceUniqueId);
    }
}
