namespace Client.Scenes.Fight;

/// <summary>The damage zone fills from slot 0 without gaps. The damage count is kept apart from it: commands change both.</summary>
public sealed partial class PlayerContext
{
    public UnitContext?[] DamagedUnits { get; } = new UnitContext?[8];
    /// <summary>The count at which this side loses.</summary>
    public int MaxDamage = FightRules.Lights;
    /// <summary>The damage may exceed the limit, as the cards do: otherwise healing one would save a player who has lost.</summary>
    public int Damage { get; private set; }

    public void SetDamage(int value) => Damage = Math.Clamp(value, 0, DamagedUnits.Length);
    public void AddDamage(int value) => SetDamage(Damage + value);
    public void IncDamage() => AddDamage(1);
    public void SubDamage(int value) => AddDamage(-value);
    public void DecDamage() => AddDamage(-1);

    public UnitContext? GetDamageUnitAt(int index) => Valid(DamagedUnits.SafeGetElementAt(index));

    /// <summary>Returns the unit that was there, unchanged.</summary>
    public UnitContext? SetDamageUnitAt(int index, UnitContext? unit)
    {
        var former = GetDamageUnitAt(index);
        unit?.SetZone(ZoneId.Damage);
        if (index >= 0 && index < DamagedUnits.Length) DamagedUnits[index] = unit;
        UpdateCost();
        return former;
    }

    /// <summary>Later cards move up. A card that was turned down for a cost shows its face again wherever it goes.</summary>
    public void RemoveDamageUnitAt(int index)
    {
        var removed = SetDamageUnitAt(index, null);
        removed?.SetZone(ZoneId.None);
        removed?.SetAsCost(false);
        if (index < 0) return;
        for (var i = index; i < DamagedUnits.Length; i++) DamagedUnits[i] = DamagedUnits.SafeGetElementAt(i + 1);
        UpdateCost();
    }

    public void RemoveDamageUnit(UnitContext? unit)
    {
        var index = GetHealUnitIndex(unit);
        if (index >= 0) RemoveDamageUnitAt(index);
    }

    /// <summary>The oldest card that was turned down for a cost, or else the oldest.</summary>
    public UnitContext? GetHealUnit() =>
        Array.Find(DamagedUnits, unit => UnitContext.IsValid(unit) && unit.UsedAsCost) ?? Array.Find(DamagedUnits, UnitContext.IsValid);

    public int GetHealUnitIndex(UnitContext? unit) => (unit ?? GetHealUnit()) is { } found ? Array.IndexOf(DamagedUnits, found) : -1;
}
