namespace Client.Scenes.Fight;

// Numbers travel between two players, names are stored in saved fights: neither may change.

/// <summary>Where a turn stands. Names with Check are check timings; those that end in Playable let the turn player act.</summary>
public enum TurnProgressId
{
    None = 0, Deal_Start = 1, Deal_Main = 2, Deal_End = 3, Mulligan_Start = 4, Mulligan_Select = 5, Mulligan_Sync = 6, Mulligan_Changed = 7,
    Mulligan_End = 8, StandUp_Start = 9, StandUp_Main = 10, StandUp_End = 11, StandPhase_Start = 12, StandPhase_Main = 13, StandPhase_Check1 = 14,
    StandPhase_End = 15, DrawPhase_Start = 16, DrawPhase_Main = 17, DrawPhase_Check1 = 18, DrawPhase_End = 19, RidePhase_Start = 20,
    RidePhase_Init = 21, RidePhase_Check1 = 22, RidePhase_Playable = 23, RidePhase_Check2 = 24, RidePhase_End = 25, MainPhase_Start = 26,
    MainPhase_Check1 = 27, MainPhase_Playable = 28, MainPhase_End = 29, BattlePhase_Start = 30, StartStep_Start = 31, StartStep_Check1 = 32,
    StartStep_End = 33, BattlePhase_Playable = 34, Battle_Start = 35, AttackStep_Start = 36, AttackStep_Check1 = 37, AttackStep_End = 38,
    DriveStep_Start = 39, DriveStep_Check2 = 40, DriveStep_TakeTrigger = 41, DriveStep_CheckLibraryOut = 42, DriveStep_CheckTrigger = 43,
    DriveStep_SelectStand = 44, DriveStep_SelectPowerPlus = 45, DriveStep_Check3 = 46, DriveStep_DropTrigger = 47, DriveStep_ReturnTrigger = 48,
    DriveStep_Check4 = 49, DriveStep_End = 50, DamageStep_Start = 51, DamageStep_Check1 = 52, DamageStep_HitCheck = 53, DamageStep_Check2 = 54,
    DamageStep_End = 55, CloseStep_Start = 56, CloseStep_Check1 = 57, CloseStep_Main = 58, CloseStep_End = 59, Battle_End = 60, BattlePhase_End = 61,
    EndPhase_Start = 62, EndPhase_Main = 63, EndPhase_Check1 = 64, EndPhase_Check2 = 65, EndPhase_Finalize = 66, EndPhase_End = 67,
}

/// <summary>Where a check timing stands. Tp = the turn player, Np = the other. Saves hold the names, odd spellings included.</summary>
public enum CheckProgressId
{
    None = 0, DefeatCheck_Start = 1, DefeatCheck_Mian = 2, DefeatCheck_End = 3, AbsenceCheck_Start = 4, AbsenceCheck_Mian = 5, AbsenceCheck_End = 6,
    DamageCheck_Start = 7, DamageCheck_TpTakeTrigger = 8, DamageCheck_TpCheckLibraryOut = 9, DamageCheck_TpCheckTrigger = 10,
    DamageCheck_TpSelectStand = 11, DamageCheck_TpSelectPowerPlus = 12, DamageCheck_TpIncDamage = 13, DamageCheck_NpTakeTrigger = 14,
    DamageCheck_NpCheckTrigger = 15, DamageCheck_NpCheckLibraryOut = 16, DamageCheck_NpIncDamage = 17, DamageCheck_End = 18,
    InductionCheck_Start = 19, InductionCheck_Main = 20, InductionCheck_End = 21, AutoAbility_Start = 22, AutoAbility_Invoke_TpFAuto = 23,
    AutoAbility_Invoke_TpPAuto = 24, AutoAbility_Invoke_TpNAuto = 25, AutoAbility_Invoke_NpFAuto = 26, AutoAbility_Invoke_NpPAuto = 27,
    AutoAbility_Invoke_NpNAuto = 28, AutoAbility_End = 29,
}

/// <summary>Where an invoked ability stands.</summary>
public enum AbilityProgressId
{
    None = 0, Invoke_Start = 1, Invoke_Cancel = 2, Cost_SelectTarget = 3, Cost_Pay = 4, Effect_Start = 5, Effect_SelectTarget = 6,
    Effect_SelectCircle = 7, Effect_SelectOption = 8, Effect_Resolve = 9, Effect_SelectConfirm = 10, Effect_End = 11, Invoke_End = 12,
}

/// <summary>The phase of a turn. Deal to StandUp happen once, Stand to End make up every turn, Loop hands it over.</summary>
public enum FightPhase
{
    None = 0, Deal = 1, Mulligan = 2, StandUp = 3, Stand = 4, Draw = 5, Ride = 6, Main = 7, Battle = 8, End = 9, Loop = 10,
}

/// <summary>The step of one battle.</summary>
public enum BattleStep
{
    None = 0, Start = 1, Attack = 2, Drive = 3, Damage = 4, Close = 5,
}
