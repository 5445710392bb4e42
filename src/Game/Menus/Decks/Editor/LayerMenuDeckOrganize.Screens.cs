using Plinth.Media.Middleware;
using CardAction = Client.Scenes.Menus.LayerMenuCardDetail.CardDetailActionCategory;

namespace Client.Scenes.Menus;

/// <summary>Screens that open over the editor, and what they hand back.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    private static readonly (DraftLoss Loss, string Text)[] Losses =
        [(DraftLoss.SpecialPrint, "SPTONORMAL"), (DraftLoss.Illustration, "ANOTHERILLUST"), (DraftLoss.Card, "NOTSHOW")];

    /// <summary>The card detail was opened from the strip, and leads back there.</summary>
    private bool _isSelectedDeckCard;

    void ICardDetail.UpdateCardDetail(List<LayerMenuCardDetail.CardDetailAction> actions, long id)
    {
        foreach (var action in actions)
        {
            switch (action.Action)
            {
                case CardAction.Craft: _draft.PossessionChanged(action.CardId, dissolved: false); break;
                case CardAction.Materialize: _draft.PossessionChanged(action.CardId, dissolved: true); break;
                case CardAction.Trigger: _draft.SetTriggerForSameCardNameIdCard(action.CardId, action.Trigger); break;
                case CardAction.Add: _draft.AddCardToDeck(action.CardId); break;
                case CardAction.Remove: _draft.RemoveCardToDeck(action.CardId); break;
            }
        }

        // A card that was added or removed changes the pages.
        var changes = actions.Exists(action => action.Action is CardAction.Craft or CardAction.Materialize);
        actions.Clear();
        ShowMove();
        if (changes) CreateCardList_(id);
        if (_isSelectedDeckCard) ScrollSelectedCard_(id);
        else if (!changes) ChangeSelectedCardPage_(id);
    }

    void ITriggerSet.UpdateTriggerSet(Dictionary<long, TriggerId> cards)
    {
        foreach (var (card, trigger) in cards) _draft.SetTriggerForSameCardNameIdCard(card, trigger);
        ShowMove();
    }

    /// <summary>A tap on a card, above or below, shows it large.</summary>
    private void OpenTappedCard(StateStack s)
    {
        _isSelectedDeckCard = _organizeDeckViewer!.IsSelected;
        var tapped = _isSelectedDeckCard ? (_organizeDeckViewer.GetRecordAt(_organizeDeckViewer.SelectedIndex) as DeckCardRecord)?.Id
            : _cardListViewer!.EventedId != ScrollPagingEventId.Entity ? null
            : (_cardListViewer.GetRecordAt(_cardListViewer.SelectedIndex)?.Entity as CardListPageEntity)?.SelectedItem?.Id;
        if (tapped is > 0 and var id) ShowCardDetail_(s, id);
    }

    private void ShowCardDetail_(StateStack s, long cardId)
    {
        var fromDeck = _isSelectedDeckCard;
        var cards = fromDeck
            ? _draft.DeckCards.Select(entry => entry.ModelCard!).DistinctBy(card => card.Id)
            : Pages.SelectMany(page => page.Records).Select(card => card.ModelCard!);
        ModelCard[] copies = [.. cards.Select(card => new ModelCard(card, false, false))];
        if (Array.Find(copies, card => card.Id == cardId) is not { } chosen) return;
        SoundManager.PlayCommon("select");
        LayerMenuCardDetail.Open(s, this, new(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit())
        {
            ModelCards = [.. copies],
            SelectedCardId = chosen.Id,
            IsCommon = false,
            IsSingle = false,
            IsShowTrigger = true,
            IsOrganize = true,
            DeckCards = CardDetailArgv.CopiesOf(_draft.DeckCards),
            // The strip has no filter.
            Filter = fromDeck ? new() : _sieve!.Filter,
            IsShowAll = fromDeck || _sieve!.IsShowAll,
            Grade = fromDeck ? -1 : _sieve!.GradeFilter,
        });
    }

    /// <summary>One card for all prints of a name: they share their trigger.</summary>
    private void ShowTriggerSet(StateStack s, bool isLesson = false)
    {
        SoundManager.PlayCommon("decide_small");
        var argv = new TriggerSetArgv(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit()) { IsLesson = isLesson };
        argv.Setup([.. _draft.DeckCards.Where(entry => entry.Grade == MenuDefines.MaxGrade)
            .GroupBy(entry => entry.CardNameId)
            .Select(name => new ModelCard(name.First().Id, name.First().Trigger, name.Sum(entry => entry.Count), false, false))]);
        LayerMenuTriggerSet.Open(s, this, argv);
    }

    private void ShowDeckView(StateStack s)
    {
        SoundManager.PlayCommon("decide_small");
        var argv = new DeckViewArgv(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit());
        argv.Setup(Deck.ClanId, Deck.DeckName, Deck.SkinId, [.. _draft.DeckCards.Select(entry => entry.ModelCard!)], LayerMenuDeckView.DeckViewMode.Common);
        LayerMenuDeckView.Open(s, this, argv);
    }

    private IEnumerator CoRename(StateStack s)
    {
        SoundManager.PlayCommon("select");
        var answer = LayerMenuInputDialog.Open(s, this, DeckNames.Ask(Deck.DeckName));
        yield return null;
        if (answer.Button != DialogButtonId.Button1 || answer.Text == "") yield break;
        Deck.SetDeckName(answer.Text);
        ShowMove();
    }

    public void PushStateDebugResetDeck(StateStack s) => s.Push(CoEmpty(s));

    private IEnumerator CoEmpty(StateStack s)
    {
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_EMPTY_DECK");
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        DeckSounds.Out();
        _draft.GetCardList(Deck.ClanId);
        ShowMove();
        CreateCardList_();
    }

    /// <summary>Says what has happened to the deck on its way here. A copied one isn't saved yet; others may have lost something.</summary>
    private IEnumerator CoNotes(StateStack s)
    {
        if (FromCopy)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_COPY", isBlack: true);
            yield return null;
        }

        if (_loss == DraftLoss.None) yield break;
        string[] notes = [.. Losses.Where(loss => _loss.HasFlag(loss.Loss)).Select(loss => GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_" + loss.Text))];
        MenuStateDelegates.PushStateShowDeckNoteDialog(
            s, this, new(GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_CAPTION_NOTE"), notes, null, [GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_OK")]));
    }
}
