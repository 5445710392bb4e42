using System.Runtime.CompilerServices;
using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>What must hold. Shared and never changed.</summary>
public sealed class ConditionContext : HasValuesContextBase
{
    private static readonly ConditionalWeakTable<InvokeConditionRecord, ConditionContext> Made = [];

    public ConditionType Type { get; init; }
    public CardFilterContext[] CardFilters { get; init; } = [];

    public ConditionContext() { }
    public ConditionContext(ConditionType type, int[] values, CardFilterContext[] cardFilters) => (Type, Values, CardFilters) = (type, values, cardFilters);

    /// <summary>The requirements of an ability.</summary>
    public static ConditionContext[] CreateArrayFromIds(long[] ids) => [.. ids.Select(Of).Where(condition => condition.Type != ConditionType.None)];

    private static ConditionContext Of(long id) => Made.GetValue(GameData.InvokeConditionTable.RowOrEmpty(id),
        static record => new((ConditionType)record.Type, record.Values, CardFilterContext.CreateArray(record.CardFilterTypes, record.CardFiltersValues)));
}
