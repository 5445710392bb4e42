using System.Runtime.InteropServices;

namespace Client.Scenes.Fight;

/// <summary>All cards of a side, in and out of the zones. The adding operations don't take a unit out of its old zone: callers do that first.</summary>
public sealed partial class PlayerContext
{
    private readonly List<UnitContext> _units = [];
    private int _uniqueId;

    /// <summary>The deck in its order, then cards made during the fight. Nothing ever leaves this list.</summary>
    public List<UnitContext> Units => WithLibrary(_units);
    public int UniqueId => _uniqueId;

    public void AddUnit(UnitContext unit) => Units.Add(unit);

    /// <summary>2, 4, 6 … for the first player, 3, 5, 7 … for the second.</summary>
    public int TakeUniqueId() => PreemptiveId < 0 ? -1 : PreemptiveId + (_uniqueId += 2);

    public UnitContext? FindUnitWithUniqueId(int id)
    {
        return Find(_units) ?? (LiesInLentLibrary(id) ? Find(Units) : null);

        UnitContext? Find(List<UnitContext> units)
        {
            foreach (var unit in units)
                if (unit.UniqueId == id) return unit;
            return null;
        }
    }

    public void GetSearchUnitsToList(List<UnitContext> list)
    {
        list.Clear();
        AddSearchUnitsToList(list);
    }

    /// <summary>Abilities are searched for in this order.</summary>
    public int AddSearchUnitsToList(List<UnitContext> list)
    {
        var before = list.Count;
        AddValid(FieldUnits, list);
        AddValid(CollectionsMarshal.AsSpan(SoulUnits), list);
        AddValid(CollectionsMarshal.AsSpan(DropUnits), list);
        AddValid(DamagedUnits, list);
        AddValid(CollectionsMarshal.AsSpan(BindUnits), list);
        AddValid(TriggerUnits, list);
        AddValid(CollectionsMarshal.AsSpan(HandUnits), list);
        AddValid(CollectionsMarshal.AsSpan(LibraryUnits), list);
        return list.Count - before;

        static void AddValid(ReadOnlySpan<UnitContext?> zone, List<UnitContext> list)
        {
            foreach (var unit in zone)
                if (UnitContext.IsValid(unit)) list.Add(unit);
        }
    }

    /// <summary>Takes a unit out of whatever zone it is in.</summary>
    public void RemoveUnitFromZone(UnitContext? unit)
    {
        if (!UnitContext.IsValid(unit)) return;
        switch (unit.ZoneId)
        {
            case ZoneId.Library:
                RemoveUnitFromLibrary(unit);
                RemoveDisplayingUnit(unit);
                break;
            case ZoneId.Hand: RemoveHandUnit(unit); break;
            case ZoneId.Field: SetUnitToCircle(unit.CircleId, null); break;
            case ZoneId.Soul: RemoveSoulUnit(unit); break;
            case ZoneId.Damage:
                RemoveDamageUnit(unit);
                DecDamage();
                break;
            case ZoneId.Trigger: RemoveTriggerUnit(); break;
            case ZoneId.Drop: RemoveDropUnit(unit); break;
            case ZoneId.Bind: RemoveBindUnit(unit); break;
        }
    }

    public void RemoveUnitFromZoneWithUniqueId(int id) => RemoveUnitFromZone(FindAnywhere(id));

    private UnitContext? FindAnywhere(int id) => Context == null ? FindUnitWithUniqueId(id) : Context.UniqueIdToUnit(id);
}
