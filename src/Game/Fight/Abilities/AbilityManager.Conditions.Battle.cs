namespace Client.Scenes.Fight;

/// <summary>Conditions about the battle that triggered an ability, and about cards that it chose earlier.</summary>
public sealed partial class AbilityManager
{
    /// <summary>Whether the attack would put out the last light, or has at least the first value as its critical and would leave exactly the second.</summary>
    private static bool IsDireAttack(AbilityContext ability, ConditionContext condition, IFightContext fight)
    {
        foreach (var attack in ability.Inductions.OfType<InductionBeforeHit>())
        {
            var (offence, defence) = (fight.UniqueIdToUnit(attack.OffenceId), fight.UniqueIdToUnit(attack.DefenceId));
            if (!UnitContext.IsValid(offence) || !UnitContext.IsValid(defence) || offence.PreventGuard || defence.IsRearguard) continue;
            var left = defence.Player!.MaxDamage - defence.Player.Damage - offence.Critical;
            if (left <= 0 || offence.Critical >= condition.GetValueAtIndex(0) && left == condition.GetValueAtIndex(1)) return true;
        }
        return false;
    }

    private static bool IsAttackWithoutBoost(AbilityContext ability, ConditionContext condition, IFightContext fight)
    {
        if (ability.Inductions.OfType<InductionWhenAttack>().FirstOrDefault() is not { } attack) return false;
        return !attack.WasBoosterd || fight.UniqueIdToUnit(attack.BoosterUniqueId)?.OnCircle != true;
    }

    /// <summary>A booster counts even after leaving its circle. Without a battle the condition holds.</summary>
    private static bool ComparesBattle(AbilityContext ability, ConditionContext condition, IFightContext fight)
    {
        var battle = fight.AttackContext;
        var attack = PowerOnCircle(battle.GetOffenceUnit()) + FightUtil.GetDefencePower(battle.GetBoosterUnit());
        var defence = PowerOnCircle(battle.GetDefenceUnit());
        return attack == 0 && defence == 0 || AbilityUtil.CompareTo(attack, condition.GetValueAtIndex(0), defence);
    }

    private static int PowerOnCircle(UnitContext? unit) => unit?.OnCircle == true ? FightUtil.GetDefencePower(unit) : 0;

    /// <summary>Values: the effect's number, counted from 1; operator; number.</summary>
    private static bool CountsTargets(AbilityContext ability, ConditionContext condition, IFightContext fight) =>
        Compare(Count(AbilityUtil.ToValidUnits(ability.GetEffectUniqueIdsAtIndex(condition.GetValueAtIndex(0) - 1), fight), ability, condition), condition, 1);

    private static bool CountsReferences(AbilityContext ability, ConditionContext condition, IFightContext fight) =>
        AbilityUtil.ToValidUnits(ability.RefUniqueIds, fight) is { Length: > 0 } units && Compare(Count(units, ability, condition), condition, 0);

    private static bool ComparesReferencesToLead(AbilityContext ability, ConditionContext condition, IFightContext fight) =>
        ability.Owner?.Player?.SpearheadUnit is { } lead
        && AbilityUtil.ToValidUnits(ability.RefUniqueIds, fight) is { Length: > 0 } units
        && Array.TrueForAll(units, unit => AbilityUtil.CompareTo(unit.Grade, condition.GetValueAtIndex(0), lead.Grade));
}
