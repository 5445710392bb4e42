using System.Text.RegularExpressions;

namespace Sixfold.LocalServer.Tests;

public partial class ExchangeTests
{
    private const long Gem = 101000000, MarketCoin = 500000101, Ticket = 400001001, OldTicket = 400001002, Tea = 500100001;

    /// <summary>An offer, how often it is taken, how much of it the player has, and its price; then the result.</summary>
    [Theory]
    [InlineData(1, 1, "500000101 10", 0, "500000101 -10, 400001001 1")]
    [InlineData(1, 3, "500000101 30", 0, "500000101 -30, 400001001 3")]
    [InlineData(1, 2, "500000101 19", 46, "")]
    [InlineData(1, 6, "500000101 90", 25, "")]
    [InlineData(1, 0, "500000101 90", 25, "")]
    [InlineData(2, 1, "101000000 0", 0, "101000000 -30, 500100001 1")]
    [InlineData(2, 995, "101000000 30000", 41, "")]
    [InlineData(2, 200, "101000000 0", 42, "")]
    [InlineData(3, 1, "500100002 998", 0, "101000000 -250, 400001001 3, 500100002 1, 102000000 1000")]
    [InlineData(4, 1, "105000000 99", 46, "")]
    [InlineData(999, 1, "101000000 0", 39, "")]
    [InlineData(4294967297, 1, "500000101 90", 39, "")]
    public void An_exchange_is_paid_and_given(long offer, int count, string held, int code, string trades)
    {
        // The things that every player starts with don't count.
        using var player = new Caller();
        var (item, more) = (long.Parse(held.Split(' ')[0]), long.Parse(held.Split(' ')[1]));
        player.Do(c =>
        {
            if (item != Gem) c.Pay(item, c.Owned(item));
            c.Give(item, more);
        });
        var answer = player.Ask<ExchangeItemResponse>(("PrizeExchangeId", offer), ("Count", count));
        Assert.Equal(code, (int)answer.ResultCode);
        if (code == 0) Assert.Equal(trades, string.Join(", ", answer.ItemTradeList.Select(trade => $"{trade.ObjectId} {trade.Count}")));
    }

    [Fact]
    public void Stocks_are_per_player_and_run_out()
    {
        using var player = new Caller($"{MarketCoin} 90");
        var (before, list) = (Stock(player), player.Ask<GetExchangeListResponse>());
        Assert.All(list.ExchangeList, offer => Assert.Contains(list.PrizeGroupList, prize => prize.PrizeGroupId == offer.PrizeGroupId));
        player.Ask<ExchangeItemResponse>(("PrizeExchangeId", 1), ("Count", 3));
        Assert.Equal((5, 2), (before, Stock(player)));
        player.Uuid = "fedcba9876543210fedcba9876543210";
        player.Login();
        Assert.Equal(5, Stock(player));
    }

    [Theory]
    [InlineData(7, 2, 0, 0, 1, 2)]
    [InlineData(7, 3, 0, 58, 7, 0)]
    [InlineData(9, 3, 998, 58, 9, 998)]
    [InlineData(7, 0, 0, 58, 7, 0)]
    public void Old_tickets_shrink_as_new_ones_come(long old, int count, long held, int code, long left, long after)
    {
        using var player = new Caller();
        player.Do(c =>
        {
            c.Pay(Ticket, c.Owned(Ticket));
            c.Give(OldTicket, old);
            c.Give(Ticket, held);
        });
        Assert.Equal(code, (int)player.Ask<ExchangePackTicketResponse>(("PackTicketExchangeId", 1), ("Count", count)).ResultCode);
        Assert.Equal((left, after), player.See(c => (c.Owned(OldTicket), c.Owned(Ticket))));
    }

    [Fact]
    public void A_hundred_thousand_packs_agree_with_the_shown_odds()
    {
        using var player = new Caller();
        var master = player.Server.Settings.Master;
        var (chance, drawn) = (new Random(1), new Dictionary<(long, int), int>());
        var parts = PackOdds.Of(master, 101);
        for (var pack = 0; pack < 100_000; pack++)
            foreach (var part in parts)
                for (var i = 0; i < part.Count; i++)
                {
                    var key = (part.Group, (int)master.Get<UnitTable>()[part.Draw(chance.NextDouble())]!.Rarity);
                    drawn[key] = drawn.GetValueOrDefault(key) + 1;
                }

        var shown = player.Ask<GetGachaProbabilityResponse>(("GachaId", 101)).GachaProbabilityList;
        Assert.Equal(7, shown.Length);
        foreach (var row in shown) Assert.Equal(row.Probability / 10000, drawn[(row.GachaGroupId, row.Rarity)] / 100_000.0 / parts.Single(part => part.Group == row.GachaGroupId).Count, 0.005);
        // One in twenty of the better cards is a special print.
        Assert.Equal(0.05, parts[1].Chances.Where(card => master.Get<UnitTable>()[card.Key]!.IsSp).Sum(card => card.Value), 0.0001);
    }

    [Fact]
    public void A_packs_page_lists_all_its_cards_and_the_odds_add_up()
    {
        using var player = new Caller();
        var odds = player.Ask<GetGachaProbabilityResponse>(("GachaId", 101)).GachaCardProbabilityList;
        Assert.All(odds.GroupBy(row => row.GachaGroupId), group => Assert.Equal(100, group.Sum(row => row.Probability) / 100, 1.0));
        using var page = new StreamReader(player.Server.Site.Open("/html/gacha/Gachadetails_000101")!);
        var text = page.ReadToEnd();
        var units = player.Server.Settings.Master.Get<UnitTable>();
        Assert.Equal(odds.Select(row => units[row.CardId]!).Where(card => !card.IsSp).DistinctBy(card => card.Id).Count(), Cards().Count(text));
        Assert.Null(player.Server.Site.Open("/html/gacha/Gachadetails_000999"));
    }

    private static int Stock(Caller player) => player.Ask<GetExchangeListResponse>().ExchangeList.Single(offer => offer.PrizeExchangeId == 1).StockCount;

    [GeneratedRegex("<tr><td>[^<]+<td>[0-3]<td>[0-9]+|<h2>[^<]+</h2><p>Grade [0-3], [0-9]+")]
    private static partial Regex Cards();
}
