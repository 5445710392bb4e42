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
    public InductionWhenAttack(UnitContext? offenceUnit, UnitContext? boosterUnit, UnitContext? defenceUnit) : this(FightUtil.ToUniqueId(offenceUnit), FightUtil.ToUniqueId(boosterUnit), FightUtil.ToUniqueId(defenceUnit)) { }

    public override InductionId Id => InductionId.WhenAttack;
    public bool WasBoosterd => BoosterUniqueId != 0;

    public override bool IsInducing(AbilityContext ability, IFightContext context) => NotBuilt.Answer(false);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Int("OffenceUniqueId", ref OffenceUniqueId);
        f.Int("BoosterUniqueId", ref BoosterUniqueId);
        f.Int("DefenceUniqueId", ref DefenceUniqueId);
    }
}
