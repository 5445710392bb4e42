namespace Client.Scenes.Fight;

/// <summary>What ends when. The slot of changes that last for the whole fight is never cleared.</summary>
public sealed partial class UnitContext
{
    /// <summary>The unit leaves its circle; <paramref name="invalidate"/> takes even its card.</summary>
    public void Reset(bool invalidate)
    {
        foreach (var at in (ReadOnlySpan<Expiration>)[Expiration.Continuous, Expiration.Battle, Expiration.Turn]) ResetFluctuationsAt(at);
        ResetGivenAbilities(invalidate);
        ClearState();
        if (invalidate) Record = null;
    }

    /// <summary>Continuous abilities are about to be applied again.</summary>
    public void ResetContinuous()
    {
        Expire(Expiration.Continuous);
        SupporterId = 0;
        ResStatusBits(
        [
            UnitStatusBits.Restraint, UnitStatusBits.Resist, UnitStatusBits.Intercept, UnitStatusBits.LostInterceptContinuous, UnitStatusBits.IgnoreIntercept,
            UnitStatusBits.AimRear, UnitStatusBits.AimRearOpposite, UnitStatusBits.RefuseBoost, UnitStatusBits.PreventGuard, UnitStatusBits.CanNotAttack,
            UnitStatusBits.CanNotBoost, UnitStatusBits.CanNotStand, UnitStatusBits.DoNotRetireWithOppoEffect,
        ]);
    }

    public void DoCloseStep() => Expire(Expiration.Battle);

    public void DoEndPhase()
    {
        if (IsTurnUnit) ResStatusBits([UnitStatusBits.Delete, UnitStatusBits.Lock, UnitStatusBits.Paralyze]);
    }

    public void FinalizeEndPhase()
    {
        Expire(Expiration.Turn);
        ResStatusBits([UnitStatusBits.LostRestraintDuringTurn, UnitStatusBits.LostTwinDrive]);
    }

    private void Expire(Expiration at)
    {
        ResetFluctuationsAt(at);
        if (GivenAbilities.Count > 0) ResetGivenAbilities(at);
    }
}
