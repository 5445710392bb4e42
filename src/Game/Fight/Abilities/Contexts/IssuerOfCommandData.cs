namespace Client.Scenes.Fight;

/// <summary>A player's choice during an ability: cards by id, circles, an option.</summary>
public sealed class IssuerOfCommandData : IFormed
{
    public int[] UniqueIds = [];
    public CircleId[] CircleIds = [];
    /// <summary>The cards' kinds and triggers, in the order of <see cref="UniqueIds"/>.</summary>
    public long[] UnitIds = [];
    public byte[] TriggerIds = [];
    /// <summary>-1 = none.</summary>
    public int Option = -1;

    public IssuerOfCommandData() { }

    public IssuerOfCommandData(UnitContext[] units)
    {
        UniqueIds = [.. units.Select(unit => unit.UniqueId)];
        UnitIds = [.. units.Select(unit => unit.Id)];
        TriggerIds = [.. units.Select(unit => unit.TriggerId)];
    }

    /// <summary>The arrays are shared: a new choice replaces them instead of changing them.</summary>
    public IssuerOfCommandData Copy() => (IssuerOfCommandData)MemberwiseClone();

    public void Fields(IForm f)
    {
        f.Ints("UniqueIds", ref UniqueIds);
        f.Longs("UnitIds", ref UnitIds);
        f.Bytes("TriggerIds", ref TriggerIds);
        f.Enums("CircleIds", ref CircleIds);
        f.Int("Option", ref Option);
    }

    public override string ToString() => $"units:{string.Join(' ', UniqueIds)}, circles:{string.Join(' ', CircleIds)}, option:{Option}";
}
