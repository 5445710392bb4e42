using Status = Client.Scenes.Menus.ExchangeRecord.Status;

namespace Client.Scenes.Menus;

/// <summary>An item on the shelf with its price tag. A tap on the item or the coin shows its details, a tap anywhere else on the tag buys.</summary>
public sealed class ExchangeEntity : CircularEntityMenu
{
    /// <summary>The text on the tag instead of a price.</summary>
    private static readonly Dictionary<Status, string> Words = new()
    {
        [Status.Exchanged] = "EXCHANGEPRIZE_NOT_EXCHANGE_FINISH",
        [Status.ExchangeItemMaxPossess] = "EXCHANGEPRIZE_NOT_EXCHANGE_LIMIT",
        [Status.Locked] = "EXCHANGEPRIZE_NOT_EXCHANGE_LOCKED",
    };

    [Scene] public Label? ExchangeItemNameLabel, ExchangeItemCountLabel, StockLabel, RequiredItemCountLabel, ExchangeLeftLabel, NotExchangeLabel;
    [Scene] public UIItemThumbnail? RequiredThumbnail;
    [Scene] public SceneObject? ExchangeButton, ExchangedObject, LockedObject;
    [Scene] private SceneObject? _stock;
    [Scene] private UIExchangeItemThumbnail? _prize;
    [Scene] private Color _priceColor, _shortageColor;

    private Status _shown;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ExchangeRecord record) return;
        var offer = record.ServerData;
        ExchangeItemNameLabel?.Text = record.ExchangeItemName;
        ExchangeItemCountLabel?.Text = record.ExchangeItemCount > 1
            ? GameData.GetLocalizedTextWithFormat("EXCHANGEPRIZE_PRIZE_COUNT", record.ExchangeItemCount)
            : "";
        ExchangeLeftLabel?.Text = record.ExchangeLeftText;
        _prize?.Setup(record, isTappable: true);
        RequiredThumbnail?.Setup(offer.RequiredItemId, record.ItemKit, () => record.ItemThumbnailCallback(offer.RequiredItemId, false));
        RequiredItemCountLabel?.Text = $"{offer.RequiredCount:N0}";
        StockLabel?.Text = GameData.GetLocalizedTextWithFormat("EXCHANGEPRIZE_PRIZE_REMAININNUMBER", offer.StockCount);
        GameHelper.SetActive(_stock, offer is { IsStockLimited: true, StockCount: > 0 });
        ShowStatus(record, record.CurrentStatus);
    }

    /// <summary>Checks whether the offer is available now: gems can be bought while the stall is open.</summary>
    public override void Tick()
    {
        if (Record is ExchangeRecord record && record.CurrentStatus is var status && status != _shown) ShowStatus(record, status);
    }

    private void ShowStatus(ExchangeRecord record, Status status)
    {
        _shown = status;
        RequiredItemCountLabel?.Color = status == Status.RequiredItemShortage ? _shortageColor : _priceColor;
        var isOffered = !Words.TryGetValue(status, out var word);
        GameHelper.SetActive(ExchangeButton, isOffered);
        GameHelper.SetActive(NotExchangeLabel, !isOffered);
        NotExchangeLabel?.Text = GameData.GetLocalizedTextWithFormat(word, record.OpeningGrade);
        GameHelper.SetActive(ExchangedObject, !isOffered);
        GameHelper.SetActive(LockedObject, status == Status.Locked);
    }

    public override void Reset()
    {
        base.Reset();
        _prize?.Reset();
        RequiredThumbnail?.Reset();
    }
}
