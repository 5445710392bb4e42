namespace Client.Scenes.Fight.AI;

/// <summary>
/// Weighs an ability's cost against its gain. Effects that last for one battle are worth the difference they make to the blow.
/// A unit that pays with hand cards to stand up again must have a chance against the enemy's lead. Everything else is assumed to be worth its price.
/// </summary>
public static class Bargain
{
    /// <summary>Everything is measured in the enemy's lights.</summary>
    private const double Victory = 10, Unit = 0.6, HandCard = 1.2, Flip = 0.1, Spend = 0.05;
    /// <summary>A unit of this power is worth one <see cref="Unit"/>.</summary>
    private const double Usual = 10_000;

    public static bool IsGood(AbilityContext ability, AIFightContext fight)
    {
        if (ability.Master!.RunsOut && TakesCards(ability)) return false;
        if (!ability.ExistsCost) return true;
        if (Array.Exists(ability.Costs, cost => cost.TargetType == TargetType.FromHand)
            && Array.Exists(ability.Effects, effect => effect is { ExecutionType: ExecutionType.Stand, TargetType: TargetType.OneSelf }))
            return MayHitLead(fight.UniqueIdToUnit(ability.OwnerId), fight);
        if (!Array.TrueForAll(ability.Effects, IsForThisBattle)) return true;
        var engine = new AbilityManager();
        var trial = new AIFightContext(fight, engine);
        engine.SetUp(trial);
        var copy = ability.Clone();
        copy.SetOwner(trial.UniqueIdToUnit(ability.OwnerId));
        var before = Blow(trial);
        var price = 0.0;
        PowerTrial.Invoke(engine, copy, selector =>
        {
            var paid = PowerTrial.Weakest(selector);
            price += paid.Sum(Price);
            return paid;
        });
        return Blow(trial) - before > price;
    }

    /// <summary>Whether it only takes cards from the deck, which can't spare them when it is nearly empty.</summary>
    public static bool TakesCards(AbilityContext ability) => Array.TrueForAll(ability.Effects, effect =>
        effect.ExecutionType is ExecutionType.Draw or ExecutionType.SoulCharge
        || effect is { TargetType: TargetType.FromLibraryTop, ExecutionType: ExecutionType.Bind });

    private static bool IsForThisBattle(AbilityEffectContext effect) =>
        effect.IsPower && (effect.IsReferenceValueExecution || effect.Execution.GetValueAtIndex(0) == (int)Expiration.Battle);

    /// <summary>Without a booster, which is resting by then, but with the power of one trigger.</summary>
    private static bool MayHitLead(UnitContext? attacker, AIFightContext fight) =>
        UnitContext.IsValid(attacker) && fight.NonTurnPlayer.SpearheadUnit is { } lead
        && UnitContext.CanAim(attacker, lead) && attacker.TotalPower + FightDefines.TriggerPower >= lead.TotalPower;

    private static double Price(UnitContext card) => card.ZoneId switch
    {
        ZoneId.Field => Unit * card.TotalPower / Usual,
        ZoneId.Hand => HandCard,
        ZoneId.Damage => Flip,
        _ => Spend,
    };

    /// <summary>What the current attack is worth, including triggers that may still come.</summary>
    private static double Blow(AIFightContext fight)
    {
        var attack = fight.AttackContext;
        if (attack.GetOffenceUnit() is not { } offence || attack.GetDefenceUnit() is not { Player: { } target } defence) return 0;
        var lacks = defence.TotalPower - offence.TotalPower - (attack.GetBoosterUnit()?.TotalPower ?? 0);
        var deck = offence.Player!.LibraryUnits;
        var chance = AtLeast((int)Math.Ceiling(Math.Max(0, lacks) / (double)FightDefines.TriggerPower), offence.GetDriveTimes() - attack.CheckCount, deck.Count(unit => unit.HasTrigger) / Math.Max(1.0, deck.Count));
        var lights = target.MaxDamage - target.Damage;
        return chance * (!defence.IsSpearhead ? Price(defence) : offence.Critical >= lights ? Victory : offence.Critical);
    }

    /// <summary>The chance that at least this many of the next cards have a trigger.</summary>
    private static double AtLeast(int needed, int cards, double share) =>
        needed <= 0 ? 1 : cards < needed ? 0 : share * AtLeast(needed - 1, cards - 1, share) + (1 - share) * AtLeast(needed, cards - 1, share);
}
