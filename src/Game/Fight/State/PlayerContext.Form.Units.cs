namespace Client.Scenes.Fight;

/// <summary>Units are stored once, zones as lists of their ids.</summary>
public sealed partial class PlayerContext
{
    private void UnitFields(IForm f)
    {
        f.Tag("UNIT");
        if (f.Has("Units"))
        {
            UnitContext[] units = f.IsReading ? [] : [.. Units];
            f.Items("Units", ref units, UnitItem);
            if (f.IsReading) Refill(Units, units);
        }

        Zone(f, "LibraryUnits", LibraryUnits);
        Zone(f, "DisplayingUnits", DisplayingUnits);
        Zone(f, "HandUnits", HandUnits);
        Zone(f, "FieldUnits", FieldUnits);
        Zone(f, "SoulUnits", SoulUnits);
        Zone(f, "DamagedUnits", DamagedUnits);
        Zone(f, "DropUnits", DropUnits);
        Zone(f, "TriggerUnits", TriggerUnits);
        Zone(f, "BindUnits", BindUnits);
        if (f.IsReading) UpdateCost();
    }

    private void UnitItem(IForm f, ref UnitContext unit)
    {
        if (f.IsReading) unit = new();
        unit.Fields(f, this);
    }

    private void Zone(IForm f, string key, List<UnitContext> zone)
    {
        if (!f.Has(key)) return;
        int[] ids = f.IsReading ? [] : [.. zone.Select(FightUtil.ToUniqueId)];
        f.Ints(key, ref ids);
        if (f.IsReading) Refill(zone, ids.Select(Named).OfType<UnitContext>());
    }

    /// <summary>A zone with fixed slots keeps their number, whatever was stored.</summary>
    private void Zone(IForm f, string key, UnitContext?[] zone)
    {
        if (!f.Has(key)) return;
        var ids = Array.ConvertAll(zone, FightUtil.ToUniqueId);
        f.Slots(key, ids);
        if (f.IsReading)
            for (var i = 0; i < zone.Length; i++) zone[i] = Named(ids[i]);
    }

    private UnitContext? Named(int id) =>
        id == 0 ? null : FindUnitWithUniqueId(id)
            ?? throw new InvalidDataException($"Fight data is damaged: a zone holds #{id}, which is no card of this side");

    private static void Refill(List<UnitContext> zone, IEnumerable<UnitContext> units)
    {
        zone.Clear();
        zone.AddRange(units);
    }
}
