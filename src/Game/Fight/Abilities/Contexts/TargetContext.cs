namespace Client.Scenes.Fight;

/// <summary>Where the cards of a cost or an effect come from. Shared and never changed: for other filters, make a new one.</summary>
public sealed class TargetContext : HasValuesContextBase
{
    public TargetType Type { get; init; }
    public CardFilterContext[] CardFilters { get; init; } = [];

    public TargetContext() { }
    public TargetContext(TargetType type, int[] values, CardFilterContext[] cardFilters) => (Type, Values, CardFilters) = (type, values, cardFilters);
}
