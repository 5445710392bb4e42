namespace Client.Scenes.Fight;

/// <summary>One ability of one unit during a fight, and all that an invocation of it has chosen so far.</summary>
public sealed partial class AbilityContext : IFormed
{
    private long _id;
    private int _ownerId, _granterId, _number;

    public AbilityContext() { }

    public AbilityContext(UnitContext self, long abilityId, int granterId)
    {
        (Owner, _ownerId, _id, _granterId) = (self, self.UniqueId, abilityId, granterId);
        Setup();
    }

    public long Id => _id;
    /// <summary>The unit by its id, which outlives every restored state.</summary>
    public int OwnerId => _ownerId;
    public int GranterId => _granterId;
    public int Number => _number;
    public UnitContext? Owner { get; private set; }
    public PlayerContext? Master => Owner?.AbilityPlayer;
    public bool MasterIsTurnFighter => Master?.IsTurnFighter ?? false;
    public bool WasChosen { get; private set; }
    public bool CanCancel { get; private set; } = true;
    public bool ShouldRemove;
    public int RefValue;
    public int[] RefUniqueIds = [];
    public List<IInduction> Inductions { get; } = [];

    public static bool IsValid([NotNullWhen(true)] AbilityContext? ability) => ability is { Id: not 0 };

    public void SetOwner(UnitContext? owner) => Owner = owner;
    public void SetNumber(int value) => _number = value;
    public void SetCanCancel(bool value) => CanCancel = value;
    public void OnAnyChoose() => WasChosen = true;
    public void SetReferenceValue(int value) => RefValue = value;
    public void SetReferenceValue(int[] uniqueIds) => RefUniqueIds = uniqueIds;
    public void AddInduction(IInduction induction) => Inductions.Add(induction);

    /// <summary>Builds trigger, requirements, costs and effects from the master data.</summary>
    public void Setup() => NotBuilt.Answer();
    public AbilityContext Clone() => NotBuilt.Answer(this);

    public void ResetProgress()
    {
        (RefValue, RefUniqueIds) = (0, []);
        (LastSelectedCostIndex, LastResolvedEffectIndex) = (-1, -1);
    }

    public void Fields(IForm f)
    {
        NotBuilt.Answer();
        f.Long("Id", ref _id);
        f.Int("OwnerId", ref _ownerId);
        f.Int("GranterId", ref _granterId);
        f.Int("Number", ref _number);
    }

    /// <summary>An ability within another record; read, it finds its owner again.</summary>
    public static void Item(IForm f, ref AbilityContext? ability, IFightContext? context)
    {
        if (f.IsReading) ability = new();
        ability!.Fields(f);
        if (f.IsReading) ability.SetOwner(context?.UniqueIdToUnit(ability.OwnerId));
    }
}
