namespace Client.Scenes.Menus;

/// <summary>How many of it? Tells what is left of the coins then. The second button agrees.</summary>
public sealed class LayerMenuPrizeMultipleExchange : LayerMenuCountDialog
{
    [Scene] private UIItemThumbnail? _exchangeThumbnail;

    private ExchangeRecord? _record;

    /// <param name="argv">Answer, camera, the offer, title, text.</param>
    public override void Initialize(object?[]? argv)
    {
        var given = argv!;
        var record = (ExchangeRecord)given[2]!;
        var offer = record.ServerData;
        var count = new CountDialogRecord(record.CanExchangeCount, 1, offer.RequiredCount, offer.RequiredItemId, offer.RequiredItemType, null, true);
        string[] buttons = [GameData.GetLocalizedText("EXCHANGE_DIALOG_LATER"), GameData.GetLocalizedText("EXCHANGE_DIALOG_AGREE")];
        base.Initialize([given[0], given[1], given[3], given[4], count, DialogButtonId.Button1, DialogButtonId.None, buttons]);
        _record = record;
        _exchangeThumbnail?.Setup(record.ExchangeItemId, record.ItemKit);
    }

    public override void Reset()
    {
        base.Reset();
        _exchangeThumbnail?.Reset();
        _record = null;
    }

    public override void SetCountUI()
    {
        base.SetCountUI();
        if (_record?.RequiredItemPossessCount is { } held) HaveConsumptionItemLabel?.Text = GameData.GetLocalizedTextWithFormat("EXCHANGE_AFTER", held, held - (long)Count * _record.ServerData.RequiredCount);
    }
}
