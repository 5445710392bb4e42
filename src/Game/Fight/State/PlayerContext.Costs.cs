namespace Client.Scenes.Fight;

/// <summary>What a side can pay: damage cards that lie face up, and the soul.</summary>
public sealed partial class PlayerContext
{
    public int CounterCost { get; private set; }
    public int SoulCost { get; private set; }

    public void UpdateCost()
    {
        CounterCost = DamagedUnits.Count(unit => UnitContext.IsValid(unit) && !unit.UsedAsCost);
        SoulCost = SoulUnitCount;
    }

    /// <summary>True turns a damage card down, false up again.</summary>
    public void SetUnitAsCost(UnitContext? unit, bool blastOrCharge)
    {
        if (!UnitContext.IsValid(unit)) return;
        unit.SetAsCost(blastOrCharge);
        UpdateCost();
    }

    public bool IsCostFully(int counterCost, int soulCost) => CounterCost >= counterCost && SoulCost >= soulCost;

    /// <summary>Oldest first; none if there aren't enough.</summary>
    public int[] GetCounterBlastCostIds(int cost) => CounterCost < cost ? [] : [.. DamageIds(usedAsCost: false).Take(cost)];

    /// <summary>Newest first.</summary>
    public int[] GetCounterChargeTargetIds(int count) => [.. DamageIds(usedAsCost: true).Reverse().Take(count)];

    private IEnumerable<int> DamageIds(bool usedAsCost) =>
        DamagedUnits.Where(unit => UnitContext.IsValid(unit) && unit.UsedAsCost == usedAsCost).Select(unit => unit!.UniqueId);
}
