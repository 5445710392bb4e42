namespace Client.Scenes.Fight;

public sealed partial class UnitContext
{
    /// <summary>The saved unit. Reading finds the card's record first, then all that happened to the card.</summary>
    public void Fields(IForm f, PlayerContext player)
    {
        var id = Id;
        f.Long("Id", ref id);
        f.Byte("TriggerId", ref _triggerId);
        if (f.IsReading) Setup(player, id, _triggerId, needsNewUniqueId: false);
        f.Enum("ZoneId", ref _zoneId);
        f.Enum("CircleId", ref _circleId);
        f.Int("UniqueId", ref _uniqueId);
        f.ULong("StatusBits", ref _statusBits);
        f.Bool("UsedAsCost", ref _usedAsCost);
        f.Int("CumulatedDamage", ref _cumulatedDamage);
        f.Int("ConsumedDamage", ref _consumedDamage);
        f.Slots("FluctuationPower", FluctuationPower);
        f.Slots("FluctuationDrive", FluctuationDrive);
        f.Slots("FluctuationCritical", FluctuationCritical);
        f.Records("GivenAbilities", GivenAbilities);
        f.Int(f.IsText ? "BindUnitId" : "BindUniqueId", ref _bindUniqueId);
        f.Int("BindStatus", ref BindStatus);
        f.Int("UnbindType", ref _unbindType);
        f.Int("FieldOrder", ref _fieldOrder);
    }
}
