namespace Client.Scenes.Fight;

/// <summary>Power, drive, critical and damage. A change goes into the slot for its duration, and only the fight's flow clears slots.</summary>
public sealed partial class UnitContext
{
    public int[] FluctuationPower = new int[FightDefines.MaxExpiration];
    public int[] FluctuationDrive = new int[FightDefines.MaxExpiration];
    public int[] FluctuationCritical = new int[FightDefines.MaxExpiration];
    /// <summary>The other unit whose continuous ability changes this one's power; 0 for none.</summary>
    public int SupporterId;
    private int _cumulatedDamage, _consumedDamage;

    public int TotalPower => Deleted ? 0 : Math.Max(0, Power + FluctuationPower.Sum());
    public int Critical => 1 + FluctuationCritical.Sum();
    /// <summary>Drive checks of an attack from the lead circle.</summary>
    public int Drive => Math.Max(0, (HasTwinDriveSkill ? 2 : 1) + (Deleted ? 0 : FluctuationDrive.Sum()));

    public int GetDriveTimes() => IsSpearhead ? Drive : 0;
    /// <summary>Its drive check would lose the fight before the blow falls.</summary>
    public bool TakesLastCard => GetDriveTimes() > 0 && Player!.LibraryUnitCount == 1;
    public bool MayTakeLastCard => Player!.RunsOut && Player.MayRunOutBy(GetDriveTimes());

    public int GetFluctuationPowerAt(Expiration at) => FluctuationPower[(int)at];
    public void ResetFluctuationPowerAt(Expiration at) => Put(ref FluctuationPower, at, 0);

    /// <summary>Returns the former value, as does <see cref="AddFluctuationPowerAt"/>.</summary>
    public int SetFluctuationPowerAt(Expiration at, int value)
    {
        var former = FluctuationPower[(int)at];
        Put(ref FluctuationPower, at, value);
        return former;
    }

    public int AddFluctuationPowerAt(Expiration at, int value) => SetFluctuationPowerAt(at, FluctuationPower[(int)at] + value);

    public int GetFluctuationDriveAt(Expiration at) => FluctuationDrive[(int)at];
    public void SetFluctuationDriveAt(Expiration at, int value) => Put(ref FluctuationDrive, at, value);
    public void AddFluctuationDriveAt(Expiration at, int value) => Put(ref FluctuationDrive, at, FluctuationDrive[(int)at] + value);
    public void ResetFluctuationDriveAt(Expiration at) => Put(ref FluctuationDrive, at, 0);

    public int GetFluctuationCriticalAt(Expiration at) => FluctuationCritical[(int)at];
    public void SetFluctuationCriticalAt(Expiration at, int value) => Put(ref FluctuationCritical, at, value);
    public void AddFluctuationCriticalAt(Expiration at, int value) => Put(ref FluctuationCritical, at, FluctuationCritical[(int)at] + value);
    public void IncFluctuationCriticalAt(Expiration at) => AddFluctuationCriticalAt(at, 1);
    public void ResetFluctuationCriticalAt(Expiration at) => Put(ref FluctuationCritical, at, 0);

    public void AddTriggerPower() => AddFluctuationPowerAt(Expiration.Turn, FightDefines.TriggerPower);

    /// <summary>Damage dealt, and how much of it the damage checks have taken.</summary>
    public int CumulatedDamage => _cumulatedDamage;
    public int ConsumedDamage => _consumedDamage;
    public bool ExistsDamage => _consumedDamage < _cumulatedDamage;
    public bool HasDamageConsumed => !ExistsDamage;

    public void SetDamage(int value) => _cumulatedDamage = Math.Max(0, value);
    public void AddDamage(int value) => SetDamage(_cumulatedDamage + value);
    public void ConsumeDamage() => _consumedDamage = Math.Min(_consumedDamage + 1, _cumulatedDamage);
    public void ResetDamage() => (_cumulatedDamage, _consumedDamage) = (0, 0);

    private void ResetFluctuationsAt(Expiration at)
    {
        ResetFluctuationPowerAt(at);
        ResetFluctuationDriveAt(at);
        ResetFluctuationCriticalAt(at);
    }

    private void Put(ref int[] slots, Expiration at, int value)
    {
        if (slots[(int)at] == value) return;
        TakeBack();
        slots[(int)at] = value;
    }
}
