using System.Runtime.CompilerServices;
using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>The event that triggers an ability. One for each record, shared by all fights and their copies.</summary>
public sealed class TriggerContext : HasValuesContextBase
{
    private static readonly ConditionalWeakTable<TriggerConditionRecord, TriggerContext> Made = [];

    public static readonly TriggerContext None = new();

    public TriggerType Type { get; init; }
    public CardFilterContext[] Card1Filters { get; init; } = [];
    public CardFilterContext[] Card2Filters { get; init; } = [];
    public TriggerUniqueType UniqueType { get; init; }

    public static TriggerContext Of(long id) => Made.GetValue(GameData.TriggerConditionTable.RowOrEmpty(id), static record => new()
    {
        Type = (TriggerType)record.Type,
        Values = record.Values,
        Card1Filters = CardFilterContext.CreateArray(record.Card1FilterTypes, record.Card1FiltersValues),
        Card2Filters = CardFilterContext.CreateArray(record.Card2FilterTypes, record.Card2FiltersValues),
        UniqueType = (TriggerUniqueType)record.UniqueType,
    });
}
