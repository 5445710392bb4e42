using System.Runtime.CompilerServices;
using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>
/// The contents of a cost's or an effect's record. One for each record, shared.
/// A keyword determines target, filters and execution; their values still come from the record.
/// </summary>
public sealed class AbilityStep
{
    private static readonly ConditionalWeakTable<MasterRecord<long>, AbilityStep> Made = [];

    private readonly ExecutionType _executionType;
    private readonly int[] _executionValues;

    private AbilityStep(
        int keyword, int targetType, int[] targetValues, CardFilterType[] filters, int[][] filterValues, int executionType, int[] executionValues)
    {
        Keyword = (ActionKeyword)keyword;
        var named = Keyword != ActionKeyword.None;
        Target = new(named ? AbilityDefines.ToTargetType(Keyword) : (TargetType)targetType, targetValues, CardFilterContext.CreateArray(
            named ? AbilityDefines.GetCardFilterTypes(Keyword) : filters, filterValues));
        _executionType = named ? AbilityDefines.ToExecutionType(Keyword) : (ExecutionType)executionType;
        _executionValues = executionValues;
    }

    public ActionKeyword Keyword { get; }
    public TargetContext Target { get; }
    public ConditionContext Condition { get; private init; } = new();
    public bool MayResolveImproper { get; private init; }
    public bool ShouldPriorCostPay { get; private init; }

    /// <summary>Each ability has its own, since it holds the choice.</summary>
    public ExecutionContext NewExecution() => new(_executionType, _executionValues);

    public static AbilityStep OfCost(long id) => Made.GetValue(GameData.InvokeCostTable.RowOrEmpty(id), static row => OfCost((InvokeCostRecord)row));
    public static AbilityStep OfEffect(long id) => Made.GetValue(GameData.AbilityEffectTable.RowOrEmpty(id), static row => OfEffect((AbilityEffectRecord)row));

    private static AbilityStep OfCost(InvokeCostRecord r) => new(r.Keyword, r.TargetType, r.TargetValues, r.CardFilterTypes, r.CardFiltersValues, r.ExecutionType, r.ExecutionValues)
    {
        MayResolveImproper = r.MayResolveImproper,
        ShouldPriorCostPay = r.ShouldPriorCostPay,
    };

    private static AbilityStep OfEffect(AbilityEffectRecord r) => new(r.Keyword, r.TargetType, r.TargetValues, r.TargetCardFilterTypes, r.TargetCardFiltersValues, r.ExecutionType, r.ExecutionValues)
    {
        Condition = new((ConditionType)r.ConditionType, r.ConditionValues, CardFilterContext.CreateArray(r.ConditionCardFilterTypes, r.ConditionCardFiltersValues)),
    };
}
