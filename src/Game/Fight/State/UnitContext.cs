using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>
/// One card of a fight: its master record and everything that has happened to it. Only commands change it.
/// It works without an owner, a setup or a board, since files and thinking computers make it first and wire it later.
/// </summary>
public sealed partial class UnitContext
{
    /// <summary>Stands in for a card whose face must stay hidden.</summary>
    public static readonly UnitContext Default = new();

    public UnitRecord? Record;
    private byte _triggerId;
    private ZoneId _zoneId;
    private CircleId _circleId;
    private int _uniqueId;
    private bool _usedAsCost;
    private int _fieldOrder;
    private UnitVFXContext? _vfx;

    public PlayerContext? Player { get; private set; }
    /// <summary>The player who uses this unit's abilities.</summary>
    public PlayerContext? AbilityPlayer => Player;

    public byte TriggerId { get => _triggerId; set => _triggerId = value; }
    public ZoneId ZoneId { get => _zoneId; set => _zoneId = value; }
    public CircleId CircleId { get => _circleId; set => _circleId = value; }
    /// <summary>Unique in the fight; its lowest bit is the owner's preemptive id. 0 = none.</summary>
    public int UniqueId { get => _uniqueId; set => _uniqueId = value; }
    /// <summary>Lies face down as a paid cost.</summary>
    public bool UsedAsCost { get => _usedAsCost; set => _usedAsCost = value; }
    /// <summary>Counts the rear-guards in the order in which they came; 0 for the lead unit and off the field.</summary>
    public int FieldOrder { get => _fieldOrder; set => _fieldOrder = value; }
    public UnitVFXContext VFX => _vfx ??= new(Id);

    public long Id => Record?.Id ?? 0;
    public byte Grade => Record?.Grade ?? 0;
    public int Power => Record?.Power ?? 0;
    public bool IsSentinel => Record?.IsSentinel ?? false;
    public byte Clan => Record?.ClanId ?? 0;
    public byte Race => Record?.RaceIds.FirstOrDefault() ?? 0;
    public long Nation => GameData.ClanIdToNationId(Clan);
    public byte Rarity => Record?.Rarity ?? 1;
    public bool IsSp => Record?.IsSp ?? false;
    public long[] NameGroupIds => Record?.NameGroupIds ?? [];
    public long[] AbilityVFXIds => Record?.AbilityVFXIds ?? [];
    public int EffectId => Record?.EffectId ?? 0;
    public int CpuRide => Record?.CpuRide ?? 0;
    public int CpuCall => Record?.CpuCall ?? 0;
    public int CpuBoost => Record?.CpuBoost ?? 0;
    public long MuliganPointCorrectionId => Record?.MulliganCorrectionId ?? 0;
    public long RidePointCorrectionId => Record?.RideCorrectionId ?? 0;
    public long CallPowerCorrectionId => Record?.CallCorrectionId ?? 0;
    public long BoostPowerCorrectionId => Record?.BoostCorrectionId ?? 0;
    public string Name => GameData.UnitIdToUnitName(Id, appendSp: false);
    public string NameWithTag => GameData.UnitIdToUnitNameWithTag(Id, appendSp: false);
    public long IllustNo => GameData.UnitIdToIllustNo(Id);
    public int CardNameId => GameData.UnitIdToCardNameId(Id);
    public long AbilityGroupId => GameData.UnitIdToAbilityGroupId(Id);

    public int PlayerIndex => Player?.Index ?? -1;
    public bool IsOwnerUnit => Player?.IsOwner ?? false;
    public bool IsTurnUnit => Player?.IsTurnFighter ?? false;

    /// <summary>Whether there is a card: empty slots and blank units both fail this test.</summary>
    public static bool IsValid([NotNullWhen(true)] UnitContext? unit) => unit?.Record is { Id: not 0 };

    public static bool IsAlly(UnitContext? a, UnitContext? b) => a != null && b != null && a.PlayerIndex == b.PlayerIndex;
    public static bool IsOppo(UnitContext? a, UnitContext? b) => a != null && b != null && a.PlayerIndex != b.PlayerIndex;
    public bool IsAlly(UnitContext? other) => IsAlly(this, other);
    public bool IsOppo(UnitContext? other) => IsOppo(this, other);
    public bool HasAbilityVFX(long abilityId) => VFX.HasAbility(abilityId);

    public void Setup(PlayerContext player, SettingData.DeckItem item, bool needsNewUniqueId) => Setup(player, item.UnitId, item.TriggerId, needsNewUniqueId);

    /// <summary>An unknown card leaves the unit blank.</summary>
    public void Setup(PlayerContext player, long unitId, byte triggerId, bool needsNewUniqueId)
    {
        if (GameData.UnitTable?[unitId] is { } record) Setup(player, record, triggerId, needsNewUniqueId);
    }

    public void Setup(PlayerContext player, UnitRecord record, byte triggerId, bool needsNewUniqueId)
    {
        (Player, Record, _triggerId) = (player, record, triggerId);
        if (needsNewUniqueId) _uniqueId = player.TakeUniqueId();
        TakeBack();
        ClearState();
        GivenAbilities.Clear();
        FindAbilitiesAnew();
        AddFluctuationPowerAt(Expiration.Fight, player.Settings?.PowerAdjustment ?? 0);
    }

    /// <summary>Shares the arrays and the list with the original.</summary>
    public UnitContext Clone() => (UnitContext)MemberwiseClone();

    /// <summary>The unit as it is now, whatever happens to the original: for the fight log.</summary>
    public UnitContext RealisticCopy()
    {
        var copy = Clone();
        copy.FluctuationPower = [.. FluctuationPower];
        copy.FluctuationDrive = [.. FluctuationDrive];
        copy.FluctuationCritical = [.. FluctuationCritical];
        copy.GivenAbilities = [.. GivenAbilities];
        copy.FindAbilitiesAnew();
        return copy;
    }

    private void ClearState()
    {
        (_statusBits, _usedAsCost, _cumulatedDamage, _consumedDamage, _fieldOrder) = (0, false, 0, 0, 0);
    }
}
