namespace Client.Scenes.Fight;

/// <summary>
/// Keeps events until the next check, finds the abilities that they trigger, and holds the one being invoked.
/// It works on any <see cref="IFightContext"/>, even if created with a plain <c>new</c>.
/// </summary>
public sealed partial class AbilityManager : Component
{
    public IFightContext? Context { get; private set; }
    public TriggeredContext Inductions { get; } = new();
    public ActivesContext Actives { get; } = new();

    /// <summary>Raised for each event as it arrives.</summary>
    public event Action<IInduction>? Reported;

    public List<AbilityContext> Triggereds => Inductions.List;
    public bool IsVaildInductions => Inductions.ExistsUnused;
    public int ActivesCount => Actives.Count;
    public bool HasActive => ActivesCount != 0;
    public bool IsClearableActives => Actives.IsAllRemovable;

    public void SetUp(IFightContext context) => Context = context;
    public IInduction[] GetInductions() => [.. Inductions.Inductions];

    public void AddInduction(IInduction?[] inductions)
    {
        var before = Inductions.Count;
        Inductions.Add(inductions);
        if (Reported != null) Inductions.Inductions[before..].ForEach(Reported);
    }

    public void ClearInduction() => Inductions.Clear();
    public void ClearInducedList() => Triggereds.Clear();
    public void ClearActives() => Actives.Clear();
    public void RemoveForActives(AbilityContext ability) => Actives.Remove(ability);
    public void ReserveRemoveInvokation(AbilityContext ability) => Actives.SetShouldRemove(ability, true);

    public UnitContext? UniqueIdToUnit(int uniqueId) => Context?.UniqueIdToUnit(uniqueId);
    public UnitContext[] GetUnitsFrom(int[]? uniqueIds) => AbilityUtil.ToValidUnits(uniqueIds, Context!);

    public int Serialize(ref byte[] bytes, int offset) => ByteWriter.Write(ref bytes, offset, Fields);
    public int Deserialize(byte[] bytes, int offset) => ByteReader.Read(bytes, offset, Fields);

    internal void Fields(IForm f)
    {
        Actives.Fields(f, Context);
        Inductions.Fields(f, Context);
        var invoking = IsExistsInvokingAbility;
        f.Bool("Invoking", ref invoking);
        if (invoking) AbilityContext.Item(f, ref _invokatingAbility, Context);
        else _invokatingAbility = null;
        if (!f.IsReading) return;
        RemoveSaveData();
        ClearPoolCommands();
    }
}
