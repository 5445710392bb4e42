/*
 * Checks the parcels that carry a menu scene's arguments: the defaults their constructors choose,
 * what they copy or share, and which scene they lead back to.
 */
using Client.Scenes.Menus;
using Client.Scenes.Parcels;

namespace Sixfold.Game.Framework.Tests;

public class PayloadTests
{
    [Fact]
    public void The_deck_list_knows_what_it_is_opened_for()
    {
        var plain = new DeckSelectParcel(DeckMode.Construction, false);
        Assert.Equal((DeckMode.Construction, 1, LayerCardMenuDeckBBSTop.BBSMode.User), (plain.DeckMode, plain.FightCount, plain.BBSMode));
        // The cast picks the constructor that takes a recipe; even a null recipe sets the mode to
        // RecipeCopy.
        var recipe = new DeckSelectParcel((ModelRecipe?)null, LayerCardMenuDeckBBSTop.BBSMode.Recommended);
        Assert.Equal((DeckMode.RecipeCopy, null, LayerCardMenuDeckBBSTop.BBSMode.Recommended), (recipe.DeckMode, recipe.RecipeDeck, recipe.BBSMode));
    }

    [Fact]
    public void The_deck_editor_works_on_a_copy()
    {
        var deck = new ModelDeck(11);
        deck.SetFsCard(1);
        var parcel = new OrganizeParcel(deck);
        // Changing the parcel's deck must leave the caller's at card 1. The clan id 11 is taken
        // from the deck, and choosing a deck by id afterwards drops the copy.
        parcel.Deck!.SetFsCard(9);
        Assert.Equal((1, 11, 0), (deck.FsCardId, parcel.SelectedClanId, new OrganizeParcel().SelectedDeckId));
        parcel.SetSelectedDeckId(5);
        Assert.Null(parcel.Deck);
    }

    [Fact]
    public void The_gem_shop_shares_what_its_scene_has_loaded()
    {
        // Built for its effect on the static world, in which the next line creates an object.
        new Stage();
        var model = new SceneObject("model").Add<ModelMenuBase>();
        var parcel = new GemDialogParcel(401);
        Assert.Equal((401, null), (parcel.DefaultShowItemId, parcel.LayerMap));
        // Setup replaces the item chosen in the constructor, 401 by 5, and takes over the model's
        // own layer map and kit.
        parcel.Setup(model, 5);
        Assert.Equal((5, model.LoadedLayerMap, model.GetItemKit()), (parcel.DefaultShowItemId, parcel.LayerMap, parcel.ItemKit));
    }

    [Theory]
    [InlineData(ModelMenuBase.HomeTopScene.Fight, typeof(FightTopParcel))]
    [InlineData(ModelMenuBase.HomeTopScene.Shop, typeof(ShopTopParcel))]
    [InlineData(ModelMenuBase.HomeTopScene.MyRoom, typeof(HomeTopParcel))]
    public void Events_lead_back_to_where_they_were_entered(ModelMenuBase.HomeTopScene from, Type back)
    {
        var parcel = new ElementalEventParcel(1);
        Assert.True(parcel.MenuTransitionData!.Parcel!.IsType(typeof(HomeTopParcel)));
        parcel.SetMenuTransitionData(from);
        Assert.True(parcel.MenuTransitionData.Parcel!.IsType(back));
        // The way back goes to the Home scene for each entry point, and just the parcel inside
        // differs. A transition made from a parcel finds its scene by the parcel's type.
        Assert.Equal((MenuScenes.Home, MenuScenes.ElementalEvent), (parcel.MenuTransitionData.MenuScene, new MenuTransitionData(new Parcel(parcel)).MenuScene));
    }
}
