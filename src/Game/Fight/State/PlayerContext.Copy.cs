namespace Client.Scenes.Fight;

/// <summary>A side for a thinking computer. It is what <see cref="Serialize"/> and <see cref="Deserialize"/> would make, a hundred times faster.</summary>
public sealed partial class PlayerContext
{
    private PlayerContext? _original;
    private CollectedData? _collectedData;

    /// <summary>A copy's are made when somebody asks for them.</summary>
    public CollectedData CollectedData => _collectedData ??= _original?.CollectedData.Copy() ?? new();

    /// <summary>Without board, fight and opponent.</summary>
    public PlayerContext Copy()
    {
        var copy = new PlayerContext
        {
            _original = this,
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

        // Ids count up in steps of 2, so half of one is a place.
        var twins = new UnitContext?[(Units.Count == 0 ? 0 : Units.Max(unit => unit.UniqueId) / 2) + 1];
        copy.Units.EnsureCapacity(Units.Count);
        foreach (var unit in Units) copy.Units.Add(twins[unit.UniqueId / 2] = unit.CopyTo(copy));
        foreach (var (from, to) in (ReadOnlySpan<(List<UnitContext>, List<UnitContext>)>)
            [(LibraryUnits, copy.LibraryUnits), (DisplayingUnits, copy.DisplayingUnits), (HandUnits, copy.HandUnits), (SoulUnits, copy.SoulUnits), (DropUnits, copy.DropUnits), (BindUnits, copy.BindUnits)])
        {
            to.EnsureCapacity(from.Count);
            foreach (var unit in from) to.Add(twins[unit.UniqueId / 2]!);
        }
        foreach (var (from, to) in (ReadOnlySpan<(UnitContext?[], UnitContext?[])>)[(FieldUnits, copy.FieldUnits), (DamagedUnits, copy.DamagedUnits), (TriggerUnits, copy.TriggerUnits)])
            for (var i = 0; i < from.Length; i++) to[i] = from[i] is { UniqueId: > 0 } unit ? twins[unit.UniqueId / 2] : null;
        (copy.CounterCost, copy.SoulCost) = (CounterCost, SoulCost);
        return copy;
    }
}
