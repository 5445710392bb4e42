using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Which cards are on the shelves, and which of them are in sight.</summary>
public sealed partial class LayerCardMenuCardList
{
    private const int CardsOnPage = 16;

    [Scene] private CircularViewer? _cardViewer;
    [Scene] private ClanMenu? _clanMenu;
    [Scene] private SceneObject? _noListLabelObject;
    [Scene] private CardSieve? _sieve;
    [Scene] private Label? _seenLabel, _pageLabel;
    [Scene] private UIGauge? _seenGauge;

    /// <summary>Cards with equal values stay in the pool's order.</summary>
    private static readonly (string Name, Func<ModelCard, int>? Greatest)[] Orders =
        [("FOLD", null), ("POWER", card => card.Power), ("RARITY", card => card.Rarity), ("COPIES", card => card.PossessCount)];

    [Scene] private Label? _orderLabel;

    private int _order;
    private List<ModelCard> _allCardPool = [];
    private CardPictures? _pagePictures;
    private int _pageInSight;

    private IEnumerable<ModelCard> FilteredCardPool => _allCardPool.Where(card => _sieve!.Lets(card, CurrentSelectedClanId));
    private long CurrentSelectedClanId => _clanMenu?.ClanId ?? 0;
    private IEnumerable<CardListPageRecord> Pages => _cardViewer!.Records.OfType<CardListPageRecord>();
    private CardListPageRecord? PageInSight => _cardViewer!.GetRecordAt(_cardViewer.CurrentPage - 1) as CardListPageRecord;

    /// <summary>Fills the pool with cards of the clans of which the player has any: all that they own, and all that can be obtained by now.</summary>
    private void SetUnlockedClan_()
    {
        var clans = (GameData.ClanDataTable?.Records ?? []).Where(ClanHelper.HasClanCard).Select(clan => clan.Id).ToArray();
        _clanMenu!.Setup(clans);
        _allCardPool = [.. CardOrder.InPool((GameData.UnitTable?.Records ?? [])
            .Where(unit => clans.Contains(unit.ClanId))
            .Select(unit => new ModelCard(unit)).Where(IsListed))];
        Arrange();
    }

    private void ChangeOrder()
    {
        _order = (_order + 1) % Orders.Length;
        Arrange();
        CreateCardList_();
    }

    private void Arrange()
    {
        var (name, greatest) = Orders[_order];
        _orderLabel!.Text = GameData.GetLocalizedText("CARDMENU_CARDLIST_ORDER_" + name);
        _allCardPool = [.. greatest == null ? CardOrder.InPool(_allCardPool) : CardOrder.InPool(_allCardPool).OrderByDescending(greatest)];
    }

    private static bool IsListed(ModelCard card) =>
        DebugOptions.GetShowAllCard
        || Periods.Date(card.Record!.StartDate) <= Director.CurrentTime && (card.Possess || (card.IsShowList && ClanHelper.WithinClanDate(card.ClanId)));

    /// <summary>Lays out the cards that pass the filters.</summary>
    /// <param name="cardId">Opens the page with this card, otherwise the first one.</param>
    private void CreateCardList_(long cardId = 0)
    {
        foreach (var card in _allCardPool) card.SetCount(card.PossessCount);
        var kit = Model!.GetIllustKit();
        _cardViewer!.SetRecords(FilteredCardPool.Chunk(CardsOnPage).Select(page => new CardListPageRecord(
            [.. page.Select(card => new CardListRecord(card, kit))], CurrentSelectedClanId, page[0].Grade)
        { PrefabKey = "CardPage" }));
        GameHelper.SetActive(_noListLabelObject, _cardViewer.Records.Count == 0);
        ChangePage_(cardId);
        ShowSeen();
        ShowPageInSight();
    }

    private void ChangePage_(long cardId)
    {
        var page = Pages.ToList().FindIndex(page => page.Records.Any(card => card.Id == cardId));
        _cardViewer!.SetPageToContentPosition(Math.Max(0, page) + 1);
        _pageInSight = 0;
    }

    private void ChangeClan_()
    {
        SoundManager.PlayCommon("select");
        CreateCardList_();
        UpdateMaterialList_();
    }

    /// <summary>How many of the clan's cards the player has, whatever the filters say. A special print is the same card, dressed up.</summary>
    private void ShowSeen()
    {
        var cards = _allCardPool.Where(card => !card.IsSp && card.IsShowList && (CurrentSelectedClanId == 0 || card.ClanId == CurrentSelectedClanId)).ToArray();
        var mine = _allCardPool.Where(card => card.Possess).Select(card => card.CardNameId).ToHashSet();
        var owned = cards.Count(card => mine.Contains(card.CardNameId));
        _seenLabel!.Text = GameData.GetLocalizedTextWithFormat("MENUS_DECKLIST_COUNT", owned, cards.Length);
        _seenGauge!.SetValue(cards.Length == 0 ? 0 : (float)owned / cards.Length);
    }

    /// <summary>Holds the pictures of the pages next to the current one, so that turning a page reveals faces.</summary>
    private void ShowPageInSight()
    {
        if (_pageInSight == _cardViewer!.CurrentPage) return;
        _pageInSight = _cardViewer.CurrentPage;
        _pageLabel!.Text = _cardViewer.MaxPage > 1 ? $"{_pageInSight}/{_cardViewer.MaxPage}" : "";
        _pagePictures ??= new(Model!.GetIllustKit());
        _pagePictures.Hold(Pages, _pageInSight);
    }

    /// <summary>Pages turn on a stack of their own: nothing waits for them.</summary>
    private StateStackResult StateChangePage_(StateStack s)
    {
        var page = _cardViewer!.CurrentPage;
        if (_clanMenu!.IsOpen) return StateStackResult.Yield;
        var turns = _cardViewer.EventedId switch
        {
            ScrollPagingEventId.PrevPage => page > 1,
            ScrollPagingEventId.NextPage => page < _cardViewer.MaxPage,
            _ => false,
        };
        if (turns) SoundManager.PlayCommon("swipe");
        _cardViewer.PushStateMove(s);
        return StateStackResult.Yield;
    }

    private void ClearPages()
    {
        _cardViewer?.ClearRecords();
        _pagePictures?.Reset();
        _allCardPool = [];
        _sieve?.Reset();
        _pageInSight = 0;
        _clanMenu?.Close();
    }
}
