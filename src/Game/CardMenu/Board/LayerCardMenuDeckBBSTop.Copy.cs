using Client.DataModel.Tables;
using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A notice that was touched: looked at, copied with a vote, or taken down.</summary>
public sealed partial class LayerCardMenuDeckBBSTop
{
    private StateStackResult StateCopyRecipe_(StateStack s)
    {
        var record = (RecipeRecordBase)s.Extra!;
        var recipe = record.Recipe;
        switch (s.Phase++)
        {
            case 0:
                SoundManager.PlayCommon("select");
                var argv = new DeckViewArgv(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit());
                argv.Setup(recipe, CreateRequiredMaterialDialogArgv_(recipe), recipe.Comment, CurrentMode, recipe.IsOwn);
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model.LoadedLayerMap, "scenes/menus", "Menus_DeckView", true, true, Model.ResultDialog, Model.UICamera, argv);
                break;
            // No room for another deck: one of the player's own is to be written over, and gives the vote then.
            case 1 when Model!.ResultDialogButtonId == DialogButtonId.Button1:
                s.Pull();
                Leave(s, new DeckSelectParcel(recipe, CurrentMode));
                break;
            case 1 when Model!.ResultDialogButtonId == DialogButtonId.Button2 && CurrentMode == BBSMode.User && !recipe.IsGood && !recipe.IsOwn:
                SharedStateDelegates.PushStateRequestPostBulletinBoardGoodApi(s, recipe.RecipeId);
                break;
            case 1 when Model!.ResultDialogButtonId == DialogButtonId.Button2:
                TakeAlong(s, recipe);
                break;
            case 2 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            // A vote that failed keeps nobody from the deck.
            case 2:
                TakeAlong(s, recipe);
                break;
            default:
                Model!.ResultDialog.ResetResult();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>Into the deck editor, as a new deck.</summary>
    private void TakeAlong(StateStack s, ModelRecipe recipe)
    {
        s.Pull();
        Leave(s, new OrganizeParcel(recipe.Deck!));
    }

    private StateStackResult StateDelete_(StateStack s)
    {
        var recipe = ((RecipeRecordBase)s.Extra!).Recipe;
        switch (s.Phase++)
        {
            case 0:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_RECIPE_DELETE_CONFIRM", [recipe.DeckName], isBlack: true);
                break;
            case 1 when Model!.ResultDialogButtonId == DialogButtonId.Button2:
                SharedStateDelegates.PushStateRequestDeleteRecipe(s, recipe.RecipeId);
                break;
            case 2 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 2:
                _isOld = true;
                s.Pull();
                break;
            default:
                Model!.ResultDialog.ResetResult();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>What all copies cost that the player lacks, and that can be made.</summary>
    private RequiredMaterialDialogArgv CreateRequiredMaterialDialogArgv_(ModelRecipe recipe)
    {
        var owned = CreateAbilityGroupPair_();
        var costs = recipe.Deck?.Cards.Where(card => card is { IsFs: false, IsShowList: true })
            .SelectMany(card => Enumerable.Repeat(CostOf(card), Math.Max(0, card.Count - owned.GetValueOrDefault(card.AbilityGroupId)))).OfType<CraftRecord>()
            .Select(cost => new CraftData(cost, Model!.SpritePool));
        return new(Model!.LoadedLayerMap, Model.GetItemKit(), Model.MenuHeader, costs ?? []);
    }

    private static CraftRecord? CostOf(ModelCard card) => GameData.CraftTable?.Records.Find(cost => cost.ClanId == card.ClanId && cost.Rarity == card.Rarity);
}
