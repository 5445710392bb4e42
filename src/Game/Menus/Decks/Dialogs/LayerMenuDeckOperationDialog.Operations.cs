using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A deck's name, code and deletion, and the way into a fight.</summary>
public sealed partial class LayerMenuDeckOperationDialog
{
    private IEnumerator CoRename(StateStack s)
    {
        SoundManager.PlayCommon("decide_small");
        var answer = LayerMenuInputDialog.Open(s, this, DeckNames.Ask(Deck.DeckName));
        yield return null;
        var name = answer.Text;
        if (name != "" && name != Deck.DeckName)
        {
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRenameDeck(level, Deck, name));
            if (s.Error == 0) Deck.SetDeckName(name);
            ShowDeck();
        }

        Result!.ResetResult();
    }

    private IEnumerator CoIssueCode(StateStack s)
    {
        SoundManager.PlayCommon("select");
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestCreateDeckCodeApi(level, Deck.DeckId));
        if (s.Error == 0 && GameData.Answer<CreateDeckCodeResponse>()?.DeckCode is { Length: > 0 } code)
        {
            var answer = Ask(s, "CARDMENU_DECK_CODE_ISSUE_SUCCESS", MenuDefines.DeckCodeValidityDay, code);
            yield return null;
            if (answer.Button == DialogButtonId.Button2)
            {
                Device.Clipboard = code;
                Ask(s, "CARDMENU_DECK_CODE_COPIED");
                yield return null;
            }
        }

        Result!.ResetResult();
    }

    /// <summary>Asks whether to delete the deck; the screen below deletes it.</summary>
    private IEnumerator CoDelete(StateStack s)
    {
        SoundManager.PlayCommon("decide_small");
        var answer = Ask(s, "CARDMENU_DECK_DELETE_CONFIRM", Deck.DeckName);
        yield return null;
        Result!.ResetResult();
        if (answer.Button == DialogButtonId.Button2) Answer(s, LayerMenuDeckOperationDialogButtonId.DeckDelete, "decide_small");
    }

    private IEnumerator CoShowDeckView(StateStack s)
    {
        SoundManager.PlayCommon("decide_small");
        var argv = new DeckViewArgv(Handle.LayerMap, Handle.Header, Handle.ItemKit);
        var cards = _organizeDeckViewer!.Records.OfType<DeckCardRecord>().Select(card => card.ModelCard!);
        var mode = IsFight ? LayerMenuDeckView.DeckViewMode.Fight : LayerMenuDeckView.DeckViewMode.Common;
        argv.Setup(Deck.ClanId, Handle.DeckName, Deck.SkinId, [.. cards], mode);
        LayerMenuDeckView.Open(s, this, argv);
        yield return null;
        Result!.ResetResult();
    }

    /// <summary>Shows a tapped card of the row; from there the player can leaf through the others.</summary>
    private IEnumerator CoShowCard(StateStack s, DeckCardRecord tapped)
    {
        SoundManager.PlayCommon("select");
        List<ModelCard> cards = [.. Deck.Cards.DistinctBy(card => card.Id).Select(card => new ModelCard(card, Handle.IsLocal, Handle.IsLocal))];
        LayerMenuCardDetail.Open(
            s, this, new(Handle.LayerMap, Handle.Header, Handle.ItemKit) { ModelCards = cards, SelectedCardId = tapped.Id, IsSingle = false, IsShowPR = true });
        yield return null;
        Result!.ResetResult();
    }

    /// <summary>Scrolls to the card that was seen last.</summary>
    void ICardDetail.UpdateCardDetail(List<LayerMenuCardDetail.CardDetailAction> actions, long id)
    {
        if (_organizeDeckViewer!.Records.Find(record => ((DeckCardRecord)record).Id == id) is { } seen) _organizeDeckViewer.Reveal(seen);
    }

    /// <summary>If the deck isn't allowed to fight, says why instead.</summary>
    private void Decide(StateStack s, LayerMenuDeckOperationDialogButtonId how)
    {
        GameData.SetAutoMode(how == LayerMenuDeckOperationDialogButtonId.AutoFight ? 1 : 0);
        Deck.SetCanUseFightDeck();
        if (ShowDeckOrganizeButton && !Deck.CanUseFightDeck)
        {
            MenuStateDelegates.PushStateShowDeckNoteDialog(s, this, new(
                GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_CAPTION_FIGHT"), Deck.ErrorTexts!, null,
                [GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_OK")]));
        }
        else if (Mode == DeckMode.RecipeCopy)
        {
            s.Push(CoOverwrite(s));
        }
        else if (!IsFight || Mode is DeckMode.FriendFight or DeckMode.StoryFight || !MenuStateDelegates.PushStateSeasonChange(s))
        {
            Result!.ResultDialogButtonId = DialogButtonId.Button1;
            Answer(s, how, IsFight && Mode != DeckMode.FriendFight ? "decide_big" : "decide_small");
        }
    }

    private IEnumerator CoOverwrite(StateStack s)
    {
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, "DECKVIEW_DECK_COPY_CONFIRM", [Deck.DeckName]);
        yield return null;
        Result!.ResetResult();
        if (answer.Button != DialogButtonId.Button2) yield break;
        Result.ResultDialogButtonId = DialogButtonId.Button1;
        Close(s);
    }

    private Answer Ask(StateStack s, string preset, params object?[] values) => MenuStateDelegates.PushStateShowDialog(s, this, preset, values, isBlack: true);
}
