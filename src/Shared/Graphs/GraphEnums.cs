namespace Client.Scenes.Fight.AI;

// The words of the computer's decision graphs.

/// <summary>Places of the board, from 100 on the opponent's. An empty circle counts as an entry, too.</summary>
public enum UnitPlace
{
    MyHand = 0, MyDrop = 1, MyDamage = 2, MyBind = 3, MySoul = 4, MyCircles = 5, MySHCircle = 6, MyRGCircles = 7, MyCenterCircles = 8, MyLeftCircles = 9,
    MyRightCircles = 10, MyFrontCircles = 11, MyRearCircles = 12, MyLeftFrontCircle = 13, MyRightFrontCircle = 14, MyCenterRearCircle = 15,
    MyLeftRearCircle = 16, MyRightRearCircle = 17, MyLibrary = 18, MySidesCircles = 19, AbilityOwner = 50, AbilityTargetUnits = 51, OppoHand = 100,
    OppoDrop = 101, OppoDamage = 102, OppoBind = 103, OppoSoul = 104, OppoCircles = 105, OppoSHCircle = 106, OppoRGCircles = 107, OppoCenterCircles = 108,
    OppoLeftCircles = 109, OppoRightCircles = 110, OppoFrontCircles = 111, OppoRearCircles = 112, OppoLeftFrontCircle = 113, OppoRightFrontCircle = 114,
    OppoCenterRearCircle = 115, OppoLeftRearCircle = 116, OppoRightRearCircle = 117, OppoSidesCircles = 119,
}

/// <summary>What candidates are sorted by. A key that names a trait puts those with it first.</summary>
public enum UnitSorting
{
    HighPower = 0, LowPower = 1, Grade2 = 2, Grade3 = 3, HighGrade = 4, LowGrade = 5,
    CircleSH = 6, CircleR1 = 7, CircleR2 = 8, CircleR3 = 9, CircleR4 = 10, CircleR5 = 11,
    InterceptActivate = 12, Sentinel = 13, NotSentinel = 14, FrontPlaced = 15, RearPlaced = 16, CpuRide = 17, CpuRideInverse = 18,
    Resting = 19, Standing = 20, BoostActivate = 21, HasInterceptSkill = 22, HasBoostSkill = 23, CpuCall = 24, CpuCallInverse = 25,
    HasNotInterceptSkill = 26, StandTrigger = 100,
}

/// <summary>Numbers of the fight that a graph compares.</summary>
public enum ContextValueForInt
{
    MyHand = 0, MyDrop = 1, MySoul = 2, MyDamage = 3, MyCounterB = 4, MySHGrade = 5, MyOneMoreThanSHGrade = 6, MyCenterTotalPower = 7, MySHPower = 8,
    MyCenterRearPower = 9, MyLeftTotalPower = 10, MyLeftFrontPower = 11, MyLeftRearPower = 12, MyRightTotalPower = 13, MyRightFrontPower = 14,
    MyRightRearPower = 15, OppoCenterTotalPower = 16, OppoSHPower = 17, OppoCenterRearPower = 18, OppoLeftTotalPower = 19, OppoLeftFrontPower = 20,
    OppoLeftRearPower = 21, OppoRightTotalPower = 22, OppoRightFrontPower = 23, OppoRightRearPower = 24, TurnCount = 25, TotalTurnCount = 26, MyLibrary = 27,
    MyFrontRear = 28, MyFrontIntercept = 29, OppoFrontRear = 30, OppoFrontIntercept = 31, MyDamageFaceUp = 32, MyStandRearguard = 33, MyDamageLeft = 34,
}

/// <summary>Nobody computes these yet: each is 0.</summary>
public enum ContextValueForLong
{
    MySHUnitId = 0, MyCenterRearUnitId = 1, MyLeftFrontUnitId = 2, MyLeftRearUnitId = 3, MyRightFrontUnitId = 4, MyRightRearUnitId = 5,
}

/// <summary>The columns that attack, with the numbers of their places.</summary>
public enum AttackColumn
{
    Spearhed = 8, LeftRearguard = 9, RightRearguard = 10,
}

/// <summary>Both sides' columns, with the numbers of their places.</summary>
public enum AttackLine
{
    None = -1, MySpearhed = 8, MyLeftRearguard = 9, MyRightRearguard = 10, OppoSpearhed = 108, OppoLeftRearguard = 109, OppoRightRearguard = 110,
}

public enum UnitTrigger
{
    None = 0, Critical = 1, Draw = 2, Stand = 3, Heel = 4, All = 5,
}

/// <summary>Whether a node that writes keeps what is already there.</summary>
public enum Function
{
    Add = 0, Assign = 1,
}

public enum CompareType
{
    Equals = 0, NotEquals = 1, Greater = 2, GreaterOrEquals = 3, Less = 4, LessOrEquals = 5,
}

/// <summary>What the computer does next in its main phase.</summary>
public enum MainPhaseAction
{
    None = 0, Move = 1, ActivateAbility = 2, Call = 3, End = 4,
}

public enum PhaseType
{
    None = -1, Mulligan = 0, RidePhase = 1, MainPhase = 2, BattlePhase = 3, TriggerPhase = 4,
}
