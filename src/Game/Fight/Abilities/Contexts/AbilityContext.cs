namespace Client.Scenes.Fight;

/// <summary>
/// One ability of one unit during a fight, and everything chosen so far in its invocation.
/// Two are equal if their ids are, even when they belong to different copies of a fight.
/// </summary>
public sealed partial class AbilityContext : IFormed, IEquatable<AbilityContext>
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
    /// <summary>The unit's id, which remains valid when the fight is restored.</summary>
    public int OwnerId => _ownerId;
    public int GranterId => _granterId;
    /// <summary>Tells repeated triggers of one ability apart.</summary>
    public int Number => _number;
    public UnitContext? Owner { get; private set; }
    public string OwnerName => Owner?.Name ?? "";
    public PlayerContext? Master => Owner?.AbilityPlayer;
    public PlayerContext? OppoMaster => Master?.Oppo;
    public bool MasterIsTurnFighter => Master?.IsTurnFighter ?? false;
    /// <summary>The player has made some choice in this invocation, if only to begin it.</summary>
    public bool WasChosen { get; private set; }
    public bool CanCancel { get; private set; } = true;
    public bool ShouldRemove;
    /// <summary>Counted by one effect for later ones.</summary>
    public int RefValue;
    public int[] RefUniqueIds = [];
    /// <summary>What triggered it.</summary>
    public List<IInduction> Inductions { get; } = [];

    public static bool IsValid([NotNullWhen(true)] AbilityContext? ability) => ability is { Id: not 0 };

    public void SetOwner(UnitContext? owner) => Owner = owner;
    public void SetNumber(int value) => _number = value;
    public void SetCanCancel(bool value) => CanCancel = value;
    public void OnAnyChoose() => WasChosen = true;
    public void SetReferenceValue(int value) => RefValue = value;
    public void SetReferenceValue(int[] uniqueIds) => RefUniqueIds = uniqueIds;
    public void AddInduction(IInduction induction) => Inductions.Add(induction);

    public bool Equals(AbilityContext? other) =>
        other != null && (_id, _ownerId, _granterId, _number) == (other._id, other._ownerId, other._granterId, other._number);
    public override bool Equals(object? obj) => Equals(obj as AbilityContext);
    public override int GetHashCode() => (int)_id ^ (int)(_id >> 32) ^ _ownerId ^ _granterId ^ _number;
    public override string ToString() => $"{_id} of #{_ownerId} {OwnerName}";
}
