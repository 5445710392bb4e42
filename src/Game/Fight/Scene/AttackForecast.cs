using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>What abilities add to both sides as soon as an attack is declared. All of it is tried on a copy of the fight.</summary>
/// <param name="Offence">What the attacker and its booster gain for free.</param>
/// <param name="Defence">What their target gains.</param>
/// <param name="Chance">What the attackers might gain on top: it has a cost, or depends on a card that nobody has seen.</param>
internal readonly record struct AttackForecast(int Offence, int Defence, int Chance)
{
    public static AttackForecast Of(FightContext fight, UnitContext offence, UnitContext? booster, UnitContext defence)
    {
        var engine = new AbilityManager();
        var copy = new AIFightContext(fight, engine, fight.TurnPlayer.Index);
        engine.SetUp(copy);
        UnitContext?[] attackers = [copy.UniqueIdToUnit(offence.UniqueId), copy.UniqueIdToUnit(FightUtil.ToUniqueId(booster))];
        var target = copy.UniqueIdToUnit(defence.UniqueId);
        copy.AttackContext.SetDefenceUnit(target);
        copy.TurnPlayer.CollectedData.OnAttack(attackers[0]!, attackers[1]);
        foreach (var attacker in attackers) attacker?.SetResting(true);

        engine.AddInduction([new InductionWhenRest(copy.FightPhase, attackers), new InductionWhenAttack(attackers[0], attackers[1], target)]);
        // Not the hands: the enemy's is hidden.
        engine.InductionCheck([.. copy.TurnPlayer.FieldUnits.Concat(copy.NonTurnPlayer.FieldUnits).OfType<UnitContext>().Where(UnitContext.IsValid)]);
        engine.RegistActiveList();
        var (before, against) = (Power(attackers), Power(target));
        var abilities = engine.GetInvokableAbilitiesFromActiveList().ToLookup(ability => !ability.ExistsCost && Array.TrueForAll(ability.Effects, IsForeseen));
        foreach (var ability in abilities[true]) PowerTrial.Invoke(engine, ability, PowerTrial.Strongest);
        var (sure, guard) = (Power(attackers), Power(target));
        foreach (var ability in abilities[false].Where(ability => ability.MasterIsTurnFighter)) PowerTrial.Invoke(engine, ability, PowerTrial.Strongest);
        return new(sure - before, guard - against, Power(attackers) - sure);
    }

    private static int Power(params UnitContext?[] units) => units.Sum(unit => unit?.TotalPower ?? 0);

    private static bool IsForeseen(AbilityEffectContext effect) => effect.TargetType is not (TargetType.FromLibraryTop or TargetType.FromLibrary);
}
