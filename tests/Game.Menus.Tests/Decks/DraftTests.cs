using Client.DataModel;
using Nexa;
using Server.Common;
using static Sixfold.Game.Menus.Tests.Binder;

namespace Sixfold.Game.Menus.Tests;

public class DraftTests
{
    private static DeckDraft Draft(string deck, string? owned = null)
    {
        Open(owned);
        return Load(deck);
    }

    private static DeckDraft Load(string deck)
    {
        var draft = new DeckDraft();
        var cards = Deck(deck);
        cards.SetClanId(11);
        draft.GetCardList(cards.ClanId);
        draft.GetDeckCards(cards);
        return draft;
    }

    /// <summary>Entries as the binder writes them; cards that are only planned with are in brackets.</summary>
    private static string Told(DeckDraft draft) => string.Join(' ', draft.DeckCards.Select(entry => entry.HasCard ? Name(entry) : $"({Name(entry)})"));

    private static string Name(DeckCardRecord entry)
    {
        var card = (from grade in "0123" from name in "abcdefABC" from print in new[] { "", "+" } select $"{grade}{name}{print}").First(card => Id(card) == entry.Id);
        return card + (entry.Count > 1 ? $"*{entry.Count}" : "") + "-cdsh"[entry.Trigger].ToString().Replace("-", "");
    }

    [Theory]
    [InlineData("1a*2", "1a*3", "1a", DraftAnswer.Added, "1a*3")]
    [InlineData("1a*3", "1a*3", "1a", DraftAnswer.NoneLeft, "1a*3 (1a)")]
    [InlineData("1a*2 1a+*2", "1a*4 1a+*4", "1a+", DraftAnswer.FourOfAName, "1a*2 1a+*2")]
    [InlineData("1a", "1a 1a+", "1a+", DraftAnswer.Added, "1a 1a+")]
    [InlineData("1a+", "1a+", "1a+", DraftAnswer.SpecialPrint, "1a+")]
    [InlineData("0a 1a", "0a 0b 1a", "0b", DraftAnswer.Added, "0b 1a")]
    [InlineData("0a", "0a", "0a", DraftAnswer.AlreadyLeads, "0a")]
    [InlineData("", "3a", "3a", DraftAnswer.Added, "3ac")]
    [InlineData("", "1f", "1f", DraftAnswer.NoSuchCard, "")]   // from another clan
    public void A_copy_goes_in_or_is_refused(string deck, string owned, string card, DraftAnswer answer, string after)
    {
        var draft = Draft(deck, owned);
        Assert.Equal((answer, answer), (draft.Ask(Id(card)), draft.AddCardToDeck(Id(card))));
        Assert.Equal(after, Told(draft));
    }

    [Fact]
    public void Developers_may_have_every_card_in_the_editor()
    {
        Assert.Single(Draft("", "1a").AllCardPool);
        DebugOptions.Switch("Card.ShowAllCard", true);
        Assert.Equal(4 * 8 * 2, Load("").AllCardPool.Count);
    }

    /// <summary>Special prints aren't lent.</summary>
    [Theory]
    [InlineData("1a+*4", "1a*2 1a+*3", "1a 1a+*3", DraftLoss.SpecialPrint)]
    [InlineData("1a+*4", "1a 1a+*2", "1a (1a) 1a+*2", DraftLoss.SpecialPrint)]
    [InlineData("1a+*4", "1a+*4", "1a+*4", DraftLoss.None)]
    public void Dissolved_copies_come_back_as_plain_ones(string deck, string owned, string after, DraftLoss loss)
    {
        var draft = Draft("", owned);
        Assert.Equal((loss, after), (draft.GetDeckCards(Deck(deck)), Told(draft)));
    }

    [Fact]
    public void A_name_has_one_trigger()
    {
        var draft = Draft("3a*2d 3a+ 3b*4h");
        Assert.Equal("3a*2d 3a+d 3b*4h", Told(draft));
        draft.SetTriggerForSameCardNameIdCard(Id("3a"), TriggerId.Stand);
        draft.AddCardToDeck(Id("3a+"));
        Assert.Equal("3a*2s 3a+*2s 3b*4h", Told(draft));
    }

    /// <summary>Whatever a player does, copies are neither lost nor made.</summary>
    [Fact]
    public void Nothing_is_lost_between_pool_and_deck()
    {
        var chance = new Random(7);
        var draft = Draft("0a 1a*4 2b*3 3c*4h");
        for (var i = 0; i < 2000; i++)
        {
            var card = draft.AllCardPool[chance.Next(draft.AllCardPool.Count)];
            switch (chance.Next(5))
            {
                case 0 or 1: draft.AddCardToDeck(card.Id); break;
                case 2: draft.RemoveCardToDeck(card.Id); break;
                case var kind when kind == 3 ? card.PossessCount < 4 : card.PossessCount > 0:
                    Own(card.Id, card.PossessCount + (kind == 3 ? 1 : -1));
                    draft.PossessionChanged(card.Id, dissolved: kind == 4);
                    break;
            }

            Assert.All(draft.AllCardPool, own => Assert.Equal(own.PossessCount, own.Count + draft.GetCardCountFromDeck(own.Id)));
            Assert.All(draft.DeckCards.GroupBy(entry => entry.Id), print => Assert.Equal(print.OrderByDescending(entry => entry.HasCard).DistinctBy(entry => entry.HasCard), print));
            Assert.All(draft.DeckCards.GroupBy(entry => entry.CardNameId), name => Assert.True(name.Sum(entry => entry.Count) <= 4));
        }
    }

    [Theory]
    [InlineData("", null, "")]
    [InlineData("0a 1a*2 1b", "0b 1a*4 1b 1c*4 1d*4", "0b 1a*4 1b 1c*4 1d*4")]     // cards already in the deck come first; the lead isn't owned
    [InlineData("0a", "0a+ 0b", "0a+")]                                              // another print of it becomes the lead
    [InlineData("2A*3", "2a*4", "2a*4")]                                             // borrowed sentinels are removed
    [InlineData("1A*2 1B*3 2C", "1A*2 1B*3 2C", "1A 1B*3")]                          // at most four sentinels, the rarest entries last
    public void Owned_cards_fill_a_deck(string deck, string? owned, string after)
    {
        var draft = Draft(deck, owned);
        DeckFiller.Fill(draft);
        if (owned == null) Assert.Equal((40, 4), (draft.DeckCardCount, draft.SentinelCountInDeck));
        else Assert.Equal(after, Told(draft));
    }

    /// <summary>Whatever the deck contained before.</summary>
    [Fact]
    public void A_possible_legal_deck_is_found()
    {
        var chance = new Random(3);
        for (var i = 0; i < 60; i++)
        {
            // A few of everything, and one grade that can be completed only with sentinels.
            var scarce = chance.Next(1, 4);
            var owned = string.Join(' ', from grade in "0123" from name in "abcdeABC" let copies = grade - '0' == scarce && name == 'e' ? 0 : grade - '0' == scarce && name == 'd' ? chance.Next(0, 3) : 4 where copies > 0 select $"{grade}{name}*{copies}");
            var before = string.Join(' ', Enumerable.Range(0, chance.Next(8)).Select(_ => $"{chance.Next(1, 4)}{"abcdeABC"[chance.Next(8)]}*{chance.Next(1, 5)}").DistinctBy(card => card[..2]));
            var draft = Draft(before, owned);
            DeckFiller.Fill(draft);
            var deck = new ModelDeck(0, "", 0, 0, 0, 11, draft.FsCardId, draft.CardId, draft.Trigger);
            deck.SetCanUseFightDeck();
            Assert.True(deck.CanUseFightDeck, $"{before} of {owned}: {Told(draft)}");
        }
    }

    [Theory]
    [InlineData("3a*4 3b*4 3c*4 3d", "3a*4h 3b*4c 3c*4c 3dc")]
    [InlineData("3a*3 3b*3 3c*3 3d*3 3e", "3a*3h 3b*3c 3c*3c 3d*3c 3eh")]
    [InlineData("3a*2h 3b*3h", "3a*2c 3b*3h")]
    [InlineData("3a*4h 3b*4c 3c*4c 3d*2c", "3a*4h 3b*4c 3c*4c 3d*2d")]
    [InlineData("3a*4h 3b*4d 3c*4d 3d*2d", "3a*4h 3b*4d 3c*4d 3d*2c")]
    public void Triggers_keep_their_limits(string deck, string after)
    {
        var draft = Draft(deck);
        TriggerSharer.Share(draft);
        Assert.Equal(after, Told(draft));
    }

    private static void Own(long cardId, int count)
    {
        var cards = gv.Instance!.UserCardList!.Where(card => card.CardId != cardId).Select(card => new LoginResponse.UserCardListParam { CardId = card.CardId, Count = card.Count }).ToList();
        if (count > 0) cards.Add(new() { CardId = cardId, Count = count });
        gv.Instance.setUserCardList([.. cards]);
    }
}
