using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerMenuExchangeButtonId { None = -1, HeaderChange, ItemDetails, Plus, Close, SelectEntity = 301 }

/// <summary>
/// The exchange: whatever luck didn't bring, for the coins that packs leave behind. Each category takes one currency.
/// One file per subject: Trade has the exchange itself, Ways leads to where there are more coins.
/// </summary>
public sealed partial class LayerMenuExchange : LayerMenuBase<ModelMenuBase>
{
    /// <summary>The category for the coins that packs bring.</summary>
    private const int MarketCoins = 1;

    private LayerMenuExchangeButtonId _clicked = LayerMenuExchangeButtonId.None;
    private long _tapped;
    /// <summary>The offer whose item was tapped; null for the coin on a tag.</summary>
    private ModelExchangeParam? _tappedOffer;
    /// <summary>Each offer's status when it was first seen during this visit, so that items keep their places while the player buys.</summary>
    private readonly Dictionary<long, ExchangeRecord.Status> _firstSeen = [];

    [Scene] public CircularViewerMenu? ExchangeHeaderButtonManager;
    [Scene] public CircularViewerColumns? Viewer;
    [Scene] public SceneObject? ViewerEmptyLabel, PlusButtonObject;

    public ItemExchangeParcel? Handle { get; private set; }
    public Dictionary<long, List<ModelExchangeParam>> CategorizedExchangeList { get; } = [];
    public long CurrentSelectedCategoryId { get; private set; }

    public static Answer Open(StateStack s, IOpener from, ItemExchangeParcel parcel) =>
        WayIn.Screen<LayerMenuExchange>(s, from, "Menus_ExchangeDialog", parcel);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv?.ElementAtOrDefault(1) as ItemExchangeParcel;
        CurrentSelectedCategoryId = Handle?.DefaultCategoryId ?? MarketCoins;
        _clicked = LayerMenuExchangeButtonId.None;
        _firstSeen.Clear();
        Fsm.Init(StateIdle_);
        // The lesson is about market coins: a player who comes from an event sees it another time.
        if (CurrentSelectedCategoryId == MarketCoins) TutorialManager.Instance.PushStateLesson(Fsm, this, TutorialScene.Exchange);
        PushStateShow(Fsm);
        Fsm.Push(StateGetExchangeList_(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        Viewer?.ClearRecords();
        ExchangeHeaderButtonManager?.ClearRecords();
        CategorizedExchangeList.Clear();
        SetModel(null);
    }

    public override void OnTickFrame()
    {
        if (ExchangeHeaderButtonManager?.IsSelected == true) Take(LayerMenuExchangeButtonId.HeaderChange);
        if (Viewer?.IsSelected == true) Take(LayerMenuExchangeButtonId.SelectEntity);
        base.OnTickFrame();
        ExchangeHeaderButtonManager?.Tick();
        Viewer?.Tick();
        _clicked = LayerMenuExchangeButtonId.None;
    }

    public override bool PushStateTransitionSubScene(StateStack s, object? parcel) => CloseFor(s, parcel);

    [SceneCall]
    private void OnClickedButton(string name) =>
        Take(Enum.TryParse<LayerMenuExchangeButtonId>(name, out var id) ? id : LayerMenuExchangeButtonId.None);

    private void OnClickedItemThumbnail(ModelExchangeParam offer, long id, bool isSetPrize)
    {
        if (Take(LayerMenuExchangeButtonId.ItemDetails)) (_tapped, _tappedOffer) = (id, isSetPrize || id != offer.RequiredItemId ? offer : null);
    }

    private bool Take(LayerMenuExchangeButtonId id)
    {
        if (!Interactable || _clicked != LayerMenuExchangeButtonId.None) return false;
        _clicked = id;
        return true;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (_clicked)
        {
            case LayerMenuExchangeButtonId.None: PushStateClickedBars(s); break;
            case LayerMenuExchangeButtonId.HeaderChange
                when ExchangeHeaderButtonManager!.GetRecordAt(ExchangeHeaderButtonManager.SelectedIndex) is ExchangeHeaderRecord { IsSelected: false } header:
                SoundManager.PlayCommon("select");
                CurrentSelectedCategoryId = header.CategoryId;
                SetInfo_();
                break;
            case LayerMenuExchangeButtonId.ItemDetails:
                SoundManager.PlayCommon("select");
                s.Push(CoShowDetail(s));
                break;
            case LayerMenuExchangeButtonId.SelectEntity when Viewer!.GetRecordAt(Viewer.SelectedIndex) is ExchangeRecord record:
                SoundManager.PlayCommon("select");
                Select(s, record);
                break;
            case LayerMenuExchangeButtonId.Plus:
                SoundManager.PlayCommon("select");
                s.Push(StateHowToGetItem_(s));
                break;
            case LayerMenuExchangeButtonId.Close:
                SoundManager.PlayCommon("cancel");
                PushStateClose(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private IEnumerator StateGetExchangeList_(StateStack s)
    {
        if (!DebugOptions.ListsAllThings) yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetExchangeListApi);
        Categorize(DebugOptions.ListsAllThings ? AllOffers() : GameData.Answer<GetExchangeListResponse>());
        SetupHeader_();
        Viewer!.KeepPlace(SetInfo_);
    }

    /// <summary>Sorts the offers into categories. The tables decide on categories and order, the server on which offers are open.</summary>
    private void Categorize(GetExchangeListResponse? answer)
    {
        CategorizedExchangeList.Clear();
        var open = (answer?.ExchangeList ?? []).GroupBy(offer => offer.PrizeExchangeId).ToDictionary(same => same.Key, same => same.First());
        var prizes = (answer?.PrizeGroupList ?? []).ToLookup(prize => prize.PrizeGroupId);
        foreach (var row in GameData.PrizeExchangeTable?.Records ?? [])
        {
            if (!open.TryGetValue(row.Id, out var offer) || !prizes.Contains(offer.PrizeGroupId)) continue;
            if (!CategorizedExchangeList.TryGetValue(row.CategoryId, out var list)) CategorizedExchangeList.Add(row.CategoryId, list = []);
            list.Add(new(offer, prizes[offer.PrizeGroupId]));
        }
    }

    private void SetupHeader_()
    {
        if (!CategorizedExchangeList.ContainsKey(CurrentSelectedCategoryId)) CurrentSelectedCategoryId = CategorizedExchangeList.Keys.Order().FirstOrDefault();
        // For a player who comes from an event, its category comes first.
        ExchangeHeaderButtonManager!.SetRecords(
            from category in CategorizedExchangeList
            orderby category.Key != Handle?.DefaultCategoryId, category.Key
            let offer = category.Value[0]
            select new ExchangeHeaderRecord(category.Key, offer.RequiredItemType, offer.RequiredItemId, Model!.GetItemKit()));
    }

    /// <summary>For developers: the stall as if the server had opened every offer.</summary>
    private static GetExchangeListResponse AllOffers() =>
        GetExchangeListResponse.Of(
            [.. (GameData.PrizeExchangeTable?.Records ?? []).Select(row => (row, row.StockCount))], GameData.PrizeGroupTable?.Records ?? []);

    /// <summary>Fills the shelf. Offers that were available when the player came are first.</summary>
    private void SetInfo_()
    {
        foreach (var header in ExchangeHeaderButtonManager!.Records.Cast<ExchangeHeaderRecord>())
            header.IsSelected = header.CategoryId == CurrentSelectedCategoryId;
        var offers = CategorizedExchangeList.GetValueOrDefault(CurrentSelectedCategoryId) ?? [];
        var records = offers.OrderByDescending(offer => offer.PickUpFlag)
            .Select(offer => new ExchangeRecord(offer, Model!.GetItemKit(), (id, isSet) => OnClickedItemThumbnail(offer, id, isSet))).ToArray();
        foreach (var record in records) _firstSeen.TryAdd(record.PrizeExchangeId, record.CurrentStatus);
        var things = records.OrderBy(record => _firstSeen[record.PrizeExchangeId]);
        // The shelf is as wide as the stall, even if there is little on it.
        var gaps = (Viewer!.Column - offers.Count % Viewer.Column) % Viewer.Column;
        Viewer.SetRecords([.. things, .. Enumerable.Range(0, gaps).Select(_ => new CircularRecordMenu { PrefabKey = "EmptyPlace" })]);
        GameHelper.SetActive(ViewerEmptyLabel, offers.Count == 0);
        GameHelper.SetActive(PlusButtonObject, Way() != null);
    }

    /// <summary>Shows what an item is. From there the player can get it at once.</summary>
    private IEnumerator CoShowDetail(StateStack s)
    {
        var record = _tappedOffer == null ? null : Viewer!.Records.OfType<ExchangeRecord>().FirstOrDefault(shown => shown.ServerData == _tappedOffer);
        var isOffered = record?.CurrentStatus is ExchangeRecord.Status.Exchangable or ExchangeRecord.Status.RequiredItemShortage;
        var answer = record?.IsSetPrize == true
            ? MenuStateDelegates.PushStateShowSetPrizeDialog(
                s, this,
                new(GameData.GetPrizeName(_tapped), GameData.GetLocalizedText($"PRIZEEXCHANGE_BODY_{_tapped}"), record.ServerData.PrizeGroupParams),
                isOffered ? "EXCHANGE_SET_OFFERED" : "EXCHANGE_SET")
            : MenuStateDelegates.PushStateItemDetailCommonDisplay(
                s, this, new ModelItem(_tapped, 1), isBlackFrame: false, isOffered ? "EXCHANGE_ITEM_OFFERED" : MenuStateDelegates.ItemDetail);
        yield return null;
        if (isOffered && answer.Button == DialogButtonId.Button2) Select(s, record!);
        yield return null;
    }
}
