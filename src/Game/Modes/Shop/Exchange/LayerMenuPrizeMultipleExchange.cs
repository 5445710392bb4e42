namespace Client.Scenes.Menus;

/// <summary>How many of it? The second button agrees.</summary>
public sealed class LayerMenuPrizeMultipleExchange : LayerMenuCountDialog
{
    [Scene] private UIItemThumbnail? _exchangeThumbnail;

    /// <param name="argv">Answer, camera, the offer, title, text.</param>
    public override void Initialize(object?[]? argv)
    {
        var given = argv!;
        var record = (ExchangeRecord)given[2]!;
        var offer = record.ServerData;
        var count = new CountDialogRecord(record.CanExchangeCount, 1, offer.RequiredCount, offer.RequiredItemId, offer.RequiredItemType, null, true);
        string[] buttons = [GameData.GetLocalizedText("EXCHANGE_DIALOG_LATER"), GameData.GetLocalizedText("EXCHANGE_DIALOG_AGREE")];
        base.Initialize([given[0], given[1], given[3], given[4], count, DialogButtonId.Button1, DialogButtonId.None, buttons]);
        _exchangeThumbnail?.Setup(record.ExchangeItemId, record.ItemKit);
    }

    public override void Reset()
    {
        base.Reset();
        _exchangeThumbnail?.Reset();
    }
}
