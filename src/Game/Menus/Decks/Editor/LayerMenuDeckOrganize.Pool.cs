using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The cards that may go in, twelve on a page.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    private const int CardsOnPage = 12;

    [Scene] private CircularViewer? _list;
    [Scene] private SceneObject? _listEmpty, _prevArrow, _nextArrow;
    [Scene] private CardSieve? _sieve;

    private CardPictures? _pagePictures;
    private int _pageInSight, _pageAhead;

    private IEnumerable<CardListPageRecord> Pages => _list!.Records.OfType<CardListPageRecord>();
    private IEnumerable<CardListEntity> Cells => Pages.Select(page => page.Entity).OfType<CardListPageEntity>().SelectMany(page => page.DerivedItems).Where(cell => cell.ModelCard != null);
    private CardListEntity? CellOf(long cardId) => (PageInSight?.Entity as CardListPageEntity)?.DerivedItems.FirstOrDefault(cell => cell.Id == cardId);
    private CardListPageRecord? PageInSight => _list!.GetRecordAt(_list.CurrentPage - 1) as CardListPageRecord;

    /// <summary>What passes the filters, laid out anew.</summary>
    /// <param name="cardId">The page with this card is turned up, else the first one.</param>
    private void ShowPool(long cardId = 0)
    {
        var kit = Model!.GetIllustKit();
        var cards = _draft.Pool.Where(card => _sieve!.Lets(card)).OrderBy(card => card.Grade);
        _list!.SetRecords(cards.Chunk(CardsOnPage).Select(page => new CardListPageRecord([.. page.Select(card => new CardListRecord(card, kit))], Deck.ClanId, page[0].Grade) { PrefabKey = "CardPage" }));
        GameHelper.SetActive(_listEmpty, _list.Records.Count == 0);
        TurnTo(cardId);
        ShowCounts();
    }

    private void TurnTo(long cardId)
    {
        // A page that is still turning would carry the list away again.
        GetSubSm(0).Init();
        var page = Pages.ToList().FindIndex(page => page.Records.Any(card => card.Id == cardId));
        _list!.SetPageToContentPosition(Math.Max(0, page) + 1);
        _pageInSight = 0;
    }

    /// <summary>After each move: numbers and tones.</summary>
    private void ShowCounts()
    {
        foreach (var card in Pages.SelectMany(page => page.Records)) card.ForceGrayscale = _draft.OfName(card.ModelCard!.CardNameId) >= DeckRules.Copies;
        foreach (var cell in Cells) cell.UpdateData(true);
    }

    /// <summary>Holds the pictures of the pages beside the present one: who leafs on sees faces.</summary>
    private void ShowPageInSight()
    {
        if (_pageInSight == _list!.CurrentPage) return;
        _pageInSight = _list.CurrentPage;
        GameHelper.SetActive(_prevArrow, _pageInSight > 1);
        GameHelper.SetActive(_nextArrow, _pageInSight < _list.MaxPage);
        _pagePictures ??= new(Model!.GetIllustKit());
        _pagePictures.Hold(Pages.Skip(_pageInSight - 2).Take(_pageInSight > 1 ? 3 : 2).SelectMany(page => page.Records).Select(card => card.ModelCard!));
    }

    /// <summary>Pages turn on a stack of their own: meanwhile cards can be moved, and a flick turns on from the page that is on its way.</summary>
    private void TurnPages()
    {
        var way = _list!.EventedId switch { ScrollPagingEventId.PrevPage => -1, ScrollPagingEventId.NextPage => 1, _ => 0 };
        var stack = GetSubSm(0);
        var from = stack.IsEmpty ? _list.CurrentPage : _pageAhead;
        if (way == 0 || from + way < 1 || from + way > _list.MaxPage) return;
        SoundManager.PlayCommon("swipe");
        _pageAhead = from + way;
        stack.Init();
        _list.PushStateSelectSnapPage(stack, _pageAhead);
    }

    private void ClearPool()
    {
        _list?.ClearRecords();
        _pagePictures?.Reset();
        _sieve?.Reset();
        _pageInSight = 0;
    }
}
