namespace Client.Scenes.Menus;

/// <summary>What the count dialog asks for: how many, and what each costs.</summary>
public sealed class CountDialogRecord(int maxCount, int defaultCount, int unitPrice, long itemId, int itemType, Sprite? itemSprite, bool enableCounter)
{
    public int MaxCount { get; set; } = maxCount;
    public int DefaultCount { get; set; } = defaultCount;
    public int UnitPrice { get; set; } = unitPrice;
    /// <summary>The item to pay with.</summary>
    public long ItemId { get; set; } = itemId;
    public int ItemType { get; set; } = itemType;
    public Sprite? ItemSprite { get; set; } = itemSprite;
    /// <summary>Off: only a confirmation, for the default count.</summary>
    public bool EnableCounter { get; set; } = enableCounter;
    /// <summary>A bundle: the number of items that cost less together, and their price.</summary>
    public (int Count, int Price)? Bundle { get; init; }

    public long PriceOf(int count) => count == Bundle?.Count ? Bundle.Value.Price : (long)UnitPrice * count;
}
