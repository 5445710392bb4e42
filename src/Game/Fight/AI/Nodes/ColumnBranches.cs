namespace Client.Scenes.Fight.AI;

/// <summary>Compares the power with which two columns can attack now.</summary>
public sealed class BranchHasCompareAttackLine : BranchStateBase
{
    public CompareType CompareType;
    public AttackLine LfsLine, RfsLine;
    /// <summary>A resting front unit counts for nothing.</summary>
    public bool ThinkFrontStand;

    protected override bool HasAchieveCriteria() => CompareType.Holds(PowerOf(LfsLine), PowerOf(RfsLine));

    private int PowerOf(AttackLine line) => line == AttackLine.None ? 0 : Valid((UnitPlace)line)
        .Where(unit => unit.IsFrontPlaced ? !ThinkFrontStand || unit.IsStanding : unit.IsStanding && unit.HasBoostSkill).Sum(unit => unit.TotalPower);
}

/// <summary>Whether a side column would be stronger with front and rear exchanged.</summary>
public sealed class BranchIsPowerupAfterMove : PlaceBranch
{
    protected override bool HasAchieveCriteria()
    {
        if (Place is not (UnitPlace.MyLeftCircles or UnitPlace.MyRightCircles)) return false;
        var copy = new AIFightContext(Context.OriginalFightContext);
        var (front, me) = (Place == UnitPlace.MyLeftCircles ? CircleId.R1 : CircleId.R2, copy.MyContext);
        var mover = me.GetFieldUnitAt(front);
        me.SetFieldUnitAt(front, me.SetFieldUnitAt(FightUtil.SwapCircleId(front), mover));
        return PowerOf(Units(Place)) < PowerOf(Context.GetUnitsForPlace(Place, copy));
    }

    private static int PowerOf(List<UnitContext?> column) =>
        column is [{ } front, var rear] ? front.TotalPower + (rear?.IsBoostable == true ? rear.TotalPower : 0) : 0;
}

/// <summary>Whether my lead unit could hit the first target, with its booster, their abilities and a trigger at every drive check.</summary>
public sealed class BranchShAttackHitPossibility : BranchStateBase
{
    /// <summary>Old graphs set it; nothing reads it.</summary>
    public int SaveNo;

    protected override bool HasAchieveCriteria()
    {
        var fight = Context.OriginalFightContext;
        if (TemporaryData.HateOrderTargetUnitList.FirstOrDefault() is not { } target
            || Units(UnitPlace.MyCenterCircles) is not [{ } lead, var behind] || !AttackUnitsData.IsAttackableUnit(lead, target))
            return false;
        var booster = AttackUnitsData.IsBoostableUnit(behind) ? behind : null;
        var attack = new AttackUnitsData(lead.UniqueId, booster?.UniqueId ?? 0, target.UniqueId, 0);
        return FightUtil.GetOffencePower(lead, booster) + attack.AbilityPowerBuff(fight, null) + FightDefines.TriggerPower * lead.Drive >= target.TotalPower;
    }
}
