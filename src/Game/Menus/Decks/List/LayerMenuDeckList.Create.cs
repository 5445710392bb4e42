using Client.Scenes.Parcels;
using Nexa;
using static Client.Scenes.Menus.LayerCardMenuDeckBBSTop;

namespace Client.Scenes.Menus;

/// <summary>New decks.</summary>
public sealed partial class LayerMenuDeckList
{
    private const string CreateDialog = "CardMenu_DeckCreateDialog";
    private const int CodeLength = 8;

    /// <summary>Who comes with a copied code needn't type it.</summary>
    private static string CopiedCode => Device.Clipboard.Trim() is { Length: CodeLength } code && code.All(char.IsAsciiDigit) ? code : "";
    private int DeckCount => Server.Common.gv.Instance?.UserDeckList?.Count ?? 0;

    private StateStackResult StateCreateNewDeck_(StateStack s)
    {
        if (DeckCount >= MenuDefines.MaxCreatableDeck)
        {
            s.Pull();
            MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_CREATE_FAILURE_DECK", isBlack: true);
            return StateStackResult.Yield;
        }

        if (s.Phase++ == 0)
        {
            MenuStateDelegates.PushStateMigrationLayer(s, this, Model!.LoadedLayerMap, CreateDialog, false, Model.ResultDialog, Model.UICamera);
            return StateStackResult.Yield;
        }

        s.Pull();
        switch ((LayerCardMenuDeckCreateDialogButtonId)Model!.ResultDialogSelectId)
        {
            case LayerCardMenuDeckCreateDialogButtonId.CreateByYourself: Go(s, new ClanSelectParcel()); break;
            case LayerCardMenuDeckCreateDialogButtonId.DeckCopy when DeckCount == 0: MenuStateDelegates.PushStateShowDialog(s, this, Model, "CARDMENU_COPY_DECK_EMPTY"); break;
            case LayerCardMenuDeckCreateDialogButtonId.DeckCopy: PushStateChangeMode_(s, DeckMode.LocalCopy); break;
            case LayerCardMenuDeckCreateDialogButtonId.CreateFromCode: s.Push(StateCreateFromCode_); break;
            case LayerCardMenuDeckCreateDialogButtonId.CreateFromRecipe: Go(s, new DeckBBSParcel(BBSMode.Recommended, fromNewDeckCreateDialog: true)); break;
            case LayerCardMenuDeckCreateDialogButtonId.CreateFromBBS: Go(s, new DeckBBSParcel(BBSMode.User, fromNewDeckCreateDialog: true)); break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>Asks for a code until it is one, or the player has enough.</summary>
    private StateStackResult StateCreateFromCode_(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!.LoadedLayerMap, MenusBundle, "Menus_InputDialog", false, true, Model.ResultDialog, Model.UICamera, new InputDialogArgv(
                    GameData.GetLocalizedText("MENUS_INPUTDIALOG_DECKCODE_TITLE"), GameData.GetLocalizedText("MENUS_INPUTDIALOG_DECKCODE_BODY1"), Model.LoadedLayerMap, TextKind.Whole, CopiedCode, "", CodeLength));
                break;
            case 1 when Model!.ResultDialogButtonId != DialogButtonId.Button1:
                s.Swap(StateCreateNewDeck_);
                break;
            case 1 when Model!.ResultInputDialogText == "":
                AskAgain(s, "CARDMENU_DECK_CODE_RECOGNITION_FAILURE");
                break;
            case 1:
                SharedStateDelegates.PushStateRequestInputDeckCodeApi(s, Model!.ResultInputDialogText);
                break;
            case 2 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 2:
                TakeOver(s, s.Error == 0 ? GameData.Answer<InputDeckCodeResponse>()?.UserDeck : null);
                break;
            default:
                var deck = (ModelDeck)s.Extra!;
                s.Pull();
                Go(s, new OrganizeParcel(deck));
                break;
        }

        return StateStackResult.Yield;
    }

    private void TakeOver(StateStack s, DeckRow? sent)
    {
        if (sent == null)
        {
            AskAgain(s, "CARDMENU_DECK_CODE_RECOGNITION_FAILURE");
            return;
        }

        // It comes with the number that it has on its owner's shelf.
        var deck = new ModelDeck(sent);
        deck.SetDeckId(0);
        if (ClanHelper.GetClanState(deck.ClanId) != ClanHelper.ClanState.Unlocked)
        {
            AskAgain(s, "DECKVIEW_DECK_COPY_FAILURE");
            return;
        }

        s.Extra = deck;
        deck.SetCanUseFightDeck();
        if (deck.ContainsNotHasCard) MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_DECK_CODE_RECOGNITION_CONTAINS_NOT_HAS_CARD", [deck.NotHasCardCount], isBlack: true);
        else MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_DECK_CODE_RECOGNITION", isBlack: true);
    }

    private void AskAgain(StateStack s, string why)
    {
        s.Phase = 0;
        MenuStateDelegates.PushStateShowDialog(s, this, Model!, why, isBlack: true);
    }

    /// <summary>An edit that ended with the game is offered until the player has gone on with it or cleared it away. Escape does neither.</summary>
    private StateStackResult StateOfferUnsaved_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            s.Extra = UnsavedDeck.Find();
            if (s.Extra is ModelDeck deck) MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_UNSAVED", [deck.DeckName]);
            else s.Pull();
            return StateStackResult.Yield;
        }

        var unsaved = (ModelDeck)s.Extra!;
        s.Pull();
        if (Model!.ResultDialogButtonId == DialogButtonId.Button1) UnsavedDeck.Forget();
        else if (Model.ResultDialogButtonId == DialogButtonId.Button2) PushStateDeckOrganize(s, new(unsaved));
        return StateStackResult.Yield;
    }
}
