namespace Client.Scenes.Fight;

// The numbers are used in packed tables, in saved fights and between two players: none may change.

/// <summary>S is the lead unit's circle.</summary>
public enum CircleId
{
    None = 0, S = 1, R1 = 2, R2 = 3, R3 = 4, R4 = 5, R5 = 6,
}

/// <summary>Where a card is. Field to Lock are public.</summary>
public enum ZoneId
{
    None = 0, Library = 1, Hand = 2, Field = 3, Soul = 4, Damage = 5, Trigger = 6, Drop = 7, Bind = 8, Lock = 9, Removal = 10,
}

/// <summary>The event that triggers an ability.</summary>
public enum TriggerType
{
    None = 0, BeginOfTurn = 1001, BeginOfStandPhase = 1401, BeginOfDrawPhase = 1501, BeginOfRidePhase = 1601, BeginOfMainPhase = 1701,
    BeginOfStartStep = 1811, BeginOfAttackStep = 1821, BeforeOppoDriveCheck = 1822, BeginOfDriveStep = 1831, BeginOfDamageStep = 1841,
    WhenDamageChecks = 1842, BeginOfCloseStep = 1851, EndOfBattle = 1899, BeginOfEndPhase = 1901, EndOfTurn = 1999, Appear = 2101,
    AppearWithEffect = 2111, Ride = 2201, WasRidden = 2202, Attacks = 3101, WasAttacked = 3102, Boosts = 3201, WasBoosted = 3202,
    DriveCheckReveals = 3301, BeforeHit = 3351, DamageCheckReveals = 3401, AttackHits = 3501, BoostedAttackHits = 3511, Stand = 4101, Rest = 4111,
    Unlock = 4201, Draw = 5201, Bounce = 5211, SendToSoul = 5401, SendToDrop = 5701, Retire = 5711, RetireByEffect = 5712,
}

/// <summary>What must hold for an ability or an effect.</summary>
public enum ConditionType
{
    Default = -1, None = 0, HandCount = 10201, HandCountCompToOppo = 10202, UnitCount = 10301, UnitCountCompToOppo = 10302, SpearheadCount = 10311,
    RgCount = 10321, RgCountCompToOppo = 10322, SoulCount = 10401, SoulCountCompToOppo = 10402, DamageCount = 10501, DamageCountCompToOppo = 10502,
    DropCount = 10701, DropCountCompToOppo = 10702, BindCount = 10801, BindCountCompToOppo = 10802, EffectTargetCount = 19001, TurnCount = 20001,
    YourTurn = 20011, OppoTurn = 20012, NotSecondFIghterAndFirstTurn = 20022, ActivatedCount = 21011, BattleCountInTurn = 21021, HasRestraint = 22001,
    NotHasTrigger = 22011, Sentinel1 = 30001, NotBoosting = 30011, BeforeAttackPower = 30021, BattlePowerCompToDefence = 30031, RefUnitCount = 90001,
    RefUnitCompToSGrade = 90011,
}

/// <summary>Where the cards of a cost or an effect come from.</summary>
public enum TargetType
{
    Default = -1, None = 0, Cards = 1, FromLibrary = 11, FromLibraryTop = 12, FromHand = 21, FromSoul = 41, SoulBlast = 42, FromDamageZone = 51,
    CounterBlast = 52, CounterCharge = 53, FromDamgePrefFaceDown = 54, Heal = 55, FromTriggerZone = 61, FromDropZone = 71, BindBySelfAbility = 81,
    OutSideCard = 101, FromDisplay = 1001, FromDisplayLestRef = 1002, OneSelf = 3001, Unit = 3011, UnitToRearPref = 3012, Rearguard = 3021,
    Spearhead = 3031, RefCards = 9001, FromCostTarget = 9101, FromExecutionTarget = 9102,
}

/// <summary>Which cards count.</summary>
public enum CardFilterType
{
    None = 0, Card = 101, Unit = 111, Spearhead = 112, Rearguard = 113, OneSelf = 121, Grade = 201, NameGroup = 211, CardName = 221,
    NotCardName = 222, SameCardName = 223, SameCardNameByRef = 224, Trigger = 231, Race = 241, FaceUp = 251, FaceDown = 252, SameColumn = 261,
    FronSelf = 271, BackSelf = 272, InFrontCircle = 281, InRearCircle = 282, Stand = 291, Rest = 292, NotParalyze = 301,
}

/// <summary>What is done to the cards. Numbers above 9000 only record a value for later effects.</summary>
public enum ExecutionType
{
    Default = -1, None = 0, Draw = 101, ShuffleLibrary = 102, SpecialVictory = 103, ReturnToTop = 1011, ReturnToBottom = 1012, ReturnToLibrary = 1013,
    AddHand = 1021, Bounce = 1022, SuperiorRide = 1031, PutOnToSC = 1032, SendToSoul = 1040, SoulCharge = 1041, PutDamage = 1050, FaceUp = 1051,
    CounterCharge = 1052, CounterBlast = 1053, Heal = 1054, Drop = 1070, Discard = 1072, Retire = 1073, SoulBlast = 1074, AddTrigger = 2001,
    AddDamage = 2011, AddPower = 2021, AddPowerByRef = 2022, DecreaseDrive = 2031, AddCritical = 2041, AddCriticalByRef = 2041, AddAbility = 2051,
    EndRidePhase = 4016, DisplayCard = 5001, SetSentinel = 5002, PublishCard = 5003, Call = 6001, CallNotUnitRC = 6002, CallToSwapRC = 6003,
    Forerunner = 6101, ReturnTOrB = 7001, Stand = 8011, Rest = 8012, Bind = 8021, Delete = 8031, Dominate = 8041, Lock = 8051, Banish = 8061,
    Restraint = 8071, LostRestraint = 8072, Resist = 8081, Paralyze = 8091, AddIntercept = 8101, LostIntercept = 8102, IgnoreIntercept = 8111,
    AimRear = 8121, AimRearOpposite = 8131, LostTwinDrive = 8141, RefuseBoost = 8151, PreventGuard = 8161, CanNotAttack = 8171, CanNotBoost = 8181,
    LostAllAbility = 8191, CanNotStand = 8201, DoNotRetireWithOppoEffect = 8211, RefTargetCount = 9001, RefTargetBPower = 9002, RefUniqueIds = 9003,
    RefDrawCount = 9004, RefRetireRgCount = 9005, RefToSoulCount = 9006, RefRestRgCount = 9007,
}

public enum AbilityKeyword
{
    None = 0, Forerunner = 11, CrossRide = 21, BreakRide = 22, SetSentinel = 31, Restraint = 41, Shadowstitch = 51, Success = 61,
}

/// <summary>A cost or effect by name: it sets target, filters and execution at once.</summary>
public enum ActionKeyword
{
    None = 0, PersonaBlast = 11, CounterBlast = 21, CounterCharge = 22, SoulBlast = 31, SoulCharge = 32,
}

/// <summary>How often an ability triggers when several events of one check match.</summary>
public enum TriggerUniqueType : byte
{
    None = 0, AbilityId = 11, CardBySameAbilityId = 12, AbilityKeyword = 21, CompactInductions = 31,
}

public enum AbilityType
{
    None = 0, Activated = 101, NormalAutomatic = 201, PriorityAutomatic = 202, ForerunnerAutomatic = 203, Continuos = 301,
}
