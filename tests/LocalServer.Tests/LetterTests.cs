namespace Sixfold.LocalServer.Tests;

public class LetterTests
{
    private const long Gem = 101000000, Tea = 500100001, Ticket = 400001001, Card = 11201091011, Scrap = 200000000, Lantern = 500300005;

    /// <summary>What the player had, what arrives, and the result.</summary>
    [Theory]
    [InlineData(Gem, 0, 50, 0, 50, true, 0)]
    [InlineData(Tea, 999, 1, 41, 999, false, 0)]
    [InlineData(Tea, 990, 20, 41, 990, false, 0)]
    [InlineData(Tea, 990, 9, 0, 999, true, 0)]
    [InlineData(Card, 3, 1, 0, 4, true, 0)]
    [InlineData(Card, 3, 3, 0, 4, true, 2)]
    [InlineData(Card, 4, 1, 0, 4, true, 1)]
    public void A_gift_is_taken_whole_or_waits(long item, long held, long count, int code, long after, bool taken, int melted)
    {
        using var player = new Caller();
        player.Do(c =>
        {
            c.Pay(item, c.Owned(item));
            c.Give(item, held);
            c.Send(103, "Here you are.", item, count);
        });
        var letter = player.Ask<GetPresentListResponse>().UserPresentList.Single();
        Assert.Equal(("Wren: Here you are.", item, count), (letter.Caption, letter.ObjectId, letter.Count));
        var answer = Take(player, letter.PresentId);
        Assert.Equal((code, after), ((int)answer.ResultCode, player.See(c => c.Owned(item))));
        Assert.Equal(taken ? 0 : 1, player.Ask<SyncHomeResponse>().PresentCount);
        Assert.Equal(taken ? 1 : 0, player.Ask<GetReceivedPresentListResponse>().ReceivePresentList.Length);
        if (taken) Assert.Equal(melted > 0, answer.MaterialInfo.Any(material => material.ItemId == Scrap && material.Count % melted == 0));
    }

    /// <summary>A player can hold at most 999 cups: a letter with more could never be opened.</summary>
    [Fact]
    public void A_calls_surplus_comes_in_one_letter_per_item()
    {
        using var player = new Caller();
        player.Do(c =>
        {
            foreach (var thing in new[] { Scrap, Tea }) c.Give(thing, c.Room(thing));
            foreach (var (thing, count) in new[] { (Scrap, 5), (Tea, 600), (Scrap, 10), (Tea, 399), (Tea, 1), (Scrap, 5) }) c.Give(thing, count);
        });
        player.Do(c => c.Give(Scrap, 7));
        Assert.Equal([(Scrap, 20), (Tea, 999), (Tea, 1), (Scrap, 7)], player.See(c => c.Letters.Select(letter => (letter.Item, letter.Count)).ToArray()));
    }

    [Fact]
    public void What_fits_is_taken_and_the_rest_stays()
    {
        using var player = new Caller();
        player.Do(c =>
        {
            c.Give(Tea, 994);
            foreach (var (item, days) in new[] { (Gem, 30), (Tea, 30), (Gem, 3), (Ticket, 30) }) c.Send(101, "LETTER_WELCOME_BACK", item, 1, days);
        });
        player.Now = player.Now.AddDays(3);
        var waiting = player.Ask<GetPresentListResponse>().UserPresentList;
        Assert.Equal([Ticket, Tea, Gem], waiting.Select(present => present.ObjectId));
        Assert.Equal("Pell: There you are! We kept your lamp lit.", waiting[0].Caption);
        var answer = Take(player, 1, 2, 3, 4, 4, 77);
        Assert.Equal((2, true, 1), (answer.ReceiveCount, answer.IsOverCount, answer.PresentCount));
        Assert.Equal([Gem, Ticket], answer.ReceivePresentList.Select(present => present.ObjectId));
        Assert.Equal([Tea], answer.UserPresentList.Select(present => present.ObjectId));
        Assert.Equal(ErrorCode.Not_Receive_Present, Take(player, 1).ResultCode);
    }

    [Fact]
    public void What_doesnt_fit_comes_by_letter()
    {
        using var player = new Caller();
        player.Do(c => c.Give(Tea, 1000));
        Assert.Equal((Tea, 6), player.Ask<GetPresentListResponse>().UserPresentList.Select(present => (present.ObjectId, present.Count)).Single());
    }

    /// <summary>A pass for ten days, checked after this many days. A letter waits for thirty.</summary>
    [Theory]
    [InlineData(0, 50, true)]
    [InlineData(1, 100, true)]
    [InlineData(9, 600, true)]
    [InlineData(10, 600, false)]
    [InlineData(40, 550, false)]
    public void A_pass_brings_daily_gems_and_a_welcome_after_an_absence(int days, int gems, bool runs)
    {
        using var player = new Caller();
        player.Do(c => Visits.ExtendPass(c, 10));
        player.Ask<SyncHomeResponse>();
        player.Now = player.Now.AddDays(days);
        // A window that was open all the time makes other calls first.
        player.Ask<GetInviteRoomFightListResponse>();
        var home = player.Ask<SyncHomeResponse>();
        player.Ask<SyncHomeResponse>();
        Assert.Equal(runs, home.IsActiveDailyPass);
        Assert.Equal(gems, Gifts(player));
    }

    [Fact]
    public void Things_whose_time_has_passed_are_exchanged_once()
    {
        using var player = new Caller($"{Lantern} 3");
        Assert.Equal([(Lantern, -3L)], player.Ask<CallAutoExchangeResponse>().ItemTradeList.Select(trade => (trade.ObjectId, trade.Count)));
        Assert.Empty(player.Ask<CallAutoExchangeResponse>().ItemTradeList);
        Assert.Equal(30, Gifts(player));
    }

    [Fact]
    public void The_daily_card_follows_the_weekday_and_its_stamps_go_on()
    {
        using var player = new Caller();
        var master = player.Server.Settings.Master;
        master.Get<LoginBonusDateTable>().Records.Clear();
        master.Get<LoginBonusTable>().Records.Clear();
        master.Get<LoginBonusDateTable>().Append([.. Enumerable.Range(1, 7).Select(id => new LoginBonusDateRecord { Id = id, LoginBonusType = 1, LoginBonusGroupId = 1, StartDate = "2026/01/01", EndDate = "2027/01/01" })]);
        master.Get<LoginBonusTable>().Append([new() { Id = 1, LoginBonusGroupId = 1, Day = 1, ItemGroupId = 1 }, new() { Id = 2, LoginBonusGroupId = 1, Day = 2, ItemGroupId = 1 }]);
        master.Get<ItemGroupTable>().Append([new() { Id = 1, ItemGroupId = 1, ItemId = Gem, Count = 10 }]);
        // June 1 is a Monday, and its first login was without a card.
        foreach (var (days, card, stamps) in new[] { (1, 2, 1), (1, 3, 2), (4, 7, 3), (1, 1, 4) })
        {
            player.Now = player.Now.AddDays(days);
            var bonus = player.Ask<SyncHomeResponse>().UserLoginBonusList.Single();
            Assert.Equal((card, stamps), (bonus.LoginBonusId, bonus.Days));
        }
    }

    [Fact]
    public void A_card_for_a_short_time_comes_back_empty()
    {
        using var player = new Caller { Now = new(2026, 12, 24, 12, 0, 0) };
        int[] Stamps() => [.. player.Ask<SyncHomeResponse>().UserLoginBonusList.Where(bonus => bonus.Type == 2).Select(bonus => bonus.Days)];
        var days = Enumerable.Range(0, 7).Select(_ =>
        {
            var stamps = Stamps();
            player.Now = player.Now.AddDays(1);
            return stamps.Sum();
        }).ToArray();
        Assert.Equal([1, 2, 3, 4, 5, 0, 0], days);
        player.Now = new(2028, 12, 24, 12, 0, 0);
        Assert.Equal([1], Stamps());
    }

    [Fact]
    public void A_birthday_card_starts_over_each_year()
    {
        using var player = new Caller();
        player.Do(c => c.Player.Birth = 199007);
        int[] Days(int year)
        {
            player.Now = new(year, 7, 3, 12, 0, 0);
            return [.. player.Ask<SyncHomeResponse>().UserLoginBonusList.Where(bonus => bonus.Type == 4).Select(bonus => bonus.Days)];
        }

        Assert.Equal([1, 1], [.. Days(2026), .. Days(2027)]);
    }

    private static ReceivePresentResponse Take(Caller player, params long[] ids) => player.Ask<ReceivePresentResponse>(("PresentIds", ids));
    private static int Gifts(Caller player) => player.Ask<GetPresentListResponse>().UserPresentList.Sum(present => present.Count);
}
