namespace Client.Scenes.Menus;

/// <summary>One of the things in a product.</summary>
public sealed class GemPurchaseDetailDialogItemRecord(
    int itemType, long itemId, string itemName, int itemCount, ItemKit? itemKit, Action<long>? callback) : CircularRecordMenu
{
    public int ItemType { get; } = itemType;
    public long ItemId { get; } = itemId;
    public string ItemName { get; } = itemName;
    public int ItemCount { get; } = itemCount;
    public ItemKit? ItemKit { get; } = itemKit;
    /// <summary>Receives the tapped item's number.</summary>
    public Action<long>? Callback { get; } = callback;
}

public sealed class GemPurchaseDetailDialogItemEntity : CircularEntityMenu
{
    [Scene] public UIItemThumbnail? ItemThumbnail;
    [Scene] public Label? ItemNameLabel, ItemCountLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not GemPurchaseDetailDialogItemRecord thing) return;
        ItemThumbnail?.Setup(thing.ItemId, thing.ItemKit, () => thing.Callback?.Invoke(thing.ItemId));
        ItemNameLabel?.Text = thing.ItemName;
        ItemCountLabel?.Text = GameData.GetLocalizedTextWithFormat("MULTIPLE_ITEM", thing.ItemCount);
    }

    public override void Reset()
    {
        base.Reset();
        ItemThumbnail?.Reset();
    }
}
