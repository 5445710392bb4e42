namespace Client.Scenes.Fight;

/// <summary>A side for a thinking computer. It is what <see cref="Serialize"/> and <see cref="Deserialize"/> would make, a hundred times faster.</summary>
public sealed partial class PlayerContext
{
    private PlayerContext? _original;
    private CollectedData? _collectedData;
    /// <summary>Still has this copy's library. Most thoughts never look there, and most of the cards are in it.</summary>
    private PlayerContext? _lender;

    /// <summary>Those of a copy are made when they are first needed.</summary>
    public CollectedData CollectedData => _collectedData ??= _original?.CollectedData.Copy() ?? new();

    /// <summary>Without board, fight and opponent. The original's library must stay as it is until the thinking is done.</summary>
    public PlayerContext Copy()
    {
        var copy = new PlayerContext
        {
            _original = this,
            _lender = this,
            Index = Index,
            Settings = Settings,
            UserId = UserId,
            _uniqueId = _uniqueId,
            PreemptiveId = PreemptiveId,
            IsTurnFighter = IsTurnFighter,
            IsCpu = IsCpu,
            IsUserDeck = IsUserDeck,
            ShouldShowHand = ShouldShowHand,
            LastTurnCount = LastTurnCount,
            TimeOutCount = TimeOutCount,
            FinalTurnUsed = FinalTurnUsed,
            EmoteCount = EmoteCount,
            MaxDamage = MaxDamage,
            Damage = Damage,
            IssuedSerialNo = IssuedSerialNo,
            LatestSerialNo = LatestSerialNo,
            MulliganCommand = MulliganCommand,
        };
        (copy.Timer.TimeLimit, copy.Timer.TickFixed) = (TimeLimit, TimeLimit - RestTime);
        copy.SeedRandom(RandSeed, SendRandCount);

        foreach (var (from, to) in (ReadOnlySpan<(List<UnitContext>, List<UnitContext>)>)
            [(HandUnits, copy.HandUnits), (SoulUnits, copy.SoulUnits), (DropUnits, copy.DropUnits), (BindUnits, copy.BindUnits)])
            foreach (var unit in from) to.Add(copy.AddCopy(unit));
        foreach (var (from, to) in (ReadOnlySpan<(UnitContext?[], UnitContext?[])>)[(FieldUnits, copy.FieldUnits), (DamagedUnits, copy.DamagedUnits), (TriggerUnits, copy.TriggerUnits)])
            for (var i = 0; i < from.Length; i++) to[i] = from[i] is { UniqueId: > 0 } unit ? copy.AddCopy(unit) : null;
        (copy.CounterCost, copy.SoulCost) = (CounterCost, SoulCost);
        return copy;
    }

    private UnitContext AddCopy(UnitContext unit)
    {
        var copy = unit.CopyTo(this);
        _units.Add(copy);
        return copy;
    }

    private bool LiesInLentLibrary(int id) => _lender?.FindUnitWithUniqueId(id) != null;

    /// <summary>A caller that needs these cards needs the library's, too.</summary>
    private List<UnitContext> WithLibrary(List<UnitContext> units)
    {
        if (_lender is not { } lender) return units;
        _lender = null;
        foreach (var unit in lender.Units)
            if (FindUnitWithUniqueId(unit.UniqueId) == null) AddCopy(unit);
        // Ids count up: now all have their old order again.
        Stable.Sort(_units, static unit => unit.UniqueId);
        foreach (var unit in lender.LibraryUnits) _libraryUnits.Add(FindUnitWithUniqueId(unit.UniqueId)!);
        foreach (var unit in lender.DisplayingUnits) _displayingUnits.Add(FindUnitWithUniqueId(unit.UniqueId)!);
        return units;
    }
}
