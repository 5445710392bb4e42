namespace Client.Scenes.Fight;

/// <summary>The six circles. A circle's slot is its id minus 1; empty slots are null.</summary>
public sealed partial class PlayerContext
{
    public UnitContext?[] FieldUnits { get; } = new UnitContext?[FightDefines.MaxCircleId];
    public UnitContext? SpearheadUnit => GetFieldUnitAt(CircleId.S);

    public UnitContext? GetFieldUnitAt(CircleId circleId) => GetFieldUnitAt((int)circleId);
    public UnitContext? GetFieldUnitAt(int circleId) => Valid(FieldUnits.SafeGetElementAt(circleId - 1));

    public UnitContext? SetFieldUnitAt(int circleId, UnitContext? unit) => SetFieldUnitAt((CircleId)circleId, unit);

    /// <summary>Returns the unit that was there, unchanged.</summary>
    public UnitContext? SetFieldUnitAt(CircleId circleId, UnitContext? unit)
    {
        if (circleId < CircleId.S) return null;
        var former = GetFieldUnitAt(circleId);
        FieldUnits[(int)circleId - 1] = unit;
        if (UnitContext.IsValid(unit))
        {
            unit.SetZone(ZoneId.Field);
            unit.SetCircle(circleId);
        }
        return former;
    }

    public UnitContext? SetUnitToCircle(int circleId, UnitContext? unit) => SetUnitToCircle((CircleId)circleId, unit);

    /// <summary>Returns the unit that was there, now released from the field.</summary>
    public UnitContext? SetUnitToCircle(CircleId circleId, UnitContext? unit)
    {
        var former = SetFieldUnitAt(circleId, unit);
        former?.RemoveFromCircle();
        return former;
    }

    /// <summary>The old lead unit goes into the soul.</summary>
    public UnitContext? RideUnit(UnitContext unit)
    {
        var former = SetUnitToCircle(CircleId.S, unit);
        AddSoulUnit(former);
        return former;
    }

    public UnitContext? CallUnit(int circleId, UnitContext unit, bool replace) => CallUnit((CircleId)circleId, unit, replace);

    /// <summary>The unit that was there moves to the column's other circle unless it is replaced. Returns the unit that has no place left.</summary>
    public UnitContext? CallUnit(CircleId circleId, UnitContext unit, bool replace)
    {
        var displaced = SetUnitToCircle(circleId, unit);
        var partner = FightUtil.SwapRgCircleId(circleId);
        return displaced == null || replace || partner == CircleId.None ? displaced : SetUnitToCircle(partner, displaced);
    }

    /// <summary>Renumbers the rear-guards, the given one last.</summary>
    public void ReorderFieldOrder(UnitContext? unit)
    {
        var others = new List<UnitContext>();
        foreach (var other in FieldUnits)
            if (UnitContext.IsValid(other) && other.IsRearguard && other != unit) others.Add(other);
        Stable.Sort(others, static other => other.FieldOrder);
        for (var i = 0; i < others.Count; i++) others[i].SetFieldOrder(i + 1);
        if (UnitContext.IsValid(unit)) unit.SetFieldOrder(others.Count + 1);
    }

    public void ResetContinuous()
    {
        foreach (var unit in FieldUnits) Valid(unit)?.ResetContinuous();
    }

    public UnitContext? GetOppositeUnit(CircleId circleId) => GetFieldUnitAt(FightUtil.SwapCircleId(circleId));
    public UnitContext? GetOppositeUnit(UnitContext? unit) => unit == null ? null : GetOppositeUnit(unit.CircleId);

    public bool IsStandableUnitByTrigger(UnitContext? unit) => UnitContext.IsValid(unit) && unit.Player == this && unit.IsRearguard && unit.IsStandable;

    private static UnitContext? Valid(UnitContext? unit) => UnitContext.IsValid(unit) ? unit : null;
}
