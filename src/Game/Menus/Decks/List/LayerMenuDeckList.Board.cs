using Client.Scenes.Parcels;
using Server.Common;
using static Client.Scenes.Menus.LayerCardMenuDeckBBSTop;
using static Client.Scenes.Menus.LayerMenuDeckView;

namespace Client.Scenes.Menus;

/// <summary>To the deck board and back: the player's decks are pinned up there, and others' decks are copied over the player's.</summary>
public sealed partial class LayerMenuDeckList
{
    /// <summary>The deck to pin up once the player has chosen which of their notices makes room.</summary>
    private long _postDeckId;
    /// <summary>The choice of a notice began at the board.</summary>
    private bool _fromSubscribe;

    /// <summary>Shows one of the player's decks, to be pinned up on the board.</summary>
    private IEnumerator CoSubscribe(StateStack s, ModelDeck deck)
    {
        var answer = PushStateLook(s, DeckViewMode.Post, deck);
        yield return null;
        if (answer.Button == DialogButtonId.Button1) yield return CoPost(s, deck.DeckId);
    }

    /// <summary>Shows one of the player's notices, which would make room for the waiting deck.</summary>
    private IEnumerator CoReplaceNotice(StateStack s, ModelDeck notice)
    {
        var answer = PushStateLook(s, DeckViewMode.Overwrite, notice);
        yield return null;
        if (answer.Button == DialogButtonId.Button1) yield return CoPinUp(s, _postDeckId, notice.DeckId);
    }

    /// <summary>Shows the whole deck. The first button agrees.</summary>
    private Answer PushStateLook(StateStack s, DeckViewMode mode, ModelDeck deck) =>
        LayerMenuDeckView.Open(s, this, new(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit(), deck, mode));

    /// <summary>Pins a deck up, if it is allowed there and there is room.</summary>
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

    /// <summary>Says why a deck can't be pinned up: the day's limit is reached, or the deck breaks a rule.</summary>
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

    /// <summary>The player adds a comment and confirms, and the deck is pinned up: in place of one of their notices, or (0) of none.</summary>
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

    /// <summary>The chosen deck gets the recipe's cards once the editor saves it. Copying another player's recipe counts as a vote for it.</summary>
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

    /// <summary>The new cards wear what the old deck wore. A fighter stays only if they suit the new clan.</summary>
    private static ModelDeck DressLike(ModelDeck worn, ModelDeck cards)
    {
        cards.SetDeckId(worn.DeckId);
        cards.SetFightBgId(worn.FightBgId);
        cards.SetSleeveId(worn.SleeveId);
        cards.SetSkinId(GameData.SuitsClan(worn.SkinId, cards.ClanId) ? worn.SkinId : 0);
        return cards;
    }
}
