namespace Client.Scenes.Fight;

/// <summary>Which cards count. Shared and never changed.</summary>
public sealed class CardFilterContext : HasValuesContextBase
{
    public CardFilterType Type { get; init; }

    public CardFilterContext() { }
    public CardFilterContext(CardFilterType type, int[] values) => (Type, Values) = (type, values);

    /// <summary>Empty places are left out.</summary>
    public static CardFilterContext[] CreateArray(CardFilterType[] types, int[][] values) =>
        [.. types.Zip(values, (type, own) => new CardFilterContext(type, own)).Where(filter => filter.Type != CardFilterType.None)];
}
