namespace Client.Scenes.Fight;

/// <summary>What must hold for an ability or an effect. If no player is named, no cards are counted.</summary>
public sealed partial class AbilityManager
{
    private delegate IReadOnlyList<UnitContext?> Zone(PlayerContext player);

    internal static readonly Dictionary<ConditionType, ConditionDelegate> ConditionDelegates = new()
    {
        [ConditionType.HandCount] = Counts(player => player.HandUnits),
        [ConditionType.HandCountCompToOppo] = Compares(player => player.HandUnits),
        [ConditionType.UnitCount] = Counts(player => player.FieldUnits, mayLeaveOutOwner: true),
        [ConditionType.UnitCountCompToOppo] = Compares(player => player.FieldUnits),
        [ConditionType.SpearheadCount] = Counts(player => player.FieldUnits, unit => unit.IsSpearhead),
        [ConditionType.RgCount] = Counts(player => player.FieldUnits, unit => unit.IsRearguard, mayLeaveOutOwner: true),
        [ConditionType.RgCountCompToOppo] = Compares(player => player.FieldUnits, unit => unit.IsRearguard),
        [ConditionType.SoulCount] = Counts(player => player.SoulUnits),
        [ConditionType.SoulCountCompToOppo] = Compares(player => player.SoulUnits),
        [ConditionType.DamageCount] = Counts(player => player.DamagedUnits),
        [ConditionType.DamageCountCompToOppo] = Compares(player => player.DamagedUnits),
        [ConditionType.DropCount] = Counts(player => player.DropUnits),
        [ConditionType.DropCountCompToOppo] = Compares(player => player.DropUnits),
        [ConditionType.BindCount] = Counts(player => player.BindUnits),
        [ConditionType.BindCountCompToOppo] = Compares(player => player.BindUnits),
        [ConditionType.EffectTargetCount] = CountsTargets,
        [ConditionType.TurnCount] = (_, condition, fight) => Compare(fight.TurnCount, condition, 0),
        [ConditionType.YourTurn] = (ability, _, _) => ability.MasterIsTurnFighter,
        [ConditionType.OppoTurn] = (ability, _, _) => !ability.MasterIsTurnFighter,
        [ConditionType.NotSecondFIghterAndFirstTurn] = (_, _, fight) => !FightUtil.IsSecondFighterAndFirstTurn(fight),
        [ConditionType.HasRestraint] = (ability, _, _) => ability.Owner?.RestraintEnabled == true,
        [ConditionType.NotHasTrigger] = (ability, condition, _) => (ability.Owner?.TriggerId ?? 0) != condition.GetValueAtIndex(0),
        [ConditionType.Sentinel1] = IsDireAttack,
        [ConditionType.NotBoosting] = IsAttackWithoutBoost,
        [ConditionType.BeforeAttackPower] = (ability, condition, _) => Compare(ability.Master?.CollectedData.PowerWhenBeforeAttack ?? 0, condition, 0),
        [ConditionType.BattlePowerCompToDefence] = ComparesBattle,
        [ConditionType.RefUnitCount] = CountsReferences,
        [ConditionType.RefUnitCompToSGrade] = ComparesReferencesToLead,
    };

    /// <summary>Values: player, operator, number, and for some kinds 1 = without the owner.</summary>
    private static ConditionDelegate Counts(Zone zone, Predicate<UnitContext>? which = null, bool mayLeaveOutOwner = false) => (ability, condition, _) =>
    {
        // Past the end the last value repeats: a number other than 0 without a fourth value leaves out the owner, too.
        var leftOut = mayLeaveOutOwner && condition.GetValueAtIndex(3) != 0 ? ability.Owner : null;
        return Compare(Count(AbilityUtil.GetPlayer(ability.Owner, condition.GetValueAtIndex(0)), zone, which, ability, condition, leftOut), condition, 1);
    };

    /// <summary>The owner's side against the other one.</summary>
    private static ConditionDelegate Compares(Zone zone, Predicate<UnitContext>? which = null) => (ability, condition, _) =>
        AbilityUtil.CompareTo(
            Count(ability.Owner?.Player, zone, which, ability, condition),
            condition.GetValueAtIndex(0),
            Count(ability.Owner?.Player?.Oppo, zone, which, ability, condition));

    private static int Count(
        PlayerContext? player, Zone zone, Predicate<UnitContext>? which, AbilityContext ability, ConditionContext condition, UnitContext? leftOut = null)
    {
        if (player == null) return 0;
        var count = 0;
        foreach (var unit in zone(player))
            if (UnitContext.IsValid(unit) && unit.UniqueId != leftOut?.UniqueId && which?.Invoke(unit) != false && MeetCardFilters(unit, ability, condition.CardFilters)) count++;
        return count;
    }

    private static int Count(IEnumerable<UnitContext> units, AbilityContext ability, ConditionContext condition) =>
        units.Count(unit => MeetCardFilters(unit, ability, condition.CardFilters));

    /// <summary>The condition's operator is at the index, the number right after it.</summary>
    private static bool Compare(int value, ConditionContext condition, int index) =>
        AbilityUtil.CompareTo(value, condition.GetValueAtIndex(index), condition.GetValueAtIndex(index + 1));
}
