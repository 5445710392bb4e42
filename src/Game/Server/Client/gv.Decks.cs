using Nexa;

namespace Server.Common;

/// <summary>The player's decks and those of the deck board.</summary>
public sealed partial class gv
{
    /// <summary>An index out of range stands for the first deck.</summary>
    public static UserDeck? GetDeckAtIndex(int index) =>
        Instance?.UserDeckList is { Count: > 0 } decks ? decks[index >= 0 && index < decks.Count ? index : 0] : null;
    public static bool ExistsDeckId(long id) => FindDeck(id) != null;
    /// <summary>If there is no such deck: the one that the player has put first, otherwise any.</summary>
    public static UserDeck? GetDeckAtDeckId(long id) =>
        FindDeck(id) ?? (GameData.GetUserDeckOrders() is [var first, ..] ? FindDeck(first) : null) ?? Instance?.UserDeckList?.FirstOrDefault();
    public static Recipe? GetRecipeAtRecipeId(long id) =>
        (id > 0 ? Instance?.RecipeList?.Find(recipe => recipe.RecipeId == id) : null) ?? Instance?.RecipeList?.FirstOrDefault();
    public static int GetUserItemCount(long itemId) => Instance?.UserItemList?.Find(item => item.ItemId == itemId)?.Count ?? 0;

    public void setUserDeckList(DeckRow[] rows)
    {
        UserDeckList?.ForEach(deck => Empty(deck.CardId, deck.Trigger));
        UserDeckList = Refill(UserDeckList, rows, row => Fill(new UserDeck(), row));
    }

    public void updateUserDeckList(DeckRow row, bool isDelete)
    {
        var decks = UserDeckList ??= [];
        var deck = decks.Find(deck => deck.DeckId == row.DeckId);
        if (!isDelete) Fill(deck ?? Added(decks, new UserDeck()), row);
        else if (deck != null) decks.Remove(deck);
    }

    /// <summary>Adds the first decks of these clans: the server has done the same, if there was room, but reports them only at the next login.</summary>
    internal void TakeFirstDecks(long[] clans)
    {
        foreach (var deck in clans.Select(clan => FirstDecks.Of(GameData.Master, clan)).OfType<DeckRow>())
            if ((UserDeckList?.Count ?? 0) < PlayerLimits.Decks) updateUserDeckList(deck, isDelete: false);
    }

    public void setRecipeList(RecipeRow[] rows) => RecipeList = Refill(Emptied(RecipeList), rows, row => Fill(new Recipe(), row));
    public void setMyRecipeList(RecipeRow[] rows) => MyRecipeList = Refill(Emptied(MyRecipeList), rows, row => Fill(new Recipe(), row));
    public void updateMyRecipe(RecipeRow row) =>
        Fill((MyRecipeList ??= []).Find(recipe => recipe.RecipeId == row.RecipeId) ?? Added(MyRecipeList, new Recipe()), row);

    public void deleteMyRecipe(long recipeId) => Remove(MyRecipeList, recipe => recipe.RecipeId == recipeId);

    /// <summary>A vote on the board was given or withdrawn.</summary>
    public void updateRecipe(long recipeId, int goodCount, bool isGood = true)
    {
        if (RecipeList?.Find(recipe => recipe.RecipeId == recipeId) is { } voted) (voted.GoodCount, voted.IsGood) = (goodCount, isGood);
    }

    public static UserDeck? FindDeck(long id) => Instance?.UserDeckList?.Find(deck => deck.DeckId == id);

    /// <summary>Shows a screen that has kept the record that it is out of date.</summary>
    private static void Empty(List<long> cards, List<long> triggers)
    {
        cards.Clear();
        triggers.Clear();
    }

    private static List<Recipe>? Emptied(List<Recipe>? recipes)
    {
        recipes?.ForEach(recipe => Empty(recipe.CardId, recipe.Trigger));
        return recipes;
    }

    private static UserDeck Fill(UserDeck deck, DeckRow row)
    {
        Empty(deck.CardId, deck.Trigger);
        deck.DeckId = row.DeckId;
        deck.DeckName = row.DeckName;
        deck.FightBGId = row.FightBGId;
        deck.SleeveId = row.SleeveId;
        deck.FightSkinId = row.FightSkinId;
        deck.ClanId = row.ClanId;
        deck.FsCardId = row.FsCardId;
        deck.CardId = [.. row.CardId];
        deck.Trigger = [.. row.Trigger];
        return deck;
    }

    private static Recipe Fill(Recipe recipe, RecipeRow row)
    {
        Empty(recipe.CardId, recipe.Trigger);
        recipe.RecipeId = row.RecipeId;
        recipe.UserName = row.UserName;
        recipe.DeckName = row.DeckName;
        recipe.ClanId = row.ClanId;
        recipe.FsCardId = row.FsCardId;
        recipe.CardId = [.. row.CardId];
        recipe.Trigger = [.. row.Trigger];
        recipe.PlayingTag = row.PlayingTag;
        recipe.BuildTag = row.BuildTag;
        recipe.ConceptTag = row.ConceptTag;
        recipe.TitleTag = row.TitleTag;
        recipe.Comment = row.Comment;
        recipe.GoodCount = row.GoodCount;
        recipe.IsGood = row.IsGood;
        recipe.CreationDate = row.CreationDate;
        return recipe;
    }
}
