using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The cards to leaf through.</summary>
public sealed partial class LayerMenuCardDetail
{
    private const float PageSwing = 16, OpenSwing = 28;

    [Scene] private CircularViewer? _windowViewer;
    [Scene] private HangingLamp? _lamp;
    /// <summary>Stage and sheet sink for each row of buttons that isn't needed: the space goes to a long text, otherwise to the card.</summary>
    [Scene] private Transform? _stage, _sheet;
    [Scene] public float RowHeight = 92;

    private float _stageY, _sheetY, _sinks;

    public List<ModelCard> FilteredCardList { get; } = [];
    public int CurrentPage { get; private set; }
    private ModelCard Card => FilteredCardList[CurrentPage];

    protected override void OnCreate()
    {
        base.OnCreate();
        (_stageY, _sheetY) = (_stage?.AnchoredPosition.Y ?? 0, _sheet?.AnchoredPosition.Y ?? 0);
    }

    /// <summary>Turns to that card at once.</summary>
    public void UpdateCard(StateStack s, long cardId) => Show(FilteredCardList.FindIndex(card => card.Id == cardId));

    /// <summary>Fills the pages with the cards that pass the opener's filter. A selected card that doesn't is shown alone.</summary>
    private void SetupView_(long selectedCardId)
    {
        FilteredCardList.Clear();
        FilteredCardList.AddRange(Handle.ModelCards.Where(Passes));
        if (!FilteredCardList.Exists(card => card.Id == selectedCardId))
        {
            FilteredCardList.Clear();
            FilteredCardList.Add(Handle.ModelCards.Find(card => card.Id == selectedCardId) ?? new(selectedCardId, 0, 1, false, true));
        }

        _windowViewer?.SetRecords(FilteredCardList.Select(card => new CardDetailWindowRecord(card, Handle.ItemKit?.IllustKit, Handle.IsSingle)));
        Show(FilteredCardList.FindIndex(card => card.Id == selectedCardId));
    }

    private bool Passes(ModelCard card) =>
        Handle.IsSingle || Handle.Filter.Lets(card, Handle.IsShowAll, Handle.IsOrganize ? 0 : Handle.ClanId, Handle.Grade, Handle.IsShowPR);

    private void Show(int page)
    {
        if (page < 0) return;
        CurrentPage = page;
        _windowViewer?.SetPageToContentPosition(page + 1);
        SetupInfo_();
    }

    /// <summary>The text changes at once, while the cards still glide: nothing waits for them, and the next flick takes over.</summary>
    private void TurnTo(int page)
    {
        if (page < 0 || page >= FilteredCardList.Count) return;
        SoundManager.PlayCommon("swipe");
        _lamp?.Push(page > CurrentPage ? -PageSwing : PageSwing);
        CurrentPage = page;
        SetupInfo_();
        Hfsm[1].Init();
        _windowViewer!.PushStateSelectSnapPage(Hfsm[1], page + 1);
    }

    /// <summary>A tap on the card in the light opens its picture; a tap on one beside it turns to that card.</summary>
    private void SelectPage(StateStack s)
    {
        var page = _windowViewer!.SelectedIndex;
        if (page != CurrentPage) TurnTo(page);
        else if (Handle.EnableFullScreen && Card.Possess) s.Push(CoZoom(s));
    }

    private IEnumerator CoZoom(StateStack s)
    {
        _isAct = true;
        LayerMenuFullScreenCard.Open(s, this, new(this, Handle.Header, FilteredCardList, Handle.ItemKit?.IllustKit, Card.Id));
        yield return null;
        _isAct = false;
    }

    private void Arrange()
    {
        _sinks = ((Handle.IsOrganize ? 0 : 1) + (Handle.IsCommon ? 1 : 0)) * RowHeight;
        if (_stage != null) _stage.AnchoredPosition = _stage.AnchoredPosition with { Y = _stageY - _sinks / 2 };
        _lamp?.Push(OpenSwing);
    }
}
