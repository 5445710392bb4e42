namespace Client.Scenes.Fight.AI;

/// <summary>One attack, by unique ids. The booster's is 0 if there is none.</summary>
public sealed partial class AttackUnitsData(int offenceUniqueId, int boostUniqueId, int defenceUniqueId, int defencePowerUpHypothesis)
{
    public int OffenceUniqueId { get; set; } = offenceUniqueId;
    public int BoostUniqueId { get; set; } = boostUniqueId;
    public int DefenceUniqueId { get; set; } = defenceUniqueId;
    /// <summary>The power that the defender is assumed to gain.</summary>
    public int DefencePowerUpHypothesis { get; set; } = defencePowerUpHypothesis;

    public UnitContext? GetOffenceUnit(PlayerContext[] players) => Find(players, OffenceUniqueId);
    public UnitContext? GetBoostUnit(PlayerContext[] players) => Find(players, BoostUniqueId);
    public UnitContext? GetDefenceUnit(PlayerContext[] players) => Find(players, DefenceUniqueId);

    public static bool IsAttackableUnit([NotNullWhen(true)] UnitContext? offence, [NotNullWhen(true)] UnitContext? defence) =>
        offence != null && defence != null && offence.IsAttackable && (!defence.IsRearPlaced || offence.CanAimRear) && !offence.TakesLastCard;

    public static bool IsBoostableUnit([NotNullWhen(true)] UnitContext? unit) => UnitContext.IsValid(unit) && unit.IsBoostable;

    /// <summary>Whether the player can pay the cost; its amount is the second value of its target.</summary>
    public static bool IsPayableCost(PlayerContext player, AbilityContext.CostContext cost)
    {
        var needed = cost.Target.GetValueAtIndex(1);
        return cost.ExecutionType switch
        {
            ExecutionType.CounterBlast => player.CounterCost >= needed,
            ExecutionType.Discard => player.HandUnitCount >= needed,
            ExecutionType.SoulBlast => player.SoulCost >= needed,
            _ => false,
        };
    }

    private static UnitContext? Find(PlayerContext[] players, int uniqueId)
    {
        foreach (var player in players)
            if (uniqueId > 0 && player.PreemptiveId == (uniqueId & 1)) return player.FindUnitWithUniqueId(uniqueId);
        return null;
    }
}
