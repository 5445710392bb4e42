namespace Client.Scenes.Fight;

/// <summary>The camera's places. A name with "to" looks from a column on the local player's side at one on the opponent's.</summary>
public enum CameraAngleType
{
    Default = 0, OrthoView = 1, OrthoRideP1 = 2, OrthoRideP2 = 3, OrthoFieldP1 = 4, OrthoFieldP2 = 5, R2toR2 = 6, R2toS = 7, R2toR1 = 8, StoR1 = 9,
    StoS = 10, StoR2 = 11, R1toR2 = 12, R1toS = 13, R1toR1 = 14, DeckP1 = 15, DeckP2 = 16, SpearheadP1 = 17, Rearguard1P1 = 18, Rearguard2P1 = 19,
    Rearguard3P1 = 20, Rearguard4P1 = 21, Rearguard5P1 = 22, SpearheadP2 = 23, Rearguard1P2 = 24, Rearguard2P2 = 25, Rearguard3P2 = 26,
    Rearguard4P2 = 27, Rearguard5P2 = 28, SoulP1 = 29, SoulP2 = 30, DamageP1 = 31, DamageP2 = 32, LowFieldP1 = 33, LowFieldP2 = 34, Heal_S_P1 = 35,
    Heal_S_P2 = 36, MAX = 37,
}

/// <summary>Why cards are shown to both players.</summary>
public enum PublishReason
{
    Default = 0, SuperriorCOrR = 1, Banish = 2, Return = 3, ToSoul = 4, Drop = 5, Invoke = 6,
}

/// <summary>Hints over the board.</summary>
public enum InstantMessageId
{
    None = 0, OppoMulliganWait = 1, OnlyAsShown = 2,
    GradeLessRide = 601, GradeOver2Ride = 602, NotingGrade3Skip = 610, NotingGradeSkip_N = 611,
    RideMoveWhenMain = 701, GradeOverCall = 711, OtherColumnMove = 721, AsleepMove = 722, BehindLeadMove = 723,
    RestUnitAttack = 811, CantAttackUnit = 812, RestUnitBoost = 821, CantAttackFrontWhenBoost = 822, Grade2UnitBoost = 823, CantBoostUnit = 824,
    FrontBoostRefused = 825, AttackForRearUnit = 831, AttackForNotIntersept = 832, AttackForDiagonallyRear = 833,
    AttacksNext = 836, TargetGone = 839, NotsRequirement = 841, InappropriateEffect = 842, DontPayCost = 843, OtherThanMainPhase = 844,
    AttackWaits = 846, WouldMissNow = 847,
    HandNearMax = 1001, DropWithHandOver = 1002, LibraryNearZero = 1011, TimeOutAlly = 1021,
    TimeOutOppo = 1022, LastTimeRunsOut = 1023, TriggerInfo = 1031,
    EmoteLastCount = 1101, EmoteOverCount = 1102, EmoteAlreadyFinal = 1103,
    EmoteFinal = 1111, EmoteGreeting = 1112, EmotePraise = 1113, EmoteThink = 1114, EmoteSurprise = 1115, EmoteFinalReady = 1116,
}

/// <summary>The screen that shows the panel with a unit's details.</summary>
public enum UnitInfoMode
{
    Default = 0, Mulligan = 1, Soul = 2, FieldP1 = 3, FieldP2 = 4, MenuCircle = 5, MenuAutoAbility = 6, ZoneView = 7, MenuHand = 8, MenuZone = 9,
    AbilityMenuOption = 10, Log = 11, Battle = 12,
}

public enum OverlayId
{
    None = 0, Library = 1, Hand = 2, Field = 3, Soul = 4, Damage = 5, Trigger = 6, Drop = 7, Bind = 8, Lock = 9, TriggerInfo = 10,
}
