using Client.Scenes.Parcels;
using Server.Common;
using static Client.Scenes.Menus.LayerCardMenuDeckBBSTop;
using static Client.Scenes.Menus.LayerMenuDeckView;

namespace Client.Scenes.Menus;

/// <summary>To the deck board and back: own decks are pinned up there, others' are copied over own ones.</summary>
public sealed partial class LayerMenuDeckList
{
    /// <summary>What is to hang there.</summary>
    /// <param name="OverrideRecipeId">The own notice whose place it takes; 0 for a new one.</param>
    private sealed record Posting(long DeckId, long OverrideRecipeId = 0, string Comment = "");

    /// <summary>Waits until the player has chosen which of his notices makes room.</summary>
    private long _postDeckId;
    /// <summary>That choice began at the board.</summary>
    private bool _fromSubscribe;

    /// <summary>Own decks, to be pinned up there.</summary>
    private StateStackResult StateSubscribe_(StateStack s) => Look(s, DeckViewMode.Post, deck => PushStateDeckPost(s, deck.DeckId));

    /// <summary>Own notices: one makes room.</summary>
    private StateStackResult StateOverwriteRecipeToDeckPost_(StateStack s) => Look(s, DeckViewMode.Overwrite, notice => PushStatePinUp(s, new(_postDeckId, notice.DeckId)));

    /// <summary>Shows the whole deck, and goes on when the player agrees.</summary>
    private StateStackResult Look(StateStack s, DeckViewMode mode, Action<ModelDeck> agreed)
    {
        var deck = ((DeckListRecord)s.Extra!).Deck;
        return RunSteps(s,
            () =>
            {
                var argv = new DeckViewArgv(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit(), deck, mode);
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model.LoadedLayerMap, MenusBundle, "Menus_DeckView", false, true, Model.ResultDialog, Model.UICamera, argv);
            },
            () =>
            {
                if (Model!.ResultDialogButtonId == DialogButtonId.Button1) agreed(deck);
            });
    }

    private void PushStateDeckPost(StateStack s, long deckId) => s.Push(StateDeckPost_, level => level.Extra = new Posting(deckId));
    private void PushStatePinUp(StateStack s, Posting posting) => s.Push(StatePinUp_, level => level.Extra = posting);

    /// <summary>Whether it may hang there at all, and whether there is room.</summary>
    private StateStackResult StateDeckPost_(StateStack s)
    {
        var posting = (Posting)s.Extra!;
        switch (s.Phase++)
        {
            case 0:
                if (!Refuse(s, posting) && gv.Instance?.MyRecipeList == null) SharedStateDelegates.PushStateRequestGetMyRecipeListApi(s);
                break;
            case 1 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 1 when s.Error != 0:
                s.Pull();
                break;
            case 1 when gv.Instance?.MyRecipeList?.Count >= MenuDefines.MaxPostableDeck:
                MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_OVER_POST", [MenuDefines.MaxPostableDeck], isBlack: true);
                break;
            case 1:
                s.Pull();
                PushStatePinUp(s, posting);
                break;
            case 2 when Model!.ResultDialogButtonId == DialogButtonId.Button2:
                (_postDeckId, _fromSubscribe) = (posting.DeckId, Mode == DeckMode.Subscribe);
                s.Pull();
                PushStateChangeMode_(s, DeckMode.OverwriteRecipe);
                break;
            default:
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The board is closed for today, or the deck breaks a rule.</summary>
    private bool Refuse(StateStack s, Posting posting)
    {
        var deck = gv.ExistsDeckId(posting.DeckId) ? new ModelDeck(gv.GetDeckAtDeckId(posting.DeckId)!) : new();
        deck.SetCanUseFightDeck();
        var closed = gv.Instance?.My?.PostCount >= MenuDefines.DayDeckPostLimit;
        if (!closed && deck.CanUseFightDeck) return false;
        s.Pull();
        if (closed) MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_OVER_DAY_POST", [MenuDefines.DayDeckPostLimit, MenuDefines.ResetDeckPostCountTime], isBlack: true);
        else MenuStateDelegates.PushStateShowDeckNoteDialog(s, this, Model!, new(Note("CAPTION_POST"), deck.ErrorTexts!, Note("DESCRIPTION_POST"), [Note("OK")]));
        return true;
    }

    private static string Note(string id) => GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_" + id);

    /// <summary>What its player says, a last question, and it hangs there.</summary>
    private StateStackResult StatePinUp_(StateStack s)
    {
        var posting = (Posting)s.Extra!;
        switch (s.Phase++)
        {
            case 0:
                const int limit = MenuDefines.DeckCommentCharacterLimit;
                MenuStateDelegates.PushStateMigrationLayer(s, this, Model!.LoadedLayerMap, "CardMenu_SetDeckTagDialog", false, Model.ResultDialog, Model.UICamera,
                    new InputDialogArgv("", "", Model.LoadedLayerMap, TextKind.Text, "", GameData.GetLocalizedTextWithFormat("CARDMENU_SETDECKTAGDIALOG_COMMENT_COUNTLIMIT", limit), limit));
                break;
            case 1 when Model!.ResultDialogButtonId == DialogButtonId.Button1:
                s.Extra = posting with { Comment = Model.ResultInputDialogText };
                MenuStateDelegates.PushStateShowDialog(s, this, Model, "CARDMENU_POST", [MenuDefines.DayDeckPostLimit], isBlack: true);
                break;
            case 2 when Model!.ResultDialogButtonId == DialogButtonId.Button2:
                SharedStateDelegates.PushStateRequestPostRecipeApi(s, posting.OverrideRecipeId, posting.DeckId, posting.Comment);
                break;
            case 3 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 3 when s.Error == 0:
                var today = gv.Instance?.My?.PostCount ?? 0;
                MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_POST_SUCCESS", [MenuDefines.DayDeckPostLimit - today, MenuDefines.DayDeckPostLimit], isBlack: true);
                break;
            case 3 or 4:
                s.Pull();
                if (Mode == DeckMode.Subscribe || (Mode == DeckMode.OverwriteRecipe && _fromSubscribe)) Go(s, new DeckBBSParcel(Handle.BBSMode == BBSMode.PostHistory ? BBSMode.PostHistory : BBSMode.User, false));
                else if (Mode != DeckMode.Construction) PushStateChangeMode_(s, DeckMode.Construction);
                break;
            default:
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The chosen deck gets the recipe's cards as soon as the editor saves it. To copy a player's recipe gives him a vote.</summary>
    private StateStackResult StateOverwriteDeckToRecipeCopy_(StateStack s)
    {
        var chosen = ((DeckListRecord)s.Extra!).Deck;
        switch (s.Phase++)
        {
            case 0:
                var argv = new DeckOperationDialogArgv(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit());
                argv.Setup(chosen.DeckId, DeckMode.RecipeCopy, false, new(Model.LoadedLayerMap, Model.GetItemKit()));
                MenuStateDelegates.PushStateShowDeckOperationDialog(s, this, Model, argv);
                break;
            case 1 when Model!.ResultDialogButtonId == DialogButtonId.Button1:
                if (Handle is { BBSMode: BBSMode.User, Recipe: { IsGood: false, IsOwn: false } recipe })
                    SharedStateDelegates.PushStateRequestPostBulletinBoardGoodApi(s, recipe.RecipeId);
                break;
            case 2 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 2 when s.Error == 0 && Handle.RecipeDeck != null:
                s.Pull();
                Go(s, new OrganizeParcel(DressLike(chosen, new(Handle.RecipeDeck))));
                break;
            default:
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The new cards wear what the deck wore. A fighter stays only with his clan.</summary>
    private static ModelDeck DressLike(ModelDeck worn, ModelDeck cards)
    {
        cards.SetDeckId(worn.DeckId);
        cards.SetFightBgId(worn.FightBgId);
        cards.SetSleeveId(worn.SleeveId);
        cards.SetSkinId(worn.ClanId == cards.ClanId ? worn.SkinId : 0);
        return cards;
    }
}
