using Client.Scenes.Parcels;
using Server.Common;
using static Client.Scenes.Menus.LayerCardMenuDeckBBSTop;
using static Client.Scenes.Menus.LayerMenuDeckView;

namespace Client.Scenes.Menus;

/// <summary>To the deck board and back: own decks are pinned up there, others' are copied over own ones.</summary>
public sealed partial class LayerMenuDeckList
{
    /// <summary>The deck that waits until the player has chosen which of his notices makes room.</summary>
    private long _postDeckId;
    /// <summary>The choice of a notice began at the board.</summary>
    private bool _fromSubscribe;

    /// <summary>Shows an own deck, to be pinned up on the board.</summary>
    private IEnumerator CoSubscribe(StateStack s, ModelDeck deck)
    {
        var answer = PushStateLook(s, DeckViewMode.Post, deck);
        yield return null;
        if (answer.Button == DialogButtonId.Button1) yield return CoPost(s, deck.DeckId);
    }

    /// <summary>Shows an own notice, to make room for the deck that waits.</summary>
    private IEnumerator CoReplaceNotice(StateStack s, ModelDeck notice)
    {
        var answer = PushStateLook(s, DeckViewMode.Overwrite, notice);
        yield return null;
        if (answer.Button == DialogButtonId.Button1) yield return CoPinUp(s, _postDeckId, notice.DeckId);
    }

    /// <summary>Shows the whole deck. The first button agrees.</summary>
    private Answer PushStateLook(StateStack s, DeckViewMode mode, ModelDeck deck) =>
        LayerMenuDeckView.Open(s, this, new(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit(), deck, mode));

    /// <summary>Pins a deck up, if it may hang there at all and there is room.</summary>
    private IEnumerator CoPost(StateStack s, long deckId)
    {
        if (Refuse(s, deckId)) yield break;
        if (gv.Instance?.MyRecipeList == null)
        {
            yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetMyRecipeListApi);
            if (s.Error != 0) yield break;
        }

        if (gv.Instance?.MyRecipeList?.Count >= MenuDefines.MaxPostableDeck)
        {
            var answer = MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_OVER_POST", [MenuDefines.MaxPostableDeck], isBlack: true);
            yield return null;
            if (answer.Button != DialogButtonId.Button2) yield break;
            (_postDeckId, _fromSubscribe) = (deckId, Mode == DeckMode.Subscribe);
            PushStateChangeMode_(s, DeckMode.OverwriteRecipe);
        }
        else
        {
            yield return CoPinUp(s, deckId, overrideRecipeId: 0);
        }
    }

    /// <summary>Tells why a deck can't be pinned up: the board is closed for today, or the deck breaks a rule.</summary>
    private bool Refuse(StateStack s, long deckId)
    {
        var deck = gv.ExistsDeckId(deckId) ? new ModelDeck(gv.GetDeckAtDeckId(deckId)!) : new();
        deck.SetCanUseFightDeck();
        var closed = gv.Instance?.My?.PostCount >= MenuDefines.DayDeckPostLimit;
        if (!closed && deck.CanUseFightDeck) return false;
        if (closed)
        {
            object[] limits = [MenuDefines.DayDeckPostLimit, MenuDefines.ResetDeckPostCountTime];
            MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_OVER_DAY_POST", limits, isBlack: true);
        }
        else
        {
            MenuStateDelegates.PushStateShowDeckNoteDialog(s, this, new(Note("CAPTION_POST"), deck.ErrorTexts!, Note("DESCRIPTION_POST"), [Note("OK")]));
        }

        return true;
    }

    private static string Note(string id) => GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_" + id);

    /// <summary>The player says something, answers a last question, and the deck hangs there: in the place of an own notice, or (0) of none.</summary>
    private IEnumerator CoPinUp(StateStack s, long deckId, long overrideRecipeId)
    {
        const int limit = MenuDefines.DeckCommentCharacterLimit;
        var comment = LayerCardMenuSetDeckTagDialog.Open(
            s, this, new() { SubText = GameData.GetLocalizedTextWithFormat("CARDMENU_SETDECKTAGDIALOG_COMMENT_COUNTLIMIT", limit), CharacterLimit = limit });
        yield return null;
        if (comment.Button != DialogButtonId.Button1) yield break;
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_POST", [MenuDefines.DayDeckPostLimit], isBlack: true);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestPostRecipeApi(level, overrideRecipeId, deckId, comment.Text));
        if (s.Error == 0)
        {
            var today = gv.Instance?.My?.PostCount ?? 0;
            MenuStateDelegates.PushStateShowDialog(
                s, this, "CARDMENU_POST_SUCCESS", [MenuDefines.DayDeckPostLimit - today, MenuDefines.DayDeckPostLimit], isBlack: true);
            yield return null;
        }

        if (Mode == DeckMode.Subscribe || (Mode == DeckMode.OverwriteRecipe && _fromSubscribe))
            Go(s, new DeckBBSParcel(Handle.BBSMode == BBSMode.PostHistory ? BBSMode.PostHistory : BBSMode.User, false));
        else if (Mode != DeckMode.Construction) PushStateChangeMode_(s, DeckMode.Construction);
    }

    /// <summary>The chosen deck gets the recipe's cards as soon as the editor saves it. To copy a player's recipe gives him a vote.</summary>
    private IEnumerator CoCopyRecipe(StateStack s, ModelDeck chosen)
    {
        var answer = PushStateDeckDialog(s, chosen.DeckId);
        yield return null;
        if (answer.Button != DialogButtonId.Button1) yield break;
        if (Handle is { BBSMode: BBSMode.User, Recipe: { IsGood: false, IsOwn: false } recipe })
        {
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestPostBulletinBoardGoodApi(level, recipe.RecipeId));
            if (s.Error != 0) yield break;
        }

        if (Handle.RecipeDeck != null) Go(s, new OrganizeParcel(DressLike(chosen, new ModelDeck(Handle.RecipeDeck).WithOwnPrints())));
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
