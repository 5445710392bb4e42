using Server.Common;

namespace Client.Scenes.Menus;

internal static class MadeUpDeckViews
{
    private static ModelDeck Deck => new(gv.Instance!.UserDeckList![0]);

    [MadeUp("Menus_DeckView")]
    private static void Own(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, new(m.LoadedLayerMap, m.MenuHeader, m.GetItemKit(), Deck, LayerMenuDeckView.DeckViewMode.Common));

    [MadeUp("Deck view of a recipe")]
    private static void Recipe(StateStack s, SceneLayerBase from, ModelMenuBase m)
    {
        var recipe = new ModelRecipe(new gv.Recipe { RecipeId = 1, UserName = "Halima", DeckName = "Lanterns", Comment = "Made with my sister", GoodCount = 214 }, new Dictionary<long, int>());
        var deck = Deck;
        recipe.SetDeck("Lanterns", deck.ClanId, deck.FsCardId, deck.CardId, deck.Trigger, 0, 0, 0);
        var argv = new DeckViewArgv(m.LoadedLayerMap, m.MenuHeader, m.GetItemKit());
        argv.Setup(recipe, new(m.LoadedLayerMap, m.GetItemKit(), m.MenuHeader, MaterialHelper.Costs(deck.Cards, m.SpritePool)), recipe.Comment, LayerCardMenuDeckBBSTop.BBSMode.User, false);
        Show(s, from, m, argv);
    }

    private static void Show(StateStack s, SceneLayerBase from, ModelMenuBase m, DeckViewArgv argv) =>
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, from, m.LoadedLayerMap, "scenes/menus", "Menus_DeckView", true, true, m.ResultDialog, m.UICamera, argv);
}
