namespace Client.Scenes.Fight.AI;

/// <summary>The hand card that suits a circle best, interceptors in front first.</summary>
public abstract class CallResult : ActingState
{
    public CircleId CircleId;

    protected bool IsRear => CircleId is CircleId.R3 or CircleId.R4 or CircleId.R5;
    protected abstract UnitSorting Key { get; }

    protected override void Act()
    {
        UnitSorting[] keys = IsRear ? [UnitSorting.NotSentinel, Key] : [UnitSorting.HasInterceptSkill, UnitSorting.NotSentinel, Key];
        var candidates = Context.MyContext.HandUnits.Where(unit => !IsRear || AIHelper.GetCorrectionGrade(unit) < 2);
        if (Sorted(candidates, keys, CircleId).Find(unit => AIHelper.CanCall(Context, unit) && IsWanted(unit)) is { } chosen)
            Result.SetCallCircleIdAndUnitId(chosen.UniqueId, CircleId);
    }

    protected virtual bool IsWanted(UnitContext unit) => true;
}

public sealed class ResultCallHand : CallResult { protected override UnitSorting Key => UnitSorting.CpuCall; }

/// <summary>The same by power, and excluding one card.</summary>
public sealed class ResultCallHandRemoveAtUnitId : CallResult
{
    /// <summary>The ids of one card's prints differ only below this.</summary>
    private const int Prints = 1000;

    public ValueForLong UnitId = null!;
    /// <summary>Other prints of the card count as other cards.</summary>
    public bool ThinkIllustAndSp;

    protected override UnitSorting Key => UnitSorting.HighPower;

    protected override bool IsWanted(UnitContext unit)
    {
        var (id, digits) = (UnitId.GetValue(), ThinkIllustAndSp ? 1 : Prints);
        return UnitContext.IsValid(unit) && unit.Id / digits != id / digits;
    }
}

/// <summary>All units of a place; an empty circle keeps its position as 0.</summary>
public sealed class ResultPlacementUnit : ActingState
{
    public Function Function;
    public UnitPlace Place;

    protected override void Act()
    {
        if (Function == Function.Assign) Result.UnitUniqueIds.Clear();
        Result.UnitUniqueIds.AddRange(Units(Place).Select(FightUtil.ToUniqueId));
    }
}

/// <summary>The best units of some grade, with given cards before all others.</summary>
public sealed class ResultUnitOfGrade : ActingState
{
    private static readonly UnitSorting[] Best = [UnitSorting.CpuRide, UnitSorting.NotSentinel, UnitSorting.HighPower];

    public Function Function;
    public UnitPlace Place;
    public CompareConditionForInt AddGradeCondition = null!;
    /// <summary>How many to take; at least one.</summary>
    public int RestrictionCount;
    public ValueForLong[] PriorUnitIds = [];

    protected override void Act()
    {
        if (Function == Function.Assign) Result.UnitUniqueIds.Clear();
        var prior = PriorUnitIds.Select(id => id.GetValue()).ToHashSet();
        var candidates = Sorted(Units(Place), Best).Where(unit => AddGradeCondition.Compare(AIHelper.GetCorrectionGrade(unit))
            && !Result.UnitUniqueIds.Contains(unit.UniqueId));
        Result.UnitUniqueIds.AddRange([.. candidates.OrderByDescending(unit => UnitContext.IsValid(unit) && prior.Contains(unit.Id))
            .Select(unit => unit.UniqueId)
            .Take(Math.Max(1, RestrictionCount))]);
    }
}

/// <summary>A hand card whose ride triggers an ability with the keyword.</summary>
public sealed class ResultUnitOfInvokeKeywordAbilityFromRide : ActingState
{
    public AbilityKeyword KeywordType;
    public ValueForLong[] PriorUnitIds = [];

    protected override void Act()
    {
        var candidates = Context.MyContext.HandUnits.FindAll(unit => UnitContext.IsValid(unit) && IsInvokeKeywordAbility(KeywordType, unit));
        var chosen = candidates.Find(unit => Array.Exists(PriorUnitIds, id => id.GetValue() == unit.Id))
            ?? candidates.Find(unit => !Result.UnitUniqueIds.Contains(unit.UniqueId));
        if (chosen != null) Result.UnitUniqueIds.Add(chosen.UniqueId);
    }
}

/// <summary>Only the first action of a run counts.</summary>
public sealed class ResultMainPhaseAction : ActingState
{
    public MainPhaseAction Action;

    protected override void Act() => Result.FixMainPhaseAction(Action);
}

public sealed class ResultAttackForSimulation : ActingState
{
    public int SaveNo;

    protected override void Act() => Result.SetResultAttackSimulation(TemporaryData.GetResultAttackSimulation(SaveNo));
}

/// <summary>A parts graph's verdict.</summary>
public sealed class ResultIsSuccessedParts : ActingState
{
    public bool IsSuccess;

    protected override void Act()
    {
        Log.AddLineText($"パーツAI終了後の遷移先　: {IsSuccess}");
        Result.IsSuccucessedPartsAI = IsSuccess;
    }
}
