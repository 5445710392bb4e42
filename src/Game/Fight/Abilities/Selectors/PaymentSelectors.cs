namespace Client.Scenes.Fight;

/// <summary>Cards that pay or are paid back. Computers, and players with that setting, take the first ones without a question.</summary>
internal class PaymentSelector(ZoneId zone, Func<bool> isWished, Func<PlayerContext, IEnumerable<UnitContext?>> cards) : CardSelector(zone, cards)
{
    protected virtual bool TakesFirst => Player?.IsCpuOperation == true || isWished();

    protected override List<UnitContext> FindSelectable()
    {
        var units = base.FindSelectable();
        return TakesFirst && MaxCount > 0 && units.Count > MaxCount ? units[..MaxCount] : units;
    }
}

/// <summary>Cards below the lead. When nobody is asked, those that are still of use there are taken last.</summary>
internal sealed class SoulBlastSelector() : PaymentSelector(ZoneId.Soul, () => AbilityUtil.IsTheorySoulBlast, player => player.SoulUnits)
{
    protected override IEnumerable<UnitContext?> UnitList => TakesFirst ? base.UnitList.OrderBy(Helps) : base.UnitList;

    /// <summary>Abilities triggered by being ridden have had their moment.</summary>
    private static bool Helps(UnitContext? unit) => unit != null && Array.Exists(unit.AbilityRecords, ability =>
        ability is { ZoneBitFlag: not 0, IsForerunnerAutomatic: false } && AbilityUtil.IsExsitsArea(unit, ability)
        && TriggerContext.Of(ability.TriggerConditionId).Type != TriggerType.WasRidden);
}

/// <summary>Face-up damage cards, the oldest first. This payment must always be made in full.</summary>
internal sealed class CounterBlastCardSelector() : PaymentSelector(ZoneId.Damage, () => AbilityUtil.IsTheoryCounterBlast, player => player.DamagedUnits.Where(unit => unit?.UsedAsCost == false))
{
    public override bool AppropriateTargets => Player != null && SelectableUnits.Count >= MaxCount;
}

/// <summary>Face-down damage cards, the newest first when nobody is asked.</summary>
internal sealed class CounterChargeCardSelector() : PaymentSelector(ZoneId.Damage, () => AbilityUtil.IsTheoryCounterCharge, player => player.DamagedUnits.Where(unit => unit?.UsedAsCost == true))
{
    protected override IEnumerable<UnitContext?> UnitList => TakesFirst ? base.UnitList.Reverse() : base.UnitList;
}

/// <summary>Face-down cards are healed first. Nobody is ever asked.</summary>
internal sealed class HealCardSelector() : PaymentSelector(ZoneId.Damage, () => true, player => player.DamagedUnits.OrderByDescending(unit => unit?.UsedAsCost == true))
{
    public override bool ShouldSkipUI => true;
}
