namespace Sixfold.LocalServer.Tests;

public class MarketTests
{
    private const long Gem = 101000000, Scrap = 200000000;

    [Theory]
    [InlineData(1002, 1, 6, 100)]
    [InlineData(1002, 3, 18, 300)]
    [InlineData(1003, 1, 60, 900)]
    public void Each_pack_has_six_cards(long price, long count, int cards, long gems)
    {
        using var player = new Caller();
        var draw = Draw(player, price, count);
        Assert.Equal((cards, cards, cards), (draw.CardId.Length, draw.IsNew.Length, draw.IsMaterial.Length));
        Assert.Equal(-gems, draw.ItemTradeList.Single(trade => trade.ObjectId == Gem).Count);
        Assert.Equal(draw.IsMaterial.Count(material => !material), draw.ItemTradeList.Count(trade => trade.Type is 1100 or 1101));
        Assert.All(player.Login().UserCardList, card => Assert.InRange(card.Count, 1, 4));
    }

    [Fact]
    public void The_first_pack_of_the_day_is_cheap_once()
    {
        using var player = new Caller();
        Assert.Equal(ErrorCode.None, Draw(player, 1001, 1).ResultCode);
        Assert.Equal(0, player.Ask<GetGachaListResponse>().GachaCostList.Single(cost => cost.GachaCostId == 1001).StockCount);
        Assert.Equal(ErrorCode.Already_Finished_Event, Draw(player, 1001, 1).ResultCode);
        player.Now = player.Now.AddDays(1);
        Assert.Equal(ErrorCode.None, Draw(player, 1001, 1).ResultCode);
    }

    [Fact]
    public void Chances_add_up()
    {
        using var player = new Caller();
        var odds = player.Ask<GetGachaProbabilityResponse>(("GachaId", 101));
        foreach (var group in odds.GachaProbabilityList.GroupBy(row => row.GachaGroupId)) Assert.InRange(group.Sum(row => row.Probability), 9999, 10001);
        foreach (var group in odds.GachaCardProbabilityList.GroupBy(row => row.GachaGroupId)) Assert.InRange(group.Sum(row => row.Probability), 9990, 10010);
    }

    [Fact]
    public void Crafting_takes_all_or_nothing()
    {
        using var player = new Caller();
        var master = player.Server.Settings.Master;
        var (card, recipe) = (from unit in master.Get<UnitTable>().Records
                              from row in master.Get<CraftTable>().Records
                              where unit is { Rarity: 1, ClanId: 11, IsSp: false } && (row.ClanId, row.Rarity, row.SpCard) == (unit.ClanId, unit.Rarity, false)
                              select (unit.Id, row.Id)).First();
        var before = player.Login();
        var (scraps, owned) = (Count(before.UserMaterialList), before.UserCardList.FirstOrDefault(one => one.CardId == card)?.Count ?? 0);
        var room = 4 - owned;
        Assert.Equal(ErrorCode.Over_Limit_Possession, Craft((int)room + 1).ResultCode);
        Assert.Equal(scraps, Count(player.Login().UserMaterialList));
        if (room > 0) Assert.Equal(-20 * room, Craft((int)room).ItemTradeList.Where(trade => trade.ObjectId == Scrap).Sum(trade => trade.Count));
        var back = player.Ask<MaterializeCardResponse>(("CardId", new[] { card })).ItemTradeList;
        Assert.Equal([(card, -1L), (Scrap, 5L)], back.Select(trade => (trade.ObjectId, trade.Count)));

        CraftCardResponse Craft(int copies) => player.Ask<CraftCardResponse>(("CardId", Enumerable.Repeat(card, copies).ToArray()), ("CraftId", Enumerable.Repeat(recipe, copies).ToArray()));
        static long Count(LoginResponse.UserMaterialListParam[] materials) => materials.Single(material => material.MaterialId == Scrap).Count;
    }

    private static DrawGachaResponse Draw(Caller player, long price, long count) => player.Ask<DrawGachaResponse>(("GachaId", 101), ("Count", count), ("GachaCostId", price));
}
