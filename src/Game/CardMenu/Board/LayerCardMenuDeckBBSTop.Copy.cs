using Client.DataModel.Tables;
using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A notice that was tapped: it is looked at, copied with a vote, or taken down.</summary>
public sealed partial class LayerCardMenuDeckBBSTop
{
    private IEnumerator CoLook(StateStack s, ModelRecipe recipe)
    {
        SoundManager.PlayCommon("select");
        var argv = new DeckViewArgv(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit());
        argv.Setup(recipe, CreateRequiredMaterialDialogArgv_(recipe), recipe.Comment, CurrentMode, recipe.IsOwn);
        var answer = LayerMenuDeckView.Open(s, this, argv);
        yield return null;
        // No room for another deck: one of the player's own will be overwritten, and the vote is given then.
        if (answer.Button == DialogButtonId.Button1) Leave(s, new DeckSelectParcel(recipe, CurrentMode));
        else if (answer.Button == DialogButtonId.Button2)
        {
            // A vote that fails doesn't keep the player from the deck.
            if (CurrentMode == BBSMode.User && !recipe.IsGood && !recipe.IsOwn)
                yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestPostBulletinBoardGoodApi(level, recipe.RecipeId));
            Leave(s, new OrganizeParcel(new ModelDeck(recipe.Deck!).WithOwnPrints()));
        }
    }

    private IEnumerator CoDelete(StateStack s, ModelRecipe recipe)
    {
        SoundManager.PlayCommon("select");
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_RECIPE_DELETE_CONFIRM", [recipe.DeckName], isBlack: true);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestDeleteRecipe(level, recipe.RecipeId));
        _isOld = true;
    }

    /// <summary>The total cost of all copies that the player lacks and that can be crafted.</summary>
    private RequiredMaterialDialogArgv CreateRequiredMaterialDialogArgv_(ModelRecipe recipe)
    {
        var owned = CreateAbilityGroupPair_();
        CraftRecord?[] missing =
        [
            .. from card in recipe.Deck?.Cards ?? []
               where !card.IsFs
               let copies = Math.Max(0, card.Count - owned.GetValueOrDefault(card.AbilityGroupId))
               from cost in Enumerable.Repeat(card.IsCraftable ? CostOf(card) : null, copies)
               select cost,
        ];
        var costs = missing.OfType<CraftRecord>().Select(cost => new CraftData(cost, Model!.SpritePool));
        return new(Model!.LoadedLayerMap, Model.GetItemKit(), Model.MenuHeader, costs) { Uncraftable = missing.Count(cost => cost == null) };
    }

    private static CraftRecord? CostOf(ModelCard card) => GameData.CraftTable?.Records.Find(cost => cost.ClanId == card.ClanId && cost.Rarity == card.Rarity);
}
