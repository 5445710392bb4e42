using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>The unit's own abilities and those granted to it, triggers, costs and binding.</summary>
public sealed partial class UnitContext
{
    public List<GivenAbility> GivenAbilities = [];
    private long[]? _abilityIds;
    private AbilityRecord?[]? _abilityRecords;
    private int _bindUniqueId, _unbindType;

    /// <summary>0 not bound, 1 face up, 2 face down.</summary>
    public int BindStatus;
    public int BindUniqueId => _bindUniqueId;
    public int UnbindType => _unbindType;
    public bool Binded => BindStatus != 0;
    public bool IsFaceDownByBind => BindStatus == 2;
    public bool BindedWithFaceDown => IsFaceDownByBind;

    public bool HasTrigger => _triggerId != 0;

    /// <summary>The card's own, then the granted ones.</summary>
    public long[] AbilityIds
    {
        get => Deleted || LostedAllAbility ? [] : _abilityIds ??= Record == null ? [] : [.. Record.AbilityIds.Where(id => id != 0), .. GivenAbilities.Select(given => given.Id)];
        set => (_abilityIds, _abilityRecords) = (value, null);
    }

    /// <summary>In the order of <see cref="AbilityIds"/>. Kept, since each check asks every card of the fight for them.</summary>
    public AbilityRecord?[] AbilityRecords =>
        Deleted || LostedAllAbility ? [] : _abilityRecords ??= Array.ConvertAll(AbilityIds, static id => GameData.AbilityTable?[id]);

    public int AbilityCount => AbilityIds.Length;
    public int CountGivenAbility => GivenAbilities.Count;

    public long[] GetAbilityIds() => AbilityIds;
    public long GetAbilityIdAtIndex(int index) => AbilityIds.SafeGetElementAt(index);

    /// <summary>The unit that granted the ability at a position of <see cref="AbilityIds"/>; 0 for the card's own.</summary>
    public int GetGranterId(int abilityIndex)
    {
        var index = abilityIndex + GivenAbilities.Count - AbilityIds.Length;
        return index >= 0 && index < GivenAbilities.Count ? GivenAbilities[index].SourceId : 0;
    }

    public void AddAbility(GivenAbility ability)
    {
        TakeBack();
        GivenAbilities.Add(ability);
        FindAbilitiesAnew();
    }

    public void RemoveGivenAbility(long abilityId) => RemoveGiven(given => given.Id == abilityId);
    public void ClearAllGivenAbilities() => RemoveGiven(_ => true);
    public void ResetGivenAbilities(Expiration expiration) => RemoveGiven(given => given.Expiration == expiration);
    public void ResetGivenAbilities(bool invalidate) => RemoveGiven(given => invalidate || given.IsRemovbleWhenMoveZone);

    public void SetTrigger(byte trigger) => _triggerId = trigger;
    public void SetTrigger(TriggerId trigger) => _triggerId = (byte)trigger;

    public void SetAsCost(bool value) => _usedAsCost = value;
    public void SoulCharge() => _usedAsCost = false;
    public void SoulBlast() => _usedAsCost = true;

    public void Bind(int sourceId, bool faceDown, int unbindType) => (_bindUniqueId, BindStatus, _unbindType) = (sourceId, faceDown ? 2 : 1, unbindType);
    public void Unbind() => (_bindUniqueId, BindStatus, _unbindType) = (0, 0, 0);

    private void RemoveGiven(Predicate<GivenAbility> which)
    {
        if (!GivenAbilities.Exists(which)) return;
        TakeBack();
        GivenAbilities.RemoveAll(which);
        FindAbilitiesAnew();
    }

    private void FindAbilitiesAnew() => (_abilityIds, _abilityRecords) = (null, null);

    /// <summary>An ability that another unit granted.</summary>
    public sealed record GivenAbility : IFormed
    {
        private long _id;
        private int _sourceId;
        private Expiration _expiration;

        public GivenAbility() { }
        public GivenAbility(long id, Expiration expiration, int sourceId) => (_id, _expiration, _sourceId) = (id, expiration, sourceId);

        public long Id => _id;
        public int SourceId => _sourceId;
        public Expiration Expiration => _expiration;
        /// <summary>The tens digit 2 marks abilities that stay with a card wherever it goes.</summary>
        public bool IsRemovbleWhenMoveZone => _id / 10 % 10 != 2;

        public void Fields(IForm f)
        {
            f.Long("Id", ref _id);
            f.Int("SourceId", ref _sourceId);
            f.Enum("Expiration", ref _expiration);
        }
    }
}
