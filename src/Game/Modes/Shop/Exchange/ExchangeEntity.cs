using Status = Client.Scenes.Menus.ExchangeRecord.Status;

namespace Client.Scenes.Menus;

/// <summary>A thing on the shelf with its price tag. The thing tells about itself, the tag sells it.</summary>
public sealed class ExchangeEntity : CircularEntityMenu
{
    /// <summary>What stands on the tag in place of a price.</summary>
    private static readonly Dictionary<Status, string> Words = new()
    {
        [Status.Exchanged] = "EXCHANGEPRIZE_NOT_EXCHANGE_FINISH",
        [Status.ExchangeItemMaxPossess] = "EXCHANGEPRIZE_NOT_EXCHANGE_LIMIT",
        [Status.Locked] = "EXCHANGEPRIZE_NOT_EXCHANGE_LOCKED",
    };

    [Scene] public Label? ExchangeItemNameLabel, ExchangeItemCountLabel, StockLabel, RequiredItemCountLabel, ExchangeLeftLabel, NotExchangeLabel;
    [Scene] public UIItemThumbnail? ExchangeThumbnail, RequiredThumbnail;
    [Scene] public SceneObject? ExchangeButton, ExchangedObject, LockedObject;
    [Scene] private SceneObject? _stock;
    /// <summary>A set shows its first things side by side.</summary>
    [Scene] private SceneObject? _set;
    [Scene] private UIItemThumbnail[] _setThumbnails = [];
    [Scene] private Color _priceColor, _shortageColor;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ExchangeRecord record) return;
        var (offer, status) = (record.ServerData, record.CurrentStatus);
        ExchangeItemNameLabel?.Text = record.ExchangeItemName;
        ExchangeItemCountLabel?.Text = record.ExchangeItemCount > 1 ? GameData.GetLocalizedTextWithFormat("EXCHANGEPRIZE_PRIZE_COUNT", record.ExchangeItemCount) : "";
        ExchangeLeftLabel?.Text = record.ExchangeLeftText;
        ShowPrize(record);
        RequiredThumbnail?.Setup(offer.RequiredItemId, record.ItemKit);
        RequiredItemCountLabel?.Text = $"{offer.RequiredCount:N0}";
        RequiredItemCountLabel?.Color = status == Status.RequiredItemShortage ? _shortageColor : _priceColor;
        StockLabel?.Text = GameData.GetLocalizedTextWithFormat("EXCHANGEPRIZE_PRIZE_REMAININNUMBER", offer.StockCount);
        GameHelper.SetActive(_stock, offer is { IsStockLimited: true, StockCount: > 0 });

        var isOffered = !Words.TryGetValue(status, out var word);
        GameHelper.SetActive(ExchangeButton, isOffered);
        GameHelper.SetActive(NotExchangeLabel, !isOffered);
        NotExchangeLabel?.Text = GameData.GetLocalizedTextWithFormat(word, record.OpeningGrade);
        GameHelper.SetActive(ExchangedObject, !isOffered);
        GameHelper.SetActive(LockedObject, status == Status.Locked);
    }

    private void ShowPrize(ExchangeRecord record)
    {
        GameHelper.SetActive(_set, record.IsSetPrize);
        GameHelper.SetActive(ExchangeThumbnail, !record.IsSetPrize);
        if (!record.IsSetPrize) ExchangeThumbnail?.Setup(record.ExchangeItemId, record.ItemKit, () => record.ItemThumbnailCallback(record.ExchangeItemId, false));
        var things = record.IsSetPrize ? record.ServerData.PrizeGroupParams : [];
        for (var i = 0; i < _setThumbnails.Length; i++)
        {
            GameHelper.SetActive(_setThumbnails[i], i < things.Length);
            if (i < things.Length) _setThumbnails[i].Setup(things[i].Type, things[i].ItemId, record.ItemKit, () => record.ItemThumbnailCallback(record.PrizeExchangeId, true));
        }
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var thing in _setThumbnails) thing.Reset();
        ExchangeThumbnail?.Reset();
        RequiredThumbnail?.Reset();
    }
}
