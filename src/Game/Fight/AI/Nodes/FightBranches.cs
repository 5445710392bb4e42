namespace Client.Scenes.Fight.AI;

public sealed class BranchDriveSelectStand : BranchStateBase { protected override bool HasAchieveCriteria() => Context.OriginalFightContext.TurnProgress == TurnProgressId.DriveStep_SelectStand; }
public sealed class BranchHasWithCanCallUnit : BranchStateBase { protected override bool HasAchieveCriteria() => Context.MyContext.HandUnits.Exists(unit => AIHelper.CanCall(Context, unit)); }
public sealed class BranchIsEmptyAbilityTargetList : BranchStateBase { protected override bool HasAchieveCriteria() => TemporaryData.SaveTargetAbilityUnitContext.Count == 0; }
public sealed class BranchIsEmptyHateOrderTargetUnitList : BranchStateBase { protected override bool HasAchieveCriteria() => TemporaryData.HateOrderTargetUnitList.Count == 0; }
public sealed class BranchIsRearguardHateTarget : BranchStateBase { protected override bool HasAchieveCriteria() => TemporaryData.HateOrderTargetUnitList.FirstOrDefault()?.IsRearguard == true; }

public sealed class BranchTurnProgress : BranchStateBase
{
    public TurnProgressId ProgId;

    protected override bool HasAchieveCriteria() => Context.OriginalFightContext.TurnProgress == ProgId;
}

public sealed class BranchCompareConditionForInt : BranchStateBase
{
    public ValueForInt Value1 = null!, Value2 = null!;
    public CompareType CompareType;

    protected override bool HasAchieveCriteria() => CompareType.Holds(Value1.GetValue(), Value2.GetValue());
}

public sealed class BranchIsRestingOrStanding : BranchStateBase
{
    public CircleId Circle;
    public bool IsStanding;

    protected override bool HasAchieveCriteria() => Context.GetMyUnitForCircle(Circle)?.IsStanding == IsStanding;
}

/// <summary>Whether the current attack hits as it stands.</summary>
public sealed class BranchPowerDefense : BranchStateBase { protected override bool HasAchieveCriteria() => Context.OriginalFightContext.AttackContext.GetIsHitableAttack(); }

/// <summary>Whether my first unit there could hit something in the enemy's front row.</summary>
public sealed class BranchHasWithAttackHitUnit : PlaceBranch
{
    protected override bool HasAchieveCriteria() =>
        Units(Place).FirstOrDefault() is { } mine && Valid(UnitPlace.OppoFrontCircles).Any(unit => unit.TotalPower <= mine.TotalPower);
}

public sealed class BranchIsAttackHitForSimulationResult : BranchStateBase
{
    public int SaveNo;

    protected override bool HasAchieveCriteria() => TemporaryData.GetResultAttackSimulation(SaveNo)?.IsCleard == true;
}

public sealed class BranchIsAttackableForSimulation : BranchStateBase
{
    public int SaveNo;

    protected override bool HasAchieveCriteria() =>
        TemporaryData.GetResultAttackSimulation(SaveNo)?.AttackUnitsData.IsAttackable(Context.OriginalFightContext) == true;
}
