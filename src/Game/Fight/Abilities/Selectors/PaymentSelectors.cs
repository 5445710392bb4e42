namespace Client.Scenes.Fight;

/// <summary>Cards that pay or are paid back. Computers and players who wish it take the first ones without a question.</summary>
internal class PaymentSelector(ZoneId zone, Func<bool> isWished, Func<PlayerContext, IEnumerable<UnitContext?>> cards) : CardSelector(zone, cards)
{
    protected virtual bool TakesFirst => Player?.IsCpuOperation == true || isWished();

    protected override List<UnitContext> FindSelectable()
    {
        var units = base.FindSelectable();
        return TakesFirst && MaxCount > 0 && units.Count > MaxCount ? units[..MaxCount] : units;
    }
}

/// <summary>Cards below the lead. When nobody is asked, those go last that still help from there.</summary>
internal sealed class SoulBlastSelector() : PaymentSelector(ZoneId.Soul, () => AbilityUtil.IsTheorySoulBlast, player => player.SoulUnits)
{
    protected override IEnumerable<UnitContext?> UnitList => TakesFirst ? base.UnitList.OrderBy(Helps) : base.UnitList;

    /// <summary>What answers only to the next lead has been said.</summary>
    private static bool Helps(UnitContext? unit) => unit != null && Array.Exists(unit.AbilityRecords, ability =>
        ability is { ZoneBitFlag: not 0, IsForerunnerAutomatic: false } && AbilityUtil.IsExsitsArea(unit, ability)
        && TriggerContext.Of(ability.TriggerConditionId).Type != TriggerType.WasRidden);
}

/// <summary>Damage cards that lie face up, the oldest first. The only payment that must be made in full.</summary>
internal sealed class CounterBlastCardSelector() : PaymentSelector(ZoneId.Damage, () => AbilityUtil.IsTheoryCounterBlast, player => player.DamagedUnits.Where(unit => unit?.UsedAsCost == false))
{
    public override bool AppropriateTargets => Player != null && SelectableUnits.Count >= MaxCount;
}

/// <summary>Damage cards that lie face down, the newest first when nobody is asked.</summary>
internal sealed class CounterChargeCardSelector() : PaymentSelector(ZoneId.Damage, () => AbilityUtil.IsTheoryCounterCharge, player => player.DamagedUnits.Where(unit => unit?.UsedAsCost == true))
{
    protected override IEnumerable<UnitContext?> UnitList => TakesFirst ? base.UnitList.Reverse() : base.UnitList;
}

/// <summary>Cards that lie face down heal first. Nobody is ever asked.</summary>
internal sealed class HealCardSelector() : PaymentSelector(ZoneId.Damage, () => true, player => player.DamagedUnits.OrderByDescending(unit => unit?.UsedAsCost == true))
{
    public override bool ShouldSkipUI => true;
}
