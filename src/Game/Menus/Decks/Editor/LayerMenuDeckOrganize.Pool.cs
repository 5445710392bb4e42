using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The cards that can be put in, twelve to a page.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    private const int CardListViewEntityCount = 12;

    [Scene] private CircularViewer? _cardListViewer;
    [Scene] private SceneObject? _listEmptyLabelObject;
    [Scene] private CardSieve? _sieve;

    private CardPictures? _pagePictures;
    private int _pageInSight, _pageAhead;

    private IEnumerable<ModelCard> FilteredCardPool => _draft.AllCardPool.Where(card => _sieve!.Lets(card)).OrderBy(card => card.Grade);
    private IEnumerable<CardListPageRecord> Pages => _cardListViewer!.Records.OfType<CardListPageRecord>();
    private IEnumerable<CardListEntity> Cells =>
        Pages.Select(page => page.Entity).OfType<CardListPageEntity>().SelectMany(page => page.DerivedItems).Where(cell => cell.ModelCard != null);
    private CardListEntity? GetCardListEntity_(long cardId) =>
        (PageInSight?.Entity as CardListPageEntity)?.DerivedItems.FirstOrDefault(cell => cell.Id == cardId);
    private CardListPageRecord? PageInSight => _cardListViewer!.GetRecordAt(_cardListViewer.CurrentPage - 1) as CardListPageRecord;

    /// <summary>Lays out the cards that pass the filters.</summary>
    /// <param name="cardId">Opens the page with this card, otherwise the first one.</param>
    private void CreateCardList_(long cardId = 0)
    {
        var kit = Model!.GetIllustKit();
        _cardListViewer!.SetRecords(FilteredCardPool.Chunk(CardListViewEntityCount).Select(page => new CardListPageRecord(
            [.. page.Select(card => new CardListRecord(card, kit))], Deck.ClanId, page[0].Grade)
        { PrefabKey = "CardPage" }));
        GameHelper.SetActive(_listEmptyLabelObject, _cardListViewer.Records.Count == 0);
        ChangeSelectedCardPage_(cardId);
        UpdateCardList_();
    }

    /// <summary>Choosing a grade again shows the others, too, and keeps its own cards in sight.</summary>
    private void ToggleGradeFilter_(int grade)
    {
        _sieve!.ToggleGradeFilter(grade);
        CreateCardList_(_draft.AllCardPool.Find(card => card.Grade == grade && _sieve.Lets(card))?.Id ?? 0);
    }

    private void ChangeSelectedCardPage_(long cardId)
    {
        // A page that is still turning would carry the list away again.
        GetSubSm(0).Init();
        var page = Pages.ToList().FindIndex(page => page.Records.Any(card => card.Id == cardId));
        _cardListViewer!.SetPageToContentPosition(Math.Max(0, page) + 1);
        _pageInSight = 0;
    }

    /// <summary>Updates numbers and tones after each move.</summary>
    private void UpdateCardList_()
    {
        foreach (var card in Pages.SelectMany(page => page.Records))
        {
            card.ForceGrayscale = _draft.GetCardCountFromDeckByName(card.ModelCard!.CardNameId) >= DeckRules.Copies;
            card.Note = NoteOf(card);
        }

        foreach (var cell in Cells) cell.UpdateData(true);
    }

    private string NoteOf(CardListRecord card)
    {
        var answer = _draft.Ask(card.Id);
        if (answer == DraftAnswer.SpecialPrint) answer = card.Possess ? DraftAnswer.NoneLeft : DraftAnswer.NotOwned;
        return answer == DraftAnswer.Added ? "" : GameData.GetLocalizedText($"CARDMENU_EDITOR_NOTE_{answer}");
    }

    /// <summary>Holds the pictures of the pages next to the current one, so that turning a page reveals faces.</summary>
    private void ShowPageInSight()
    {
        if (_pageInSight == _cardListViewer!.CurrentPage) return;
        _pageInSight = _cardListViewer.CurrentPage;
        _pagePictures ??= new(Model!.GetIllustKit());
        _pagePictures.Hold(Pages, _pageInSight);
    }

    /// <summary>Pages turn on a stack of their own: cards can be moved in the meantime, and another flick counts from the page that is on its way.</summary>
    private void TurnPages()
    {
        var way = _cardListViewer!.EventedId switch { ScrollPagingEventId.PrevPage => -1, ScrollPagingEventId.NextPage => 1, _ => 0 };
        var stack = GetSubSm(0);
        var from = stack.IsEmpty ? _cardListViewer.CurrentPage : _pageAhead;
        if (way == 0 || from + way < 1 || from + way > _cardListViewer.MaxPage) return;
        SoundManager.PlayCommon("swipe");
        _pageAhead = from + way;
        stack.Init();
        _cardListViewer.PushStateSelectSnapPage(stack, _pageAhead);
    }

    private void ClearPool()
    {
        _cardListViewer?.ClearRecords();
        _pagePictures?.Reset();
        _sieve?.Reset();
        _pageInSight = 0;
    }
}
