using Client.Scenes.Parcels;
namespace Client.Scenes.Menus;

/// <summary>How a visit ends. Only an answered question drops an edit.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    /// <summary>Nothing is wrong with it but that some cards aren't the player's.</summary>
    private bool LacksOnlyCards => Deck is { ContainsNotHasCard: true, ErrorTexts.Length: 1 };

    private StateStackResult StateDeckSave_(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                Deck.ResetCard();
                Deck.SetFsCard(_draft.FsCardId);
                Deck.SetCard(_draft.CardId, _draft.Trigger);
                Deck.SetCanUseFightDeck();
                if (LacksOnlyCards) MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_CONTAINS_NOT_HAS_CARD", [Deck.NotHasCardCount], isBlack: true);
                else if (!Deck.CanUseFightDeck) PushStateAskUnfinished(s);
                break;
            case 1 when LacksOnlyCards && Model!.ResultDialogButtonId == DialogButtonId.Button2:
                s.Swap(StateCraftMissing_);
                break;
            case 1 when !Deck.CanUseFightDeck && Model!.ResultDialogButtonId != (LacksOnlyCards ? DialogButtonId.Button3 : DialogButtonId.Button2):
                s.Pull();
                break;
            case 1:
                SharedStateDelegates.PushStateSaveDeck(s, Deck);
                break;
            case 2 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 2 when s.Error != 0:
                s.Pull();
                break;
            case 2:
                MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_DECK_SAVED", isBlack: true);
                break;
            default:
                s.Swap(StateClose_);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>What it still lacks for a fight. It may be stored all the same.</summary>
    private void PushStateAskUnfinished(StateStack s) => MenuStateDelegates.PushStateShowDeckNoteDialog(s, this, Model!, new(
        GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_CAPTION_SAVE"), Deck.ErrorTexts!, GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_DESCRIPTION_SAVE"),
        [GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_CANCEL"), GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_SAVE")]));

    /// <summary>Makes all missing cards at once, then saves.</summary>
    private StateStackResult StateCraftMissing_(StateStack s)
    {
        var missing = (MissingCards)(s.Extra ??= MissingCards.Of(_draft, Model!.SpritePool));
        switch (s.Phase++)
        {
            case 0 when missing.Craftable.Count == 0:
                s.Pull();
                MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_CONTAINS_NOT_CRAFT_CARD", isBlack: true);
                break;
            case 0:
                var argv = new BulkCraftDialogArgv(Model!.LoadedLayerMap, Model.GetItemKit(), Model.MenuHeader, [.. missing.Craftable.Select(copy => copy.Cost)], missing.ContainsNotCraftCard);
                MenuStateDelegates.PushStateMigrationLayer(s, this, Model.LoadedLayerMap, "Menus_BulkCraftDialog", false, Model.ResultDialog, Model.UICamera, argv);
                break;
            case 1 when Model!.ResultDialogButtonId == DialogButtonId.Button1:
                SharedStateDelegates.PushStateRequestCraftCardApi(s, [.. missing.Craftable.Select(copy => copy.CardId)], [.. missing.Craftable.Select(copy => copy.Cost.CraftId)]);
                break;
            case 2 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 2 when s.Error == 0:
                DeckSounds.Craft();
                foreach (var card in missing.Craftable.Select(copy => copy.CardId).Distinct()) _draft.PossessionChanged(card, dissolved: false);
                ShowMove();
                MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_BULK_CRAFT_SUCCESS", [missing.Craftable.Count], isBlack: true);
                break;
            case 3:
                s.Swap(StateDeckSave_);
                break;
            default:
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private StateStackResult StateBack_(StateStack s)
    {
        var isTooLarge = _draft.DeckCardCount >= MenuDefines.CanSaveDeckCardLimit;
        if (s.Phase++ == 0)
        {
            if (_draft.DeckCardCount == 0 || !Edited) s.Swap(StateClose_);
            else if (isTooLarge) MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_DECK_OVER", [MenuDefines.CanSaveDeckCardLimit], isBlack: true);
            else MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_DECK_SAVE_CONFIRM", isBlack: true);
            return StateStackResult.Yield;
        }

        // The first button drops the edit of a deck that could be saved, the second one of a deck that can't. Escape is neither: one stays.
        var answer = Model!.ResultDialogButtonId;
        if (answer == (isTooLarge ? DialogButtonId.Button2 : DialogButtonId.Button1)) s.Swap(StateClose_);
        else if (answer == DialogButtonId.Button2) s.Swap(StateDeckSave_);
        else s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult StateClose_(StateStack s)
    {
        s.Pull();
        UnsavedDeck.Forget();
        // Who came straight here goes on to the decks; else their list lies below.
        if (PrevLayer is SceneCardMenu) Model!.Parcel = new(new DeckSelectParcel(DeckMode.Construction));
        PushStateFadeOut(s, FadeSeconds, isPullLayer: true);
        return StateStackResult.Yield;
    }
}
