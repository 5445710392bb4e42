namespace Client.Scenes.Fight.AI;

/// <summary>What a search found out about an attack: whether it hits, and what the abilities that help it cost.</summary>
public sealed class ResultSimulationAttack(AttackUnitsData attack)
{
    /// <summary>The first one, if the search tried two.</summary>
    public AttackUnitsData AttackUnitsData { get; set; } = attack;
    /// <summary>All attacks of the search hit.</summary>
    public bool IsCleard { get; set; }
    public int SoulBlast, CounterBlast, HandToDrop, HandToSoul, ReargurdToSoul, RearguardToDrop;

    public bool IsBoost => AttackUnitsData.BoostUniqueId > 0;

    /// <summary>Each kind of cost weighs ten times as much as the one before it.</summary>
    public int GetTotalCost() => SoulBlast + 10 * CounterBlast + 100 * HandToDrop + 1000 * HandToSoul + 10000 * ReargurdToSoul + 100000 * RearguardToDrop;
}
