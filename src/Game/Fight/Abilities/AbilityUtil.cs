using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>Reads the codes of ability data: sides, turns, phases, zones, circles, comparisons. An unknown code matches nothing.</summary>
public static partial class AbilityUtil
{
    private static readonly FightPhase[] Phases =
        [FightPhase.None, FightPhase.Mulligan, FightPhase.Stand, FightPhase.Draw, FightPhase.Ride, FightPhase.Main, FightPhase.Battle, FightPhase.End];

    public static bool CompareTo(int a, int op, int b) => op switch
    {
        -2 => a < b,
        -1 => a <= b,
        0 => a == b,
        1 => a >= b,
        2 => a > b,
        10 => a != b,
        _ => false,
    };

    public static bool IntValueToFlag(int value) => value == 1;
    public static Expiration GetExpiration(int value) => value is >= 0 and <= (int)Expiration.Turn ? (Expiration)value : Expiration.Turn;
    public static FightPhase GetFightPhase(int value) => Phases.ElementAtOrDefault(value);

    /// <summary>No bits = any circle.</summary>
    public static bool InCircle(CircleId id, int circleBitFlag) => circleBitFlag == 0 || (circleBitFlag & 1 << (int)id) != 0;
    public static bool EvenOneInCircle(CircleId[] ids, int circleBitFlag) => circleBitFlag == 0 || Array.Exists(ids, id => InCircle(id, circleBitFlag));

    public static bool MatchZoneId(ZoneId zoneId, int zoneValue) => zoneValue == 0 || zoneValue == (int)zoneId;
    public static bool MatchFightPhase(FightPhase phase, int phaseValue) => phaseValue == 0 || phase == GetFightPhase(phaseValue);
    public static bool MatchTurnOwner(PlayerContext? player, int turnType) => turnType == 0 || player != null && turnType == (player.IsTurnFighter ? 1 : 2);
    public static bool MatchIgnoreOneSelf(UnitContext target, UnitContext self, int ignoreValue) =>
        !IntValueToFlag(ignoreValue) || target.UniqueId != self.UniqueId;

    public static bool MatchOwnerRelation(UnitContext? target, UnitContext? unit, int playerType) =>
        UnitContext.IsValid(target) && UnitContext.IsValid(unit) && (playerType == 0 || playerType == (UnitContext.IsAlly(target, unit) ? 1 : 2));

    public static bool MatchOwnerRelation(UnitContext? target, int preemptiveId, int playerType) =>
        UnitContext.IsValid(target) && (playerType == 0 || GetPlayer(target, playerType)?.PreemptiveId == preemptiveId);

    /// <summary>The unit's own side or the enemy's; null for any other code.</summary>
    public static PlayerContext? GetPlayer(UnitContext? unit, int playerType) => playerType switch { 1 => unit?.Player, 2 => unit?.Player?.Oppo, _ => null };

    public static bool IsAllyAbilityPlayer(UnitContext source, UnitContext target) => source.AbilityPlayer?.Index == target.Player?.Index;
    public static bool IsOppoAbilityPlayer(UnitContext source, UnitContext target) => !IsAllyAbilityPlayer(source, target);

    /// <summary>Whether the ability works where the unit is. On the field the circles count, too, and no circles means nowhere.</summary>
    public static bool IsExsitsArea(UnitContext unit, AbilityRecord record)
    {
        var zones = record.ZoneBitFlag;
        if (zones == 0) return true;
        if ((zones & 1L << (int)unit.ZoneId) == 0) return false;
        return unit.ZoneId != ZoneId.Field || (record.CircleBitFlag & 1 << (int)unit.CircleId) != 0;
    }

    public static int[] ToUniqueIds(UnitContext?[]? units) => [.. (units ?? []).Select(FightUtil.ToUniqueId)];
    public static long[] ToUnitIds(IEnumerable<UnitContext> units) => [.. units.Select(unit => unit.Id)];
    public static CircleId[] ToCircleIds(UnitContext?[] units) => [.. units.Select(unit => UnitContext.IsValid(unit) ? unit.CircleId : CircleId.None)];
    /// <summary>Ids that no longer belong to a valid unit are left out.</summary>
    public static UnitContext[] ToValidUnits(int[]? uniqueIds, IFightContext context) =>
        [.. (uniqueIds ?? []).Select(context.UniqueIdToUnit).OfType<UnitContext>().Where(UnitContext.IsValid)];

    // The player's settings: whether the cards of a cost are chosen automatically.
    public static bool IsTheorySoulBlast => GameOptions.AutoSoulBlastEnabled;
    public static bool IsTheoryCounterBlast => GameOptions.AutoCounterBlastEnabled;
    public static bool IsTheoryCounterCharge => GameOptions.AutoCounterChargeEnabled;
}
