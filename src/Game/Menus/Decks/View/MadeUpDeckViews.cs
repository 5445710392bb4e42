using Server.Common;

namespace Client.Scenes.Menus;

internal static class MadeUpDeckViews
{
    private static ModelDeck Deck => new(gv.Instance!.UserDeckList![0]);

    [MadeUp("Menus_DeckView")]
    private static void Own(StateStack s, IOpener from) =>
        LayerMenuDeckView.Open(s, from, new(from.Opener.Screens, from.Opener.Header, from.Opener.ItemKit, Deck, LayerMenuDeckView.DeckViewMode.Common));

    [MadeUp("Deck view of a recipe")]
    private static void Recipe(StateStack s, IOpener from)
    {
        var notice = new gv.Recipe { RecipeId = 1, UserName = "Halima", DeckName = "Lanterns", Comment = "Made with my sister", GoodCount = 214 };
        var recipe = new ModelRecipe(notice, new Dictionary<long, int>());
        var deck = Deck;
        recipe.SetDeck("Lanterns", deck.ClanId, deck.FsCardId, deck.CardId, deck.Trigger, 0, 0, 0);
        var (screens, header, kit) = (from.Opener.Screens, from.Opener.Header, from.Opener.ItemKit);
        var costs = new RequiredMaterialDialogArgv(screens, kit, header, MaterialHelper.Costs(deck.Cards, kit?.SpritePool));
        var argv = new DeckViewArgv(screens, header, kit);
        argv.Setup(recipe, costs, recipe.Comment, LayerCardMenuDeckBBSTop.BBSMode.User, false);
        LayerMenuDeckView.Open(s, from, argv);
    }
}
