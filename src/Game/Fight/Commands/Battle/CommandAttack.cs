namespace Client.Scenes.Fight;

/// <summary>Declares an attack; attacker and booster rest.</summary>
public sealed class CommandAttack : CommandBase
{
    public int OffenceUniqueId;
    public int BoosterUniqueId;
    public int DefenceUniqueId;

    public CommandAttack() { }
    public CommandAttack(int offenceUniqueId, int boosterUniqueId, int defenceUniqueId) =>
        (OffenceUniqueId, BoosterUniqueId, DefenceUniqueId) = (offenceUniqueId, boosterUniqueId, defenceUniqueId);
    public CommandAttack(UnitContext? offence, UnitContext? booster, UnitContext? defence) : this(FightUtil.ToUniqueId(offence), FightUtil.ToUniqueId(booster), FightUtil.ToUniqueId(defence)) { }

    public override CommandId Id => CommandId.Attack;

    public UnitContext? GetOffenceUnit(FightContext context) => context.UniqueIdToUnit(OffenceUniqueId);
    public UnitContext? GetBoosterUnit(FightContext context) => context.UniqueIdToUnit(BoosterUniqueId);
    public UnitContext? GetDefenceUnit(FightContext context) => context.UniqueIdToUnit(DefenceUniqueId);

    protected override void Fields(IForm f)
    {
        f.Int("OffenceUniqueId", ref OffenceUniqueId);
        f.Int("BoosterUniqueId", ref BoosterUniqueId);
        f.Int("DefenceUniqueId", ref DefenceUniqueId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, offence:{OffenceUniqueId}, booster:{BoosterUniqueId}, defence:{DefenceUniqueId}";
}
