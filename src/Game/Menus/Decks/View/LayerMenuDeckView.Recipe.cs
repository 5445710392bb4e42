using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A recipe of the board: its author's comment, its votes, and how to copy it into the player's own decks.</summary>
public sealed partial class LayerMenuDeckView
{
    private const int MostVotes = 99999;

    /// <summary>What belongs to players' recipes only, and what to any recipe.</summary>
    [Scene] private SceneObject? _goodObject, _recipeObject;
    [Scene] private Label? _commentLabel, _authorLabel, _goodCountLabel;
    /// <summary>The text of a recommended recipe, which has neither author nor votes: it gets the whole paper.</summary>
    [Scene] private Label? _adviceLabel;
    [Scene] private Graphic? _goodIcon;
    [Scene] public Color IsGoodColor = Color.White, IsNotGoodColor = Color.White;
    [Scene] private Button? _requiredMaterialButton;

    private ModelRecipe? Recipe => Handle.Recipe;

    private void ShowRecipe()
    {
        GameHelper.SetActive(_recipeObject, FromBBS);
        GameHelper.SetActive(_goodObject, Mode == DeckViewMode.RecipeCopy && !Handle.IsRecommended);
        GameHelper.SetActive(_requiredMaterialButton, Mode == DeckViewMode.RecipeCopy);
        _requiredMaterialButton?.Interactable = Handle.RequiredMaterialDialogArgv?.TotalCraftData.RequiredMaterials.Count > 0;
        _commentLabel?.Text = Handle.IsRecommended ? "" : Handle.Comment;
        _adviceLabel?.Text = Handle.IsRecommended ? Handle.Comment : "";
        _authorLabel?.Text = Handle.IsRecommended || Recipe == null ? "" : GameData.GetLocalizedTextWithFormat("MENUS_DECKVIEW_AUTHOR", Recipe.UserName);
        UpdateGood_();
    }

    private void UpdateGood_()
    {
        _goodIcon?.Color = Recipe?.IsGood == true ? IsGoodColor : IsNotGoodColor;
        _goodCountLabel?.Text = $"{Math.Min(Recipe?.GoodCount ?? 0, MostVotes)}";
    }

    /// <summary>A second tap takes the vote back. Players can't vote for themselves.</summary>
    private IEnumerator CoVote(StateStack s)
    {
        if (Handle.IsOwnRecipe)
        {
            Ask(s, "CARDMENU_NOT_GOOD_OWN", isBlack: false);
            yield return null;
        }
        else
        {
            SoundManager.PlayCommon("select");
            yield return MenuStateDelegates.CoRequest(s, level =>
            {
                if (Recipe!.IsGood) SharedStateDelegates.PushStateRequestCancelBulletinBoardGoodApi(level, Recipe.RecipeId);
                else SharedStateDelegates.PushStateRequestPostBulletinBoardGoodApi(level, Recipe.RecipeId);
            });
            if (s.Error == 0)
            {
                Recipe!.SetIsGood(!Recipe.IsGood);
                Recipe.SetGoodCount(Recipe.GoodCount + (Recipe.IsGood ? 1 : -1));
                UpdateGood_();
            }
        }

        Result?.ResetResult();
    }

    private IEnumerator CoDecide(StateStack s)
    {
        SoundManager.PlayCommon("decide_small");
        SharedStateDelegates.PushStateWaitForRealSeconds(s, MenuDefines.ShowDialogInterval);
        yield return null;
        var decision = DialogButtonId.Button1;
        if (Mode == DeckViewMode.RecipeCopy && ClanHelper.GetClanState(Handle.ClanId) != ClanHelper.ClanState.Unlocked)
        {
            Ask(s, "CARDMENU_DECKBBSTOP_COPYERROR");
            yield return null;
            decision = DialogButtonId.None;
        }
        else if (FromBBS)
        {
            var answer = Ask(s, CopyQuestion);
            yield return null;
            // A player who has no room for another deck chooses one to overwrite.
            decision = answer.Button != DialogButtonId.Button2 ? DialogButtonId.None : HasRoom ? DialogButtonId.Button2 : DialogButtonId.Button1;
        }
        else if (Mode == DeckViewMode.Overwrite)
        {
            var answer = Ask(s, "CARDMENU_RECIPE_OVERWRITE_CONFIRM");
            yield return null;
            if (answer.Button != DialogButtonId.Button1) decision = DialogButtonId.None;
        }

        Result!.ResetResult();
        if (decision == DialogButtonId.None) yield break;
        Result.ResultDialogButtonId = decision;
        Close(s);
    }

    private static bool HasRoom => (gv.Instance?.UserDeckList?.Count ?? 0) < MenuDefines.MaxCreatableDeck;

    /// <summary>Copying counts as a vote, and the question says so.</summary>
    private string CopyQuestion => "DECKVIEW_DECK_COPY_CONFIRM"
        + (!HasRoom ? "_MAX" : Mode == DeckViewMode.RecipeCopy && !Handle.IsRecommended && !Handle.IsOwnRecipe ? "_WITH_GOOD" : "_NEW");

    private Answer Ask(StateStack s, string preset, bool isBlack = true) => MenuStateDelegates.PushStateShowDialog(s, this, preset, isBlack: isBlack);
}
