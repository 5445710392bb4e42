using System.Globalization;

namespace Sixfold.LocalServer.Api;

/// <summary>The player's decks, and codes for sharing a copy. A saved deck may break the rules and contain cards that aren't owned.</summary>
internal static class DeckBox
{
    private const int CodesFrom = 10_000_000, CodesBelow = 100_000_000, CodesADay = 100;

    /// <summary>How often the player has saved a deck. A player guided to a first deck needn't save it again when a quest asks for it.</summary>
    [Standing(Deed.SaveDeck)] private static int Saves(Call c) => c.Doc<Decks>().Saves;

    /// <summary>Saves a deck; 0 makes a new one. Renaming a deck or changing its looks also sends the whole deck.</summary>
    public static UpdateDeckResponse UpdateDeck(
        Call c, long DeckId, [Longest(PlayerLimits.DeckName)] string DeckName, long FightBGId, long SleeveId, long FightSkinId, long ClanId,
        long FsCardId, long[] CardId, long[] Trigger, bool IsDelete, long RecipeId, long SampleRecipeId)
    {
        if (CardId.Length > PlayerLimits.CardsOfDeck) throw c.Refuse(ErrorCode.Limit_Over_Deck_Card_Count);
        if (CardId.Length != Trigger.Length) throw c.Refuse(ErrorCode.Invalid_Argument);
        var decks = c.Doc<Decks>();
        var deck = decks.All.Find(deck => deck.Id == DeckId);
        if (IsDelete)
        {
            if (deck != null) decks.All.Remove(deck);
            return new() { UserDeck = (deck ?? new() { Id = DeckId }).Row<UpdateDeckResponse.UserDeckParam>(), IsDelete = true };
        }

        if (deck == null && decks.All.Count >= PlayerLimits.Decks) throw c.Refuse(ErrorCode.Limit_Over_Deck_Count);
        deck ??= decks.Add(new());
        (deck.Name, deck.Ground, deck.Sleeve, deck.Skin, deck.Clan, deck.First, deck.Cards, deck.Triggers) =
            (DeckName, FightBGId, SleeveId, FightSkinId, ClanId, FsCardId, CardId, Trigger);
        deck.Sort();
        decks.Saves++;
        return new() { UserDeck = deck.Row<UpdateDeckResponse.UserDeckParam>() };
    }

    /// <summary>Makes a code for a deck, digits only: the field where it is entered expects a number.</summary>
    public static CreateDeckCodeResponse CreateDeckCode(Call c, long DeckId)
    {
        // Each code stays in the store: nobody may fill the disk with them.
        if (c.Doc<Decks>().All.Find(deck => deck.Id == DeckId) is not { } deck || ++c.Today<TodaysPosts>().Codes > CodesADay) return new();
        string code;
        do code = c.Chance.Next(CodesFrom, CodesBelow).ToString(CultureInfo.InvariantCulture); while (c.Shared<SharedDeck>(code).Until > c.Now);
        (c.Shared<SharedDeck>(code).Deck, c.Shared<SharedDeck>(code).Until) = (deck, c.Now.AddDays(PlayerLimits.DaysOfDeckCode));
        return new() { DeckCode = code };
    }

    public static InputDeckCodeResponse InputDeckCode(Call c, string DeckCode)
    {
        var shared = c.Shared<SharedDeck>(DeckCode);
        if (shared.Until <= c.Now) throw c.Refuse(ErrorCode.Not_Found_Deck_Code);
        return new() { UserDeck = shared.Deck.Row<InputDeckCodeResponse.UserDeckParam>() };
    }
}
