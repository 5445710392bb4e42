namespace Client.Scenes.Fight;

/// <summary>The battle under way. It knows units only by their ids, and so survives every restored state.</summary>
public sealed class AttackContext : IFormed
{
    /// <summary>Finds the units; without it there are none.</summary>
    public IFightContext? Context;
    private int _offenceId, _boosterId, _defenceId, _sentinelId, _driveTimes, _checkCount;

    public int OffenceId { get => _offenceId; set => _offenceId = value; }
    public int BoosterId { get => _boosterId; set => _boosterId = value; }
    public int DefenceId { get => _defenceId; set => _defenceId = value; }
    public int SentinelId { get => _sentinelId; set => _sentinelId = value; }
    /// <summary>Drive checks of this attack, and how many were made.</summary>
    public int DriveTimes { get => _driveTimes; set => _driveTimes = value; }
    public int CheckCount { get => _checkCount; set => _checkCount = value; }

    public bool NeedsDriveCheck => _checkCount < _driveTimes;
    public bool DriveCheckEnded => !NeedsDriveCheck;

    public void SetOffenceId(int uniqueId) => _offenceId = uniqueId;
    public void SetBoosterId(int uniqueId) => _boosterId = uniqueId;
    public void SetDefenceId(int uniqueId) => _defenceId = uniqueId;
    public void SetSentinelId(int uniqueId) => _sentinelId = uniqueId;
    public void SetDriveTimes(int value) => _driveTimes = value;
    public void SetOffenceUnit(UnitContext? unit) => _offenceId = FightUtil.ToUniqueId(unit);
    public void SetBoosterUnit(UnitContext? unit) => _boosterId = FightUtil.ToUniqueId(unit);
    public void SetDefenceUnit(UnitContext? unit) => _defenceId = FightUtil.ToUniqueId(unit);
    public void SetSentinelUnit(UnitContext? unit) => _sentinelId = FightUtil.ToUniqueId(unit);

    public UnitContext? GetOffenceUnit() => Context?.UniqueIdToUnit(_offenceId);
    public UnitContext? GetBoosterUnit() => Context?.UniqueIdToUnit(_boosterId);
    public UnitContext? GetDefenceUnit() => Context?.UniqueIdToUnit(_defenceId);
    public UnitContext? GetSentinelUnit() => Context?.UniqueIdToUnit(_sentinelId);

    public void Initialize() => (_offenceId, _boosterId, _defenceId, _sentinelId, _driveTimes, _checkCount) = (0, 0, 0, 0, 0, 0);
    public void Restore(AttackContext earlier) => (_offenceId, _boosterId, _defenceId, _sentinelId, _driveTimes, _checkCount)
        = (earlier._offenceId, earlier._boosterId, earlier._defenceId, earlier._sentinelId, earlier._driveTimes, earlier._checkCount);
    public void ResetCheckCount() => _checkCount = 0;
    public void IncCheckCount() => _checkCount = Math.Clamp(_checkCount + 1, 0, _driveTimes);

    /// <summary>The same battle in another copy of the fight.</summary>
    public AttackContext CopyTo(IFightContext context)
    {
        var copy = (AttackContext)MemberwiseClone();
        copy.Context = context;
        return copy;
    }

    /// <summary>A unit that has left the field in the meantime neither hits nor is hit, wherever its card is now.</summary>
    public bool BothStand => GetOffenceUnit()?.OnCircle == true && GetDefenceUnit()?.OnCircle == true;

    /// <summary>A tie hits.</summary>
    public bool GetIsHitableAttack() => GetOffenceUnit() is { } offence && GetDefenceUnit() is { } defence
        && offence.TotalPower + (GetBoosterUnit()?.TotalPower ?? 0) >= defence.TotalPower;

    /// <summary>The number of drive checks travels with each check, so the bytes leave it out.</summary>
    public void Fields(IForm f)
    {
        f.Int("OffenceId", ref _offenceId);
        f.Int("BoosterId", ref _boosterId);
        f.Int("DefenceId", ref _defenceId);
        f.Int("SentinelId", ref _sentinelId);
        if (f.IsText) f.Int("DriveTimes", ref _driveTimes);
        f.Int("CheckCount", ref _checkCount);
    }
}
