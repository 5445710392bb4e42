namespace Client.Scenes.Fight;

/// <summary>The deck during the fight. Place 0 is the top.</summary>
public sealed partial class PlayerContext
{
    private readonly List<UnitContext> _libraryUnits = [], _displayingUnits = [];

    public List<UnitContext> LibraryUnits => WithLibrary(_libraryUnits);
    /// <summary>Shown on the board by an effect; they are still in the library.</summary>
    public List<UnitContext> DisplayingUnits => WithLibrary(_displayingUnits);
    public int LibraryUnitCount => _lender?.LibraryUnitCount ?? _libraryUnits.Count;
    public int DisplayingUnitCount => DisplayingUnits.Count;

    public UnitContext? PeekUnitFromLibrary() => LibraryUnits.FirstOrDefault();

    /// <summary>The unit's zone is still the library: the caller that places it sets the new one.</summary>
    public UnitContext? TakeUnitFromLibrary()
    {
        var unit = PeekUnitFromLibrary();
        if (unit != null) LibraryUnits.RemoveAt(0);
        return unit;
    }

    public void ReturnUnitToLibrary(UnitContext unit, bool toBottom)
    {
        unit.SetZone(ZoneId.Library);
        LibraryUnits.Insert(toBottom ? LibraryUnits.Count : 0, unit);
    }

    public void RemoveUnitFromLibrary(UnitContext? unit)
    {
        if (!UnitContext.IsValid(unit)) return;
        LibraryUnits.Remove(unit);
        unit.SetZone(ZoneId.None);
    }

    public void RemoveUnitFromLibraryWithUniqueId(int id) => RemoveUnitFromLibrary(FindAnywhere(id));

    public int[] LibraryToUniqueIds() => [.. LibraryUnits.Select(unit => unit.UniqueId)];

    /// <summary>Puts the library into this order. Ids that name no card of this side are skipped.</summary>
    public void UniqueIdsToLibrary(int[] ids)
    {
        LibraryUnits.Clear();
        foreach (var id in ids)
        {
            if (FindUnitWithUniqueId(id) is not { } unit || !UnitContext.IsValid(unit)) continue;
            unit.SetZone(ZoneId.Library);
            LibraryUnits.Add(unit);
        }
    }

    /// <summary>An order from outside: it must name the same cards, or nothing changes.</summary>
    public void ReorderLibrary(int[] ids)
    {
        if (ids.Order().SequenceEqual(LibraryToUniqueIds().Order())) UniqueIdsToLibrary(ids);
        else Log.Warn($"An order for the library of player {PreemptiveId} names other cards than it holds; it keeps its own");
    }

    /// <summary>Every round gives each card a random key and sorts by it; keys may tie, hence the stable sort.</summary>
    public int[] GetShuffledUniqeueIds(int rounds)
    {
        var ids = LibraryToUniqueIds();
        if (Settings?.ShouldShuffle != true) return ids;
        for (var round = 0; round < rounds; round++)
        {
            var keyed = Array.ConvertAll(ids, id => (Key: Random(0f, 1f), Id: id));
            ids = [.. keyed.OrderBy(item => item.Key).Select(item => item.Id)];
        }
        return ids;
    }

    /// <summary>Always four rounds, whatever the count says: both clients must draw alike.</summary>
    public void ShuffleLibrary(int count)
    {
        if (Settings?.ShouldShuffle == true) UniqueIdsToLibrary(GetShuffledUniqeueIds(4));
    }

    public void AddDisplayingUnit(UnitContext unit) => DisplayingUnits.Add(unit);
    public void RemoveDisplayingUnit(UnitContext unit) => DisplayingUnits.Remove(unit);
    public bool ContainsDisplaying(UnitContext unit) => DisplayingUnits.Exists(displayed => displayed.UniqueId == unit.UniqueId);
}
