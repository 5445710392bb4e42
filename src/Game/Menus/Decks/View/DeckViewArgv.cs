using Client.Scripts;
using static Client.Scenes.Menus.LayerMenuDeckView;

namespace Client.Scenes.Menus;

/// <summary>The deck or recipe to look at.</summary>
public sealed class DeckViewArgv(SceneLayerMap? layerMap, UIMenuHeader? header, ItemKit? itemKit, DeckViewMode mode = DeckViewMode.Common)
{
    public DeckViewArgv(SceneLayerMap? layerMap, UIMenuHeader? header, ItemKit? itemKit, ModelDeck deck, DeckViewMode mode)
        : this(layerMap, header, itemKit) => Setup(deck, mode);

    public SceneLayerMap? LayerMap { get; } = layerMap;
    public UIMenuHeader? Header { get; } = header;
    public ItemKit? ItemKit { get; } = itemKit;
    public IllustKit? IllustKit => ItemKit?.IllustKit;

    public long ClanId { get; private set; }
    public string DeckName { get; private set; } = "";
    public long SkinId { get; private set; }
    /// <summary>The lead unit first, if there is one.</summary>
    public ModelCard[] Cards { get; private set; } = [];
    public DeckViewMode Mode { get; private set; } = mode;

    // Only recipes have these.
    public ModelRecipe? Recipe { get; private set; }
    public RequiredMaterialDialogArgv? RequiredMaterialDialogArgv { get; private set; }
    public string Comment { get; private set; } = "";
    public LayerCardMenuDeckBBSTop.BBSMode DeckBBSMode { get; private set; }
    public bool IsOwnRecipe { get; private set; }
    public bool IsRecommended => Mode == DeckViewMode.RecipeCopy && DeckBBSMode == LayerCardMenuDeckBBSTop.BBSMode.Recommended;

    public void Setup(ModelDeck deck, DeckViewMode mode) => Setup(deck.ClanId, deck.DeckName, deck.SkinId, GetModelCards_(deck), mode);

    public void Setup(long clanId, string deckName, long skinId, ModelCard[] cards, DeckViewMode mode) =>
        (ClanId, DeckName, SkinId, Cards, Mode) = (clanId, deckName, skinId, cards, mode);

    public void Setup(
        ModelRecipe recipe, RequiredMaterialDialogArgv? requiredMaterialDialogArgv, string comment, LayerCardMenuDeckBBSTop.BBSMode currentMode,
        bool isOwnRecipe)
    {
        Setup(recipe.ClanId, recipe.DeckName, 0, recipe.Deck == null ? [] : GetModelCards_(recipe.Deck), DeckViewMode.RecipeCopy);
        (Recipe, RequiredMaterialDialogArgv, Comment, DeckBBSMode, IsOwnRecipe) = (recipe, requiredMaterialDialogArgv, comment, currentMode, isOwnRecipe);
    }

    /// <summary>Copies of the deck's cards: the view counts and marks them in its own way.</summary>
    private static ModelCard[] GetModelCards_(ModelDeck deck) => [.. deck.Cards.Select(card => new ModelCard(card, false, true))];
}
