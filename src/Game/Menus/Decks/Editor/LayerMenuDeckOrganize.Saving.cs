using Client.Scenes.Parcels;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>How a visit ends. An edit is only dropped after the player has agreed.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    /// <summary>The edit that is kept in case the game ends is this visit's, not one that is still waiting.</summary>
    private bool _isKept;

    private static long[] OwnDecks => [.. (gv.Instance?.UserDeckList ?? []).Select(deck => deck.DeckId)];

    /// <summary>Nothing is wrong with the deck except that the player doesn't own some of its cards.</summary>
    private bool LacksOnlyCards => Deck is { ContainsNotHasCard: true, ErrorTexts.Length: 1 };

    private IEnumerator CoSave(StateStack s)
    {
        Deck.ResetCard();
        Deck.SetFsCard(_draft.FsCardId);
        Deck.SetCard(_draft.CardId, _draft.Trigger);
        Deck.SetCanUseFightDeck();
        if (!Deck.CanUseFightDeck)
        {
            var missing = LacksOnlyCards ? MissingCards.Of(_draft, Model!.SpritePool) : null;
            var isOffered = missing?.Craftable.Count > 0;
            var answer = isOffered ? PushStateOfferCraft(s, missing!) : PushStateAskUnfinished(s);
            yield return null;
            if (isOffered && answer.Button == DialogButtonId.Button1) s.Push(CoCraft(s, missing!));
            if (answer.Button != DialogButtonId.Button2) yield break;
        }

        var before = OwnDecks;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateSaveDeck(level, Deck));
        if (s.Error != 0) yield break;
        LastSaved.Value = Deck.DeckId > 0 ? Deck.DeckId : OwnDecks.Except(before).FirstOrDefault();
        MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_DECK_SAVED", isBlack: true);
        yield return null;
        Close(s);
    }

    /// <summary>Says what the deck still lacks for a fight. It can be saved all the same.</summary>
    private Answer PushStateAskUnfinished(StateStack s) => MenuStateDelegates.PushStateShowDeckNoteDialog(s, this, new(
        GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_CAPTION_SAVE"), Deck.ErrorTexts!, GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_DESCRIPTION_SAVE"),
        [GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_CANCEL"), GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_SAVE")]));

    /// <summary>The first button crafts them, the second saves the deck without them.</summary>
    private Answer PushStateOfferCraft(StateStack s, MissingCards missing) => LayerMenuBulkCraftDialog.Open(s, this,
        new(Model!.LoadedLayerMap, Model.GetItemKit(), Model.MenuHeader, [.. missing.Craftable.Select(copy => copy.Cost)], missing.Others));

    /// <summary>Crafts all missing cards at once, then saves.</summary>
    private IEnumerator CoCraft(StateStack s, MissingCards missing)
    {
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestCraftCardApi(
            level, [.. missing.Craftable.Select(copy => copy.CardId)], [.. missing.Craftable.Select(copy => copy.Cost.CraftId)]));
        if (s.Error != 0) yield break;
        DeckSounds.Craft();
        foreach (var card in missing.Craftable.Select(copy => copy.CardId).Distinct()) _draft.PossessionChanged(card, dissolved: false);
        ShowMove();
        ShowCrafted(s, missing.Craftable.Select(copy => copy.CardId));
        yield return null;
        yield return CoSave(s);
    }

    private void ShowCrafted(StateStack s, IEnumerable<long> cards)
    {
        List<ItemDialogRecord> things = [.. cards.CountBy(card => card).Select(card => new ItemDialogRecord((int)gv.ItemType.Card, card.Key, card.Value))];
        var told = GameData.GetLocalizedText("CARDMENU_BULK_CRAFTED_BODY", things.Sum(card => card.Count));
        LayerMenuItemDialog.Open(s, this, things, DialogTexts.ToRead("CARDMENU_BULK_CRAFTED", told), isBlack: true);
    }

    private IEnumerator CoBack(StateStack s)
    {
        if (_draft.DeckCardCount > 0 && Edited)
        {
            var isTooLarge = _draft.DeckCardCount >= MenuDefines.CanSaveDeckCardLimit;
            var answer = isTooLarge ? MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_DECK_OVER", [MenuDefines.CanSaveDeckCardLimit], isBlack: true)
                : MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_DECK_SAVE_CONFIRM", isBlack: true);
            yield return null;
            // The first button drops the edit of a deck that can be saved, the second one that of a deck that can't. Escape does neither: the player stays.
            if (!isTooLarge && answer.Button == DialogButtonId.Button2) yield return CoSave(s);
            if (answer.Button != (isTooLarge ? DialogButtonId.Button2 : DialogButtonId.Button1)) yield break;
        }

        Close(s);
    }

    private void KeepUnsaved()
    {
        UnsavedDeck.Keep(Deck, _draft);
        _isKept = true;
    }

    private void Close(StateStack s)
    {
        if (_isKept) UnsavedDeck.Forget();
        // A player who came straight here goes on to the list of decks; otherwise the list is already below.
        if (PrevLayer is SceneCardMenu) Model!.Parcel = new(new DeckSelectParcel(DeckMode.Construction));
        PushStateFadeOut(s, MoveSeconds, isPullLayer: true);
    }
}
