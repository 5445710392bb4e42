namespace Client.Scenes.Fight;

/// <summary>The status word, bit by bit.</summary>
public sealed partial class UnitContext
{
    private ulong _statusBits;

    public ulong StatusBits { get => _statusBits; set => _statusBits = value; }

    public bool IsResting => GetStatusBit(UnitStatusBits.Rest);
    public bool IsStanding => !IsResting;
    public bool Resting { get => IsResting; set => SetOrResStatusBit(UnitStatusBits.Rest, value); }
    public bool Standing { get => IsStanding; set => SetOrResStatusBit(UnitStatusBits.Rest, !value); }
    public bool Deleted { get => GetStatusBit(UnitStatusBits.Delete); set => SetOrResStatusBit(UnitStatusBits.Delete, value); }
    public bool Dominated { get => GetStatusBit(UnitStatusBits.Dominate); set => SetOrResStatusBit(UnitStatusBits.Dominate, value); }
    public bool Locked { get => GetStatusBit(UnitStatusBits.Lock); set => SetOrResStatusBit(UnitStatusBits.Lock, value); }
    public bool Removed { get => GetStatusBit(UnitStatusBits.Remove); set => SetOrResStatusBit(UnitStatusBits.Remove, value); }
    public bool Restrainted { get => GetStatusBit(UnitStatusBits.Restraint); set => SetOrResStatusBit(UnitStatusBits.Restraint, value); }
    public bool RestraintLostedDuringFight { get => GetStatusBit(UnitStatusBits.LostRestraintDuringFight); set => SetOrResStatusBit(UnitStatusBits.LostRestraintDuringFight, value); }
    public bool RestraintLostedDuringTurn { get => GetStatusBit(UnitStatusBits.LostRestraintDuringTurn); set => SetOrResStatusBit(UnitStatusBits.LostRestraintDuringTurn, value); }
    public bool Resisted { get => GetStatusBit(UnitStatusBits.Resist); set => SetOrResStatusBit(UnitStatusBits.Resist, value); }
    public bool Paralyzed { get => GetStatusBit(UnitStatusBits.Paralyze); set => SetOrResStatusBit(UnitStatusBits.Paralyze, value); }
    public bool HasIntercept { get => GetStatusBit(UnitStatusBits.Intercept); set => SetOrResStatusBit(UnitStatusBits.Intercept, value); }
    public bool LostInterceptDuringFight { get => GetStatusBit(UnitStatusBits.LostInterceptDuringFight); set => SetOrResStatusBit(UnitStatusBits.LostInterceptDuringFight, value); }
    public bool LostInterceptContinuous { get => GetStatusBit(UnitStatusBits.LostInterceptContinuous); set => SetOrResStatusBit(UnitStatusBits.LostInterceptContinuous, value); }
    public bool IgnoreIntercept { get => GetStatusBit(UnitStatusBits.IgnoreIntercept); set => SetOrResStatusBit(UnitStatusBits.IgnoreIntercept, value); }
    public bool CanAimRear { get => GetStatusBit(UnitStatusBits.AimRear); set => SetOrResStatusBit(UnitStatusBits.AimRear, value); }
    public bool CanAimRearOpposite { get => GetStatusBit(UnitStatusBits.AimRearOpposite); set => SetOrResStatusBit(UnitStatusBits.AimRearOpposite, value); }
    public bool TwinDriveLosted { get => GetStatusBit(UnitStatusBits.LostTwinDrive); set => SetOrResStatusBit(UnitStatusBits.LostTwinDrive, value); }
    public bool BoostRefused { get => GetStatusBit(UnitStatusBits.RefuseBoost); set => SetOrResStatusBit(UnitStatusBits.RefuseBoost, value); }
    public bool PreventGuard { get => GetStatusBit(UnitStatusBits.PreventGuard); set => SetOrResStatusBit(UnitStatusBits.PreventGuard, value); }
    public bool CanNotAttack { get => GetStatusBit(UnitStatusBits.CanNotAttack); set => SetOrResStatusBit(UnitStatusBits.CanNotAttack, value); }
    public bool CanNotBoost { get => GetStatusBit(UnitStatusBits.CanNotBoost); set => SetOrResStatusBit(UnitStatusBits.CanNotBoost, value); }
    public bool LostedAllAbility { get => GetStatusBit(UnitStatusBits.LostAllAbility); set => SetOrResStatusBit(UnitStatusBits.LostAllAbility, value); }
    public bool CanNotStand { get => GetStatusBit(UnitStatusBits.CanNotStand); set => SetOrResStatusBit(UnitStatusBits.CanNotStand, value); }
    public bool DoNotRetireWithOppoEffect { get => GetStatusBit(UnitStatusBits.DoNotRetireWithOppoEffect); set => SetOrResStatusBit(UnitStatusBits.DoNotRetireWithOppoEffect, value); }

    public bool RestraintLosted => RestraintLostedDuringFight || RestraintLostedDuringTurn;
    public bool RestraintEnabled => Restrainted && !RestraintLosted;
    public bool InterceptLosted => LostInterceptDuringFight || LostInterceptContinuous;

    public bool HasBoostSkill => Grade < 2;
    public bool HasInterceptSkillInitially => Grade == 2;
    public bool HasTwinDriveSkillInitially => Grade == 3;
    public bool HasTripleDriveSkill => false;
    public bool HasInterceptSkill => (HasInterceptSkillInitially || HasIntercept) && !InterceptLosted;
    public bool HasTwinDriveSkill => HasTwinDriveSkillInitially && !TwinDriveLosted;

    public bool GetStatusBit(int bit) => (_statusBits >> bit & 1) != 0;
    public void SetStatusBit(int bit) => _statusBits |= 1ul << bit;
    public void ResStatusBit(int bit) => _statusBits &= ~(1ul << bit);

    public void SetOrResStatusBit(int bit, bool isSet)
    {
        if (isSet) SetStatusBit(bit);
        else ResStatusBit(bit);
    }

    public bool GetStatusBit(UnitStatusBits bit) => GetStatusBit((int)bit);
    public void SetStatusBit(UnitStatusBits bit) => SetStatusBit((int)bit);
    public void ResStatusBit(UnitStatusBits bit) => ResStatusBit((int)bit);
    public void SetOrResStatusBit(UnitStatusBits bit, bool isSet) => SetOrResStatusBit((int)bit, isSet);

    public void SetStanding(bool value) => Standing = value;
    public void SetResting(bool value) => Resting = value;
    public void SetLocked(bool value) => Locked = value;
    public void SetDeleted(bool value) => Deleted = value;
    public void SetParalyzed(bool value) => Paralyzed = value;
    public void ResLocked() => Locked = false;
    public void ResDeleted() => Deleted = false;
    public void ResParalyzed() => Paralyzed = false;

    private void ResStatusBits(ReadOnlySpan<UnitStatusBits> bits)
    {
        foreach (var bit in bits) ResStatusBit(bit);
    }
}
