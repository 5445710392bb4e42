namespace Client.Scenes.Fight;

/// <summary>How far the fight has got, on four scales that move independently.</summary>
public sealed partial class FightContext
{
    private AbilityContext? _activatedAbility;

    public FightPhase FightPhase { get; private set; }
    public TurnProgressId TurnProgress { get; private set; }
    public CheckProgressId CheckProgress { get; private set; }
    public AbilityProgressId AbilityProgress { get; private set; }

    public void SetFightPhase(FightPhase phase) => FightPhase = phase;
    public void SetTurnProgress(TurnProgressId progress) => TurnProgress = progress;
    public void SetCheckProgress(CheckProgressId progress) => CheckProgress = progress;
    public void SetAbilityProgress(AbilityProgressId progress) => AbilityProgress = progress;
    public void ResetAbilityProgress() => AbilityProgress = AbilityProgressId.None;

    public bool StandUpFinished => TurnProgress > TurnProgressId.StandUp_End;
    public bool InDealProgress => TurnProgress is >= TurnProgressId.Deal_Start and <= TurnProgressId.Deal_End;
    public bool InMulliganProgress => TurnProgress is >= TurnProgressId.Mulligan_Start and <= TurnProgressId.Mulligan_End;
    public bool InStandUpProgress => TurnProgress is >= TurnProgressId.StandUp_Start and <= TurnProgressId.StandUp_End;
    public bool InStandProgress => TurnProgress is >= TurnProgressId.StandPhase_Start and <= TurnProgressId.StandPhase_End;
    public bool InDrawProgress => TurnProgress is >= TurnProgressId.DrawPhase_Start and <= TurnProgressId.DrawPhase_End;
    public bool InRideProgress => TurnProgress is >= TurnProgressId.RidePhase_Start and <= TurnProgressId.RidePhase_End;
    public bool InMainProgress => TurnProgress is >= TurnProgressId.MainPhase_Start and <= TurnProgressId.MainPhase_End;
    public bool InBattleProgress => TurnProgress is >= TurnProgressId.BattlePhase_Start and <= TurnProgressId.BattlePhase_End;
    public bool InStartStep => TurnProgress is >= TurnProgressId.StartStep_Start and <= TurnProgressId.StartStep_End;
    public bool InBattle => TurnProgress is >= TurnProgressId.Battle_Start and <= TurnProgressId.Battle_End;
    public bool InAttackStep => TurnProgress is >= TurnProgressId.AttackStep_Start and <= TurnProgressId.AttackStep_End;
    public bool InDriveStep => TurnProgress is >= TurnProgressId.DriveStep_Start and <= TurnProgressId.DriveStep_End;
    public bool InDamageStep => TurnProgress is >= TurnProgressId.DamageStep_Start and <= TurnProgressId.DamageStep_End;
    public bool InCloseStep => TurnProgress is >= TurnProgressId.CloseStep_Start and <= TurnProgressId.CloseStep_End;
    public bool InEndProgress => TurnProgress is >= TurnProgressId.EndPhase_Start and <= TurnProgressId.EndPhase_End;

    public bool InCheckTiming => CheckProgress != CheckProgressId.None;
    public bool InDefeatCheck => CheckProgress is >= CheckProgressId.DefeatCheck_Start and <= CheckProgressId.DefeatCheck_End;
    public bool InAbsenceCheck => CheckProgress is >= CheckProgressId.AbsenceCheck_Start and <= CheckProgressId.AbsenceCheck_End;
    public bool InDamageCheck => CheckProgress is >= CheckProgressId.DamageCheck_Start and <= CheckProgressId.DamageCheck_End;
    public bool InInductionCheck => CheckProgress is >= CheckProgressId.InductionCheck_Start and <= CheckProgressId.InductionCheck_End;
    public bool InAutoAbility => CheckProgress is >= CheckProgressId.AutoAbility_Start and <= CheckProgressId.AutoAbility_End;
    public bool InInvokeAbility => AbilityProgress is >= AbilityProgressId.Invoke_Start and <= AbilityProgressId.Invoke_End;

    /// <summary>Only at these may a client take over the other's state.</summary>
    public bool InResyncProgress => IsResyncProgress(TurnProgress);
    public static bool IsResyncProgress(TurnProgressId id) => id is TurnProgressId.Mulligan_Select or TurnProgressId.Mulligan_Sync || IsPlayable(id);

    /// <summary>The fight is waiting for a player.</summary>
    public bool IsPlayableTiming => IsPlayable(TurnProgress) || IsAbilityChoice;
    /// <summary>An ability asks a player for something.</summary>
    public bool IsAbilityChoice => AbilityProgress is AbilityProgressId.Cost_SelectTarget or AbilityProgressId.Effect_SelectTarget
        or AbilityProgressId.Effect_SelectCircle or AbilityProgressId.Effect_SelectOption or AbilityProgressId.Effect_SelectConfirm;

    /// <summary>The ability that the owner has chosen to use, until it begins.</summary>
    public AbilityContext? ActivatedAbility => AbilityContext.IsValid(_activatedAbility) ? _activatedAbility : null;

    public void ActivateAbility(AbilityContext? ability)
    {
        ability?.OnAnyChoose();
        _activatedAbility = ability;
    }

    public void DeactivateAbility() => _activatedAbility = null;

    private static bool IsPlayable(TurnProgressId id) =>
        id is TurnProgressId.RidePhase_Playable or TurnProgressId.MainPhase_Playable or TurnProgressId.BattlePhase_Playable;
}
