using Client.DataModel;
using Server.Common;
using Sixfold.Tests.Data;
using static Sixfold.Game.Menus.Tests.Binder;

namespace Sixfold.Game.Menus.Tests;

public class DeckTests
{
    private const string One = "1a*4 1b*4 1c*4 1d", Two = "2a*4 2b*4 2c*4 2d", Three = "3a*4h 3b*4c 3c*4d 3d*1s";
    private static readonly string[] Rules =
    [
        "OVER_CARD_COUNT", "UNDER_CARD_COUNT", "INVALID_GRADE_CARD_COUNT", "EMPTY_FS", "OVER_SENTINEL_COUNT", "OVER_HEAL_TRIGGER_COUNT", "OVER_CRITICAL_TRIGGER_COUNT",
        "OVER_DRAW_TRIGGER_COUNT", "OVER_STAND_TRIGGER_COUNT", "CONTAINS_NOT_HAS_CARD",
    ];

    /// <summary>Texts are the first word of their rule other than "over", and its number.</summary>
    [Theory]
    [InlineData($"0a {One} {Two} {Three}", "")]
    [InlineData("", "UNDER_CARD GRADE13 EMPTY_FS")]
    [InlineData($"{One} {Two} {Three}", "UNDER_CARD EMPTY_FS")]
    [InlineData($"0a {One} 1e {Two} {Three}", "CARD GRADE13")]
    [InlineData($"0a 1A*4 1b*4 1c*4 1d 2A 2b*4 2c*4 2d*4 {Three}", "SENTINEL4")]
    [InlineData($"0a {One} {Two} 3a*4h 3b*4h 3c*4h 3d*1h", "HEAL4")]
    [InlineData($"0a {One} {Two} 3a*4c 3b*4c 3c*1c 3d*4s", "")]
    [InlineData($"0a {One} {Two} 3a*4c 3b*4c 3c*2c 3d*3s", "CRITICAL9")]
    public void Broken_rules_are_listed_in_order(string cards, string told)
    {
        Open(null, [.. Rules.Select(rule => Rows.Text("MENUS_DECKNOTEDIALOG_" + rule, rule.Replace("OVER_", "").Replace("INVALID_", "").Replace("_COUNT", "").Replace("_TRIGGER", "").Replace("GRADE_CARD", "GRADE") + "{0}"))]);
        var deck = Deck(cards);
        Assert.False(deck.CanUseFightDeck);
        deck.SetCanUseFightDeck();
        Assert.Equal(told, string.Join(' ', deck.ErrorTexts ?? []).Replace("{0}", ""));
        Assert.Equal((told == "", told == ""), (deck.CanUseFightDeck, deck.ErrorTexts == null));
    }

    [Theory]
    [InlineData("0a 1a*4", "0a 1a*4", 0)]
    [InlineData("0a 1a*2", "1a", 2)]
    [InlineData("1a*3 1b 1a*2", "1a*4 1b", 1)]             // two entries of one card share the owned copies
    [InlineData("1a*2 1a+*2", "1a*4", 2)]                  // another print doesn't help
    public void Missing_copies(string cards, string owned, int missing)
    {
        Open(owned);
        var deck = Deck(cards);
        deck.SetCanUseFightDeck();
        Assert.Equal((missing, missing > 0), (deck.NotHasCardCount, deck.ContainsNotHasCard));
    }

    [Theory]
    [InlineData("0a 1a*4 3a*2h", "0a+ 1a*2 1a+*2 3a+*4", "0a+ 1a*2 1a+*2 3a+*2")]
    [InlineData("0a 1a*4", "0a 0a+ 1a 1a+ 1b*4", "0a 1a*3 1a+")]   // cards that the player doesn't own stay missing
    public void A_copied_deck_uses_the_prints_its_player_owns(string sent, string owned, string copied)
    {
        Open(owned);
        var deck = Deck(sent).WithOwnPrints();
        Assert.Equal(Deck(copied).Cards.Select(card => (card.Id, card.Count)), deck.Cards.Select(card => (card.Id, card.Count)));
        Assert.All(deck.Cards, card => Assert.Equal(card.Grade == 3 ? (byte)TriggerId.Heal : 0, card.Trigger));
    }

    [Fact]
    public void Copies_become_entries_and_copies_again()
    {
        Open();
        var deck = new ModelDeck();
        deck.SetFsCard(Id("0b"));
        deck.SetCard([Id("2a"), Id("2a"), Id("1b"), Id("1b+"), 0, Id("3a")], [1, 2, 0, 0, 0, 4]);
        Assert.Equal([(Id("0b"), 1, 0), (Id("1b"), 1, 0), (Id("1b+"), 1, 0), (Id("2a"), 2, 2)], deck.Cards.Select(card => (card.Id, card.Count, (int)card.Trigger)));
        Assert.Equal([Id("1b"), Id("1b+"), Id("2a"), Id("2a")], deck.CardId);
        Assert.Equal([0, 0, 2, 2], deck.Trigger);

        deck.SetCard(null, null);
        deck.SetFsCard(Id("0c"));
        Assert.Equal((Id("0c"), 4), (deck.FsCardId, deck.Cards.Count));
        var copy = new ModelDeck(deck);
        deck.ResetCard();
        deck.SetFsCard(0);
        Assert.Equal((0, 4, Id("0c")), (deck.Cards.Count, copy.Cards.Count, copy.FsCardId));
    }

    /// <summary>Arranging the decks of one clan leaves those of others where they are.</summary>
    [Theory]
    [InlineData("", "", "1 2 3 4 5")]
    [InlineData("3 1", "", "3 1 2 4 5")]                   // new ones are added at the end
    [InlineData("5 4 9 3 2 1", "", "5 4 3 2 1")]           // deck 9 no longer exists
    [InlineData("5 4 3 2 1", "1 3 5", "1 4 3 2 5")]
    public void Decks_keep_the_players_order(string stored, string listed, string after)
    {
        Open();
        gv.Instance!.UserDeckList = [.. Enumerable.Range(1, 5).Select(id => new gv.UserDeck { DeckId = id })];
        GameData.SetUserDeckOrders(Ids(stored));
        if (listed != "") DeckOrders.Arrange(Ids(listed));
        Assert.Equal(Ids(after), DeckOrders.All);
    }

    /// <summary>Of three decks the player has put the third one first.</summary>
    [Theory]
    [InlineData(FightType.Friend, 2, 2)]
    [InlineData(FightType.Friend, 9, 3)]    // it no longer exists
    [InlineData(FightType.Rank, 2, 3)]      // it was used in another kind of fight
    [InlineData(FightType.None, 2, 2)]      // older versions stored one for all fights
    public void A_friends_table_offers_the_deck_last_used_there(FightType kind, long last, long lies)
    {
        Open();
        gv.Instance!.UserDeckList = [.. Ids("1 2 3").Select(id => new gv.UserDeck { DeckId = id })];
        GameData.SetUserDeckOrders([3, 1, 2]);
        GameData.SetLastSelectedDeckId(kind, last);
        Assert.Equal(lies, RoomFightUtil.GetFirstUserDeck()?.DeckId);
    }

    private static long[] Ids(string ids) => [.. ids.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(long.Parse)];
}
