namespace Client.Scenes.Fight.AI;

/// <summary>Whether the attack would hit. A tie does, and abilities of the attacker and booster may make up the difference.</summary>
public sealed partial class AttackUnitsData
{
    public bool IsAttackable(AIFightContext fight) =>
        IsAttackableUnit(GetOffenceUnit(fight.Players), GetDefenceUnit(fight.Players)) && (BoostUniqueId == 0 || IsBoostableUnit(GetBoostUnit(fight.Players)));

    /// <param name="fight">The copy to try it on.</param>
    /// <param name="node">Pays for abilities and counts their costs; null = they are free.</param>
    public bool IsAttackHit(AIFightContext fight, RecursionNode? node)
    {
        if (!IsAttackable(fight)) return false;
        var (offence, booster, defence) = (GetOffenceUnit(fight.Players)!, GetBoostUnit(fight.Players), GetDefenceUnit(fight.Players)!);
        fight.AttackContext.SetOffenceUnit(offence);
        fight.AttackContext.SetBoosterUnit(booster);
        fight.AttackContext.SetDefenceUnit(defence);
        var power = offence.TotalPower + (!offence.BoostRefused && IsBoostableUnit(booster) ? booster.TotalPower : 0);
        var needed = defence.TotalPower + DefencePowerUpHypothesis;
        return power >= needed || power + AbilityPowerBuff(fight, node) >= needed;
    }

    public int AbilityPowerBuff(AIFightContext fight, RecursionNode? node) => OffenceUnitAbilityPowerBuff(fight, node) + BoostUnitAbilityPowerBuff(fight, node);
    public int OffenceUnitAbilityPowerBuff(AIFightContext fight, RecursionNode? node) => PowerBuff(OffenceUniqueId, BuffRequirementOffenceUnit, fight, node);
    public int BoostUnitAbilityPowerBuff(AIFightContext fight, RecursionNode? node) => PowerBuff(BoostUniqueId, BuffRequirementBoostUnit, fight, node);

    private static int PowerBuff(int uniqueId, Func<AbilityContext, AIFightContext, int> requirement, AIFightContext fight, RecursionNode? node)
    {
        var ids = fight.UniqueIdToUnit(uniqueId)?.GetAbilityIds() ?? [];
        var sum = 0;
        foreach (var id in ids)
        {
            // What one ability has cost is no longer there for the next.
            var now = node?.FightContext as AIFightContext ?? fight;
            var engine = now.AbilityManager;
            if (engine == null) return 0;
            engine.SetUp(now);
            var ability = new AbilityContext(now.UniqueIdToUnit(uniqueId)!, id, 0);
            if (!AbilityEffectContext.IsVaild(ability.Effects.FirstOrDefault()) || requirement(ability, now) is not (> 0 and var power) || !engine.IsInvokable(ability)) continue;
            node?.Pay(ability);
            sum += power;
        }
        return sum;
    }

    /// <summary>The power that the attacker's ability adds to it in this battle; -1 if it doesn't apply to this attack.</summary>
    private int BuffRequirementOffenceUnit(AbilityContext ability, AIFightContext fight)
    {
        var (trigger, defence) = (ability.Trigger, GetDefenceUnit(fight.Players));
        if (trigger.Type != TriggerType.Attacks && !(trigger.Type == TriggerType.WasBoosted && IsBoostableUnit(GetBoostUnit(fight.Players)))) return -1;
        if (trigger.Card1Filters.FirstOrDefault()?.Type is not (CardFilterType.OneSelf or CardFilterType.Unit)) return -1;
        return trigger.Card2Filters.FirstOrDefault()?.Type == CardFilterType.Spearhead && defence?.IsSpearhead != true ? -1 : PowerOf(ability);
    }

    private int BuffRequirementBoostUnit(AbilityContext ability, AIFightContext fight)
    {
        var (trigger, offence) = (ability.Trigger, GetOffenceUnit(fight.Players));
        return trigger.Type == TriggerType.Boosts && trigger.Card1Filters.FirstOrDefault()?.Type == CardFilterType.OneSelf
            && offence != null && trigger.Card2Filters.FirstOrDefault() is { } filter && CardfilterTypeBoostUnit(filter, offence) ? PowerOf(ability) : -1;
    }

    private static bool CardfilterTypeBoostUnit(CardFilterContext filter, UnitContext offence) => filter.Type switch
    {
        CardFilterType.Card => true,
        CardFilterType.Spearhead => offence.IsSpearhead,
        CardFilterType.NameGroup => Array.Exists(offence.NameGroupIds, id => (int)id == filter.GetValueAtIndex(0)),
        CardFilterType.CardName => filter.GetValueAtIndex(0) == offence.CardNameId,
        _ => false,
    };

    /// <summary>Power that depends on a card yet to be turned up is a matter of luck, and isn't counted.</summary>
    private static int PowerOf(AbilityContext ability) => ability.Effects
        .Where(effect => AbilityEffectContext.IsVaild(effect) && effect.ExecutionType is ExecutionType.AddPower or ExecutionType.AddPowerByRef && effect.ConditionType != ConditionType.EffectTargetCount
            && effect.TargetType == TargetType.OneSelf && effect.Execution.GetValueAtIndex(0) == (int)Expiration.Battle)
        .Sum(effect => effect.Execution.GetValueAtIndex(1));
}
