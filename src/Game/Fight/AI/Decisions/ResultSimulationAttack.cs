namespace Client.Scenes.Fight.AI;

/// <summary>What a search found out about an attack: does it hit, and what do abilities cost that help it?</summary>
public sealed class ResultSimulationAttack(AttackUnitsData attack)
{
    /// <summary>Of two attacks in one search the first.</summary>
    public AttackUnitsData AttackUnitsData { get; set; } = attack;
    /// <summary>All attacks of the search hit.</summary>
    public bool IsCleard { get; set; }
    public int SoulBlast, CounterBlast, HandToDrop, HandToSoul, ReargurdToSoul, RearguardToDrop;

    public bool IsBoost => AttackUnitsData.BoostUniqueId > 0;

    /// <summary>Each kind of cost outweighs any number of the cheaper ones.</summary>
    public int GetTotalCost() => SoulBlast + 10 * CounterBlast + 100 * HandToDrop + 1000 * HandToSoul + 10000 * ReargurdToSoul + 100000 * RearguardToDrop;
}
