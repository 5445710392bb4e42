namespace Client.Scenes.Fight.AI;

/// <summary>Counts units. Empty circles never count.</summary>
public abstract class CountBranch : BranchStateBase
{
    public CompareConditionForInt CountCondition = null!;

    protected virtual UnitPlace From => UnitPlace.MyHand;

    protected override bool HasAchieveCriteria() => CountCondition.Compare(Units(From).Count(unit => unit != null && Counts(unit)));
    protected abstract bool Counts(UnitContext unit);
}

public abstract class PlaceCountBranch : CountBranch
{
    public UnitPlace Place;

    protected sealed override UnitPlace From => Place;
}

public sealed class BranchHasWithCount : PlaceCountBranch { protected override bool Counts(UnitContext unit) => true; }
public sealed class BranchHasWithMovableUnit : PlaceCountBranch
{
    protected override bool Counts(UnitContext unit) => UnitContext.IsValid(unit)
    && unit.IsMovable;
}
/// <summary>Counts the units that do have the skill, whatever the name says.</summary>
public sealed class BranchHasWithNotInterceptUnit : PlaceCountBranch { protected override bool Counts(UnitContext unit) => unit.HasInterceptSkill; }
public sealed class BranchHasWithInterceptUnit : CountBranch { protected override bool Counts(UnitContext unit) => unit.HasInterceptSkill; }

public sealed class BranchHasComparePower : PlaceCountBranch
{
    public CompareConditionForInt ValueCondition = null!;

    protected override bool Counts(UnitContext unit) => UnitContext.IsValid(unit) && ValueCondition.Compare(unit.TotalPower);
}

public sealed class BranchHasWithGradeUnit : PlaceCountBranch
{
    public CompareConditionForInt GradeCondition = null!;

    protected override bool Counts(UnitContext unit) => GradeCondition.Compare(AIHelper.GetCorrectionGrade(unit));
}

public sealed class BranchHasWithGrade1AndIsSentinel : PlaceCountBranch
{
    public CompareConditionForInt GradeCondition = null!;
    public bool IsSentinel;

    protected override bool Counts(UnitContext unit) =>
        UnitContext.IsValid(unit) && unit.IsSentinel == IsSentinel && GradeCondition.Compare(AIHelper.GetCorrectionGrade(unit));
}

public sealed class BranchHasWithBoostUnit : CountBranch
{
    public bool IsSentinel;

    protected override bool Counts(UnitContext unit) => unit.HasBoostSkill && (IsSentinel || !unit.IsSentinel);
}

public sealed class BranchHasWithNoBoostUnit : CountBranch
{
    public bool ShowCanCall;

    protected override bool Counts(UnitContext unit) => UnitContext.IsValid(unit) && !unit.HasBoostSkill && (!ShowCanCall || AIHelper.CanCall(Context, unit));
}

public sealed class BranchRestraintEnabled : CountBranch
{
    public UnitPlace SelectUnitPlace;
    public bool IsRestraint;

    protected override UnitPlace From => SelectUnitPlace;
    protected override bool Counts(UnitContext unit) => unit.RestraintEnabled == IsRestraint;
}

/// <summary>Counts the hand cards that would be better there than the present unit.</summary>
public sealed class BranchSpecialCriteriaOfMoveState1 : CountBranch
{
    public UnitPlace Place;

    protected override bool HasAchieveCriteria() => Units(Place).FirstOrDefault() != null && base.HasAchieveCriteria();
    protected override bool Counts(UnitContext unit) => !unit.IsSentinel && (!unit.IsBoostable || unit.TotalPower > Units(Place)[0]!.TotalPower);
}

/// <summary>A card counts once for each time it names the group, in every place.</summary>
public sealed class BranchHasWithGroupNameId : BranchStateBase
{
    public UnitPlace[] Place = [];
    public long SelectGroupId;
    public CompareConditionForInt CountCondition = null!;

    protected override bool HasAchieveCriteria() =>
        CountCondition.Compare(Place.SelectMany(Units).OfType<UnitContext>().Sum(unit => unit.NameGroupIds.Count(id => id == SelectGroupId)));
}
