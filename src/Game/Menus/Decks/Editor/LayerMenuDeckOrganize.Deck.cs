namespace Client.Scenes.Menus;

/// <summary>The upper half: the deck, its name, and what it still needs.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    private const float ScrollSeconds = 0.2f;

    [Scene] private ClanStage? _stage;
    [Scene] private CircularViewerMenu? _organizeDeckViewer;
    [Scene] private Label? _deckNameLabel;
    [Scene] private DeckCounter? _totalCounter, _sentinelCounter;
    /// <summary>The counters of the grades, from grade 1 on.</summary>
    [Scene] private DeckCounter[] _gradeCounters = [];
    [Scene] private Button? _decideButton;
    [Scene] private SceneObject? _stripHint;

    private CardPictures? _deckPictures;
    private Tween? _scroll;

    private bool ArePicturesLoading => _deckPictures?.IsLoading == true || _pagePictures?.IsLoading == true;
    private DeckCardEntity? GetDeckCardEntity_(long cardId) =>
        _draft.DeckCards.Where(entry => entry.Id == cardId).Select(entry => entry.Entity as DeckCardEntity).LastOrDefault(entity => entity != null);

    /// <summary>Brings the whole upper half in line with the draft.</summary>
    private void UpdateOrganizeDeckView_()
    {
        _organizeDeckViewer!.Rearrange(_draft.DeckCards);
        foreach (var entry in _draft.DeckCards) (entry.Entity as DeckCardEntity)?.UpdateData();
        _deckPictures ??= new(Model!.GetIllustKit());
        _deckPictures.Hold(_draft.DeckCards.Select(entry => entry.ModelCard!));
        _stage!.Show(Deck.ClanId, Deck.SkinId);
        _deckNameLabel!.Text = Deck.DeckName;
        UpdateDeckCount_();
        UpdateDeckSaveButton_();
    }

    private void UpdateDeckCount_()
    {
        _totalCounter!.Show(_draft.DeckCardCount, DeckRules.Cards);
        _sentinelCounter!.Show(_draft.SentinelCountInDeck, DeckRules.Sentinels);
        foreach (var (i, counter) in _gradeCounters.Index()) counter.Show(_draft.GetGradeDeckCardCount(i + 1), DeckRules.OfEachGrade);
        GameHelper.SetActive(_stripHint, _draft.DeckCardCount == 0);
    }

    private void UpdateDeckSaveButton_() => _decideButton!.Interactable = _draft.DeckCardCount is > 0 and < MenuDefines.CanSaveDeckCardLimit;

    /// <summary>Scrolls the strip until the card is in sight.</summary>
    private void ScrollSelectedCard_(long cardId)
    {
        if (_draft.DeckCards.FindLast(entry => entry.Id == cardId) is not { } entry) return;
        var (content, room) = (_organizeDeckViewer!.Content, _organizeDeckViewer.Viewport.Size.X);
        var now = -content.AnchoredPosition.X;
        var wanted = Math.Clamp(now, entry.Rect.X + entry.Rect.Width * 1.5f - room, entry.Rect.X - entry.Rect.Width / 2);
        wanted = Math.Clamp(wanted, 0, Math.Max(0, content.Size.X - room));
        if (wanted == now) return;
        _scroll?.Stop();
        _organizeDeckViewer.ScrollRect!.Velocity = default;
        _scroll = Tween.Run(this, now, wanted, ScrollSeconds, Ease.OutCubic, x => content.AnchoredPosition = content.AnchoredPosition with { X = -x });
    }

    private void ClearDeck()
    {
        _scroll?.Stop();
        _organizeDeckViewer?.ClearRecords();
        _deckPictures?.Reset();
    }
}
