using Client.DataModel.Tables;
using Server.Common;

namespace Sixfold.Game.Menus.Tests;

public class PackTests
{
    [Theory]
    // Rarities of the draw, the random numbers, then the light, the positions with shooting stars, and how many numbers were needed.
    [InlineData("1 2 1", "", "Normal", "", 0)]
    [InlineData("1 3 1", "0.8", "OnThunder", "", 1)]
    [InlineData("1 3 1", "0.81", "Normal", "", 1)]
    [InlineData("4 1 1", "0.7", "ToGolden", "", 1)]
    [InlineData("4 1 4 4", "0.7 0.7 0.71", "ToGolden", "2", 3)]
    [InlineData("4 1 4", "0.71 0.89 0.7 0.9", "OnThunder", "0", 4)]
    [InlineData("3 4", "0.71 0.95 0", "Normal", "1", 3)]
    public void The_light_promises_what_is_inside(string rarities, string drawn, string circle, string stars, int needed)
    {
        var numbers = drawn.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(n => float.Parse(n, System.Globalization.CultureInfo.InvariantCulture)).ToArray();
        var used = 0;
        var read = PackOmens.Read([.. rarities.Split(' ').Select(int.Parse)], new(0.7f, 0.2f, 0.8f, 0.7f), () => numbers[used++]);
        Assert.Equal((circle, stars, needed), ($"{read.Circle}", string.Join(' ', Enumerable.Range(0, read.Stars.Length).Where(i => read.Stars[i])), used));
    }

    [Fact]
    public void Copies_are_stacked_but_not_with_those_turned_into_material()
    {
        Binder.Open();
        var drawn = "1b 0a 1b+ 1b! 0b 1b".Split(' ').Select(card =>
        {
            var copy = new ModelDischargeCard(Binder.Id(card.TrimEnd('!', '+')), card.EndsWith('!'));
            copy.ModelCard.SetIsNew(card.EndsWith('+'));
            return copy;
        });
        Assert.Equal("RRR 0a*1, C 0b*1, C 1b*3+, C 1b*1!", string.Join(", ", LayerResultOpenPack.CountDuplicateCards_(drawn).Select(card =>
            $"{(Rarity)card.Rarity} {Name(card.Id)}*{card.Count}{(card.IsMaterial ? "!" : "")}{(card.ModelCard.IsNew ? "+" : "")}")));

        static string Name(long id) => new[] { "0a", "0b", "1b" }.Single(card => Binder.Id(card) == id);
    }

    [Theory]
    // What the player has, the price, the limit per purchase (0: ten), and how many packs that makes.
    [InlineData(10, 3, 0, 3)]
    [InlineData(40, 3, 0, 10)]
    [InlineData(40, 3, 5, 5)]
    [InlineData(2, 3, 0, 0)]
    [InlineData(40, 0, 0, 0)]
    public void Price_and_limit_cap_the_packs(int held, int price, int limit, int packs) => Assert.Equal(packs, PackOpenData.MaxCount(held, price, limit));

    [Theory]
    // Market coins, of which 99 fit; the packs opened at once, ten as a bundle; and whether some of their coins don't fit.
    [InlineData(98, 1, false)]
    [InlineData(99, 1, true)]
    [InlineData(97, 3, true)]
    [InlineData(89, 10, false)]
    [InlineData(90, 10, true)]
    public void A_full_purse_is_noticed_before_the_packs_are_paid(int coins, int packs, bool full)
    {
        const long Coin = 500000101;
        Binder.Open(null, new ItemRecord { Id = Coin, MaxPossession = 99 }, new GachaRecord { Id = 1, ChargePointItemId = Coin, ChargePointCount = 1 },
            new GachaCostRecord { Id = 1 }, new GachaCostRecord { Id = 2, DrawCount = 1, DisplayDrawCount = 10 });
        gv.Instance!.UserItemList = [new() { ItemId = Coin, Count = coins }];
        var opened = new PackOpenData();
        opened.SetOpenPackData(new(new() { GachaId = 1 }, null, [Price(1), Price(2)]), 0);
        opened.Choose(packs);
        Assert.Equal(full, opened.IsChargePointItemPossessionLimitOver);

        static Nexa.GetGachaListResponse.GachaCostListParam Price(long id) => new() { GachaCostId = id, Type = 0, ItemId = 0, Count = 0, LimitType = 0 };
    }

    [Theory]
    // Old tickets, how many make a new one, room for new ones, and how many are made.
    [InlineData(7, 3, 10, 2)]
    [InlineData(9, 3, 1, 1)]
    [InlineData(9, 3, 0, 0)]
    [InlineData(9, 0, 5, 0)]
    public void Old_tickets_become_new_ones(int held, int price, int room, int made) => Assert.Equal(made, ModelTicketExchange.MaxCount(held, price, room));

    [Theory]
    // As drawn, and by position in the packs, of which the first is seen last: + is new, ! is one too many.
    [InlineData("0a+ 0b! 1b", "1b 0b! 0a+")]
    [InlineData("0a+ 1b 0a 0b 0a!", "0a! 0b 0a+ 1b 0a")]
    [InlineData("0a+ 0b 1b 0b 1b 0a 0b 1b 0b 1b 0b 0a!", "0a+ 0b 1b 0b 1b 0b 0a! 1b 0b 1b 0b 0a")]
    public void A_stroke_ends_on_the_last_card_drawn_and_the_first_copy_seen_is_new(string drawn, string seen)
    {
        Binder.Open();
        var cards = drawn.Split(' ');
        var shown = ModelDischargeCard.Shown([.. cards.Select(card => Binder.Id(card.TrimEnd('+', '!')))], [.. cards.Select(card => card.EndsWith('!'))], [.. cards.Select(card => card.EndsWith('+'))]);
        Assert.Equal(seen.Split(' ').Select(card => (Binder.Id(card.TrimEnd('+', '!')), card.EndsWith('!'), card.EndsWith('+'))), shown.Select(card => (card.Id, card.IsMaterial, card.ModelCard.IsNew)));
    }

    [Theory]
    // Hundredths of a percent. For packs a fraction is rounded up, for an event's draw it is dropped.
    [InlineData("1234", "12.34%", "12.34%")]
    [InlineData("1234.2", "12.35%", "12.34%")]
    [InlineData("0.5", "0.01%", "0%")]
    [InlineData("7000", "70%", "70%")]
    [InlineData("", "0%", "0%")]
    [InlineData("100 200", "0%", "0%")]
    public void Odds_are_shown_in_percent(string odds, string ofPack, string ofEvent)
    {
        double[] rows = [.. odds.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(n => double.Parse(n, System.Globalization.CultureInfo.InvariantCulture))];
        Assert.Equal([ofPack, ofEvent], new UIDischargeRates[] { new UIPackDischargeRateDetail(), new Client.Scenes.Menus.ClanEvent.UIClanEventOpenPackProbability() }.Select(table => UIPackDischargeRateContent.TextOf(table.GetChangeRate(rows))));
    }
}
