namespace Client.Scenes.Menus;

/// <summary>How many of it? If only one is possible, just asks for confirmation. The second button agrees.</summary>
public sealed class LayerMenuPrizeMultipleExchange : LayerMenuCountDialog
{
    [Scene] private UIExchangeItemThumbnail? _prize;

    /// <summary>The answer's choice is the number.</summary>
    public static Answer Open(StateStack s, IOpener from, ExchangeRecord offer) =>
        WayIn.Dialog<LayerMenuPrizeMultipleExchange>(s, from, "Menus_PrizeMultipleExchange", offer, Told(offer));

    private static string Told(ExchangeRecord offer) =>
        offer.ExchangeItemCount > 1
            ? new ModelItem((int)offer.ExchangeItemType, offer.ExchangeItemId, offer.ExchangeItemCount).NameAndCount
            : offer.ExchangeItemName;

    /// <param name="argv">Answer, camera, the offer, text.</param>
    public override void Initialize(object?[]? argv)
    {
        var given = argv!;
        var record = (ExchangeRecord)given[2]!;
        var offer = record.ServerData;
        var most = record.CanExchangeCount;
        var count = new CountDialogRecord(most, 1, offer.RequiredCount, offer.RequiredItemId, offer.RequiredItemType, null, enableCounter: most > 1);
        string[] buttons = [GameData.GetLocalizedText("EXCHANGE_DIALOG_LATER"), GameData.GetLocalizedText("EXCHANGE_DIALOG_AGREE")];
        var title = GameData.GetLocalizedText(most > 1 ? "EXCHANGE_DIALOG_TITLE" : "EXCHANGE_DIALOG_TITLE_ONE");
        base.Initialize([given[0], given[1], title, given[3], count, DialogButtonId.Button1, DialogButtonId.None, buttons]);
        _prize?.Setup(record, isTappable: false);
    }

    public override void Reset()
    {
        base.Reset();
        _prize?.Reset();
    }
}
