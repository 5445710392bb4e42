namespace Client.Scenes.Fight;

/// <summary>Hand, soul, drop zone, bind zone and the card being checked as a trigger.</summary>
public sealed partial class PlayerContext
{
    /// <summary>Newest last, as in the drop and bind zones.</summary>
    public List<UnitContext> HandUnits { get; } = [];
    /// <summary>A lead unit that was ridden over comes last, an effect puts cards first.</summary>
    public List<UnitContext> SoulUnits { get; } = [];
    public List<UnitContext> DropUnits { get; } = [];
    public List<UnitContext> BindUnits { get; } = [];
    public UnitContext?[] TriggerUnits { get; } = new UnitContext?[1];

    public int HandUnitCount => HandUnits.Count;
    public int SoulUnitCount => SoulUnits.Count;
    public int DropUnitCount => DropUnits.Count;
    public int BindUnitCount => BindUnits.Count;
    public UnitContext? TriggerUnit { get => TriggerUnits[0]; set => TriggerUnits[0] = value; }

    public void AddHandUnit(UnitContext unit) => Add(HandUnits, unit, ZoneId.Hand);
    public void RemoveHandUnit(UnitContext unit) => Remove(HandUnits, unit);
    public bool ContainsHands(UnitContext unit) => HandUnits.Contains(unit);

    public void DropUnit(UnitContext unit) => Add(DropUnits, unit, ZoneId.Drop);
    public void RemoveDropUnit(UnitContext unit) => Remove(DropUnits, unit);

    public void BindUnit(UnitContext target, UnitContext? source, bool faceDown, int unbindType)
    {
        Add(BindUnits, target, ZoneId.Bind);
        target.Bind(FightUtil.ToUniqueId(source), faceDown, unbindType);
    }

    public void RemoveBindUnit(UnitContext unit)
    {
        Remove(BindUnits, unit);
        unit.Unbind();
    }

    public void AddSoulUnit(UnitContext? unit) => InsertSoulUnitAt(unit, SoulUnits.Count);

    public void InsertSoulUnitAt(UnitContext? unit, int index)
    {
        if (!UnitContext.IsValid(unit)) return;
        unit.SetZone(ZoneId.Soul);
        SoulUnits.Insert(index, unit);
        UpdateCost();
    }

    public void RemoveSoulUnit(UnitContext? unit)
    {
        if (!UnitContext.IsValid(unit)) return;
        Remove(SoulUnits, unit);
        UpdateCost();
    }

    public void RemoveSoulUnitWithUniqueId(int id) => RemoveSoulUnit(FindUnitWithUniqueId(id));

    /// <summary>The newest soul card becomes the lead unit. Callers empty the circle first.</summary>
    public UnitContext? SoulToSpearhead()
    {
        if (SoulUnits.Count == 0) return null;
        var unit = SoulUnits[^1];
        SoulUnits.RemoveAt(SoulUnits.Count - 1);
        SetUnitToCircle(CircleId.S, unit);
        UpdateCost();
        return unit;
    }

    /// <summary>Returns the card that was there.</summary>
    public UnitContext? SetTriggerUnit(UnitContext? unit)
    {
        var former = Valid(TriggerUnit);
        TriggerUnit = unit;
        former?.SetZone(ZoneId.None);
        Valid(unit)?.SetZone(ZoneId.Trigger);
        return former;
    }

    public void RemoveTriggerUnit() => SetTriggerUnit(null);

    private static void Add(List<UnitContext> zone, UnitContext unit, ZoneId zoneId)
    {
        unit.SetZone(zoneId);
        zone.Add(unit);
    }

    private static void Remove(List<UnitContext> zone, UnitContext unit)
    {
        unit.SetZone(ZoneId.None);
        zone.Remove(unit);
    }
}
