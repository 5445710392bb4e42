using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>How a visit ends. Only an answered question drops an edit.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    private StateStackResult StateDeckSave_(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                Deck.ResetCard();
                Deck.SetFsCard(_draft.FsCardId);
                Deck.SetCard(_draft.CardId, _draft.Trigger);
                Deck.SetCanUseFightDeck();
                if (!Deck.CanUseFightDeck) PushStateAskUnfinished(s);
                break;
            case 1 when !Deck.CanUseFightDeck && Model!.ResultDialogButtonId != DialogButtonId.Button2:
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
        [GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_CANCEL"), GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_OK")]));

    private StateStackResult StateBack_(StateStack s)
    {
        var isTooLarge = _draft.Count >= MenuDefines.CanSaveDeckCardLimit;
        if (s.Phase++ == 0)
        {
            if (_draft.Count == 0 || !Edited) s.Swap(StateClose_);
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
