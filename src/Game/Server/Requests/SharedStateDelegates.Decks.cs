using Client.Scenes.Menus;
using Nexa;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests for decks, cards and the deck board.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateSaveDeck(StateStack s, ModelDeck deck) => PushUpdateDeck(s, deck, deck.DeckName, deck.SkinId, deck.SleeveId, deck.FightBgId);
    public static void PushStateDeleteDeck(StateStack s, ModelDeck deck) =>
        PushUpdateDeck(s, deck, deck.DeckName, deck.SkinId, deck.SleeveId, deck.FightBgId, isDelete: true);
    public static void PushStateRenameDeck(StateStack s, ModelDeck deck, string name) =>
        PushUpdateDeck(s, deck, name, deck.SkinId, deck.SleeveId, deck.FightBgId);
    public static void PushStateUpdateSupply(StateStack s, ModelDeck deck, long skinId, long sleeveId, long playmatId) =>
        PushUpdateDeck(s, deck, deck.DeckName, skinId, sleeveId, playmatId);

    public static void PushStateRequestCraftCardApi(StateStack s, long cardId, long craftId) => PushStateRequestCraftCardApi(s, [cardId], [craftId]);
    public static void PushStateRequestCraftCardApi(StateStack s, long[] cardId, long[] craftId) => Push(s, () => WebAPI.craftCard(cardId, craftId));
    public static void PushStateRequestMaterializeCardApi(StateStack s, long cardId) => Push(s, () => WebAPI.materializeCard([cardId]));

    public static void PushStateRequestGetRecipeListApi(
        StateStack s, long clanId, int startYear, int startMonth, int startDay, int endYear, int endMonth, int endDay) =>
        Push(s, () => WebAPI.getRecipeList(clanId, 0, 0, 0, startYear, startMonth, startDay, endYear, endMonth, endDay));
    public static void PushStateRequestPostRecipeApi(StateStack s, long deckId, string comment) => PushStateRequestPostRecipeApi(s, 0, deckId, comment);
    /// <param name="s">The screen's stack.</param>
    /// <param name="recipeId">The player's recipe that this one replaces; 0 for a new one.</param>
    /// <param name="deckId">The deck to publish.</param>
    /// <param name="comment">The player's comment on it.</param>
    public static void PushStateRequestPostRecipeApi(StateStack s, long recipeId, long deckId, string comment) =>
        Push(s, () => WebAPI.postRecipe(recipeId, deckId, 0, 0, 0, comment, false));
    public static void PushStateRequestDeleteRecipe(StateStack s, long recipeId) =>
        Push(s, ApiRules.DeleteRecipe, () => WebAPI.postRecipe(recipeId, 0, 0, 0, 0, "", true));

    private static void PushUpdateDeck(StateStack s, ModelDeck deck, string name, long skinId, long sleeveId, long playmatId, bool isDelete = false) =>
        PushStateRequestUpdateDeckApi(s, deck.DeckId, name, playmatId, sleeveId, skinId, deck.ClanId, deck.FsCardId, deck.CardId, deck.Trigger, isDelete, 0, 0);
}
