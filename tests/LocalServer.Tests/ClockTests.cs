namespace Sixfold.LocalServer.Tests;

/// <summary>A machine whose clock is wrong for a while.</summary>
public sealed class ClockTests
{
    [Theory]
    [InlineData(40)]
    [InlineData(400)]
    [InlineData(-400)]
    public void A_corrected_clock_leaves_everything_as_it_was(int days)
    {
        using var player = Legend();
        var (start, before) = (player.Now, State(player));
        for (var time = 0; time < 3; time++)
        {
            player.Now = start.AddDays(days).AddMinutes(time);
            Visit(player);
            player.See(c => c.Run(Periods.SeasonEvent(c.Master, c.Now)!).HasJoined = true);
            player.Now = start.AddMinutes(10 + time);
            Visit(player);
            Assert.Equal(before, State(player));
        }
    }

    [Fact]
    public void A_clock_that_stays_ends_the_season_once()
    {
        using var player = Legend();
        var start = player.Now;
        foreach (var days in new[] { 100, 0, 100 })
        {
            player.Now = start.AddDays(days);
            Visit(player);
            Assert.Equal(days == 100 && player.See(Prizes) == 0, player.See(c => c.Letters.Any(letter => letter.Line == "Soon")));
            player.Now = start.AddDays(days).AddMinutes(11);
            Visit(player);
            Assert.Equal((3, 0), (player.See(Prizes), player.See(c => c.Letters.Count(letter => letter.Line == "Soon"))));
        }
    }

    [Fact]
    public void Letters_sent_while_the_clock_was_behind_stay_once_it_is_right()
    {
        using var player = new Caller(null, [], mayClockErr: true);
        player.Do(c => c.Did(Deed.OpenPack, 3));
        var start = player.Now;
        player.Now = start.AddDays(-400);
        Visit(player);
        player.Now = start.AddMinutes(1);
        Visit(player);
        Assert.Contains(player.See(c => c.Letters.ToArray()), letter => letter.Line == "LETTER_MISSIONS");
    }

    [Theory]
    [InlineData(42)]
    [InlineData(0)]
    public void Event_missions_are_paid_once_after_days_away_or_a_clock_error(int stays)
    {
        using var player = new Caller(null, [], "full", mayClockErr: true);
        player.Do(c => c.Did(Deed.OpenPack, 3));
        var start = player.Now;
        player.Now = start.AddDays(42);
        Visit(player);
        player.Do(c => c.Did(Deed.OpenPack));
        player.Now = start.AddDays(stays).AddMinutes(11);
        Visit(player);
        Assert.Single(player.See(c => c.Letters.ToArray()), letter => letter.Line == "LETTER_EVENT_MISSIONS");
    }

    [Theory]
    [InlineData(40, 121, 300)]
    [InlineData(0, 421, 0)]
    public void Points_won_right_after_a_seasons_end_are_kept_and_rewarded(int stays, int points, int coins)
    {
        using var player = new Caller(null, [], mayClockErr: true);
        player.Do(c => c.GiveSeasonPoints(300));
        var start = player.Now;
        player.Now = start.AddDays(40);
        Visit(player);
        player.Do(c => c.GiveSeasonPoints(120));
        player.Now = start.AddDays(stays).AddMinutes(11);
        Visit(player);
        var before = Owned(ItemType.Coin);
        player.Do(c => c.GiveSeasonPoints(1));
        Assert.Equal((points, coins), (Owned(ItemType.Shp), Owned(ItemType.Coin) - before));

        long Owned(ItemType type) => player.See(c => c.Owned(c.Currency(type)));
    }

    [Fact]
    public void Correcting_the_clock_by_an_hour_after_days_away_keeps_the_day()
    {
        using var player = new Caller(null, [], mayClockErr: true);
        player.Now = player.Now.AddDays(35);
        Assert.NotEmpty(player.Login().UserLoginBonusList);
        player.Do(c => c.Did(Deed.OpenPack));
        var quests = player.See(c => c.Quests.Sum(quest => quest.Count(c)));
        player.Now = player.Now.AddHours(-1);
        Assert.Empty(player.Login().UserLoginBonusList);
        Assert.Equal(quests, player.See(c => c.Quests.Sum(quest => quest.Count(c))));
    }

    [Fact]
    public void A_later_days_present_blocks_no_earlier_one()
    {
        using var player = new Caller();
        player.Now = player.Now.AddDays(2);
        player.Login();
        Assert.Equal(ErrorCode.None, player.Ask<ReceiveMyRoomPresentResponse>().ResultCode);
        player.Now = player.Now.AddDays(-2);
        player.Login();
        Assert.Equal(ErrorCode.None, player.Ask<ReceiveMyRoomPresentResponse>().ResultCode);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(40)]
    public void A_clock_that_jumps_back_and_forth_earns_no_extra_gifts(int days) =>
        Assert.All(Gifts(visit => visit % 2 * days).Zip(Gifts(visit => visit)), paid => Assert.InRange(paid.First, 1, paid.Second));

    /// <summary>The gems and coins received in twenty visits.</summary>
    private static long[] Gifts(Func<int, int> dayOf)
    {
        using var player = new Caller(null, [], mayClockErr: true);
        var (start, before) = (player.Now, Have());
        for (var visit = 0; visit < 20; visit++)
        {
            player.Now = start.AddDays(dayOf(visit)).AddMinutes(visit);
            Visit(player);
            player.Ask<ReceiveMyRoomPresentResponse>();
        }

        return [.. Have().Zip(before, (now, then) => now - then)];

        long[] Have() => player.See(c => new[] { ItemType.GemFree, ItemType.Coin }.Select(type => c.Owned(c.Currency(type))).ToArray());
    }

    private static Caller Legend()
    {
        var player = new Caller(null, ["points 950", "mail 101 101000000 500 30 Soon"], "legend", mayClockErr: true);
        player.See(c => c.Run(Periods.SeasonEvent(c.Master, c.Now)!).Board = c.Run(Periods.SeasonEvent(c.Master, c.Now)!).Board with { HasWonThisLap = true });
        return player;
    }

    private static void Visit(Caller player)
    {
        player.Login();
        player.Ask<SyncHomeResponse>();
        player.Ask<CallAutoExchangeResponse>();
        player.Ask<GetLegendRankingListResponse>(("SeasonId", player.See(c => c.SeasonId)));
    }

    private static int Prizes(Call c) => c.Letters.Count(letter => letter.Line == "LETTER_SEASON_PLACE");

    private static string State(Caller player) => player.See(c =>
        $"place {Legends.Own(c, c.SeasonId)?.Place}, points {c.Doc<Ranking>().Points}, season points {c.Owned(c.Currency(ItemType.Shp))}, prizes {Prizes(c)}, "
        + $"letters {c.Letters.Count(letter => letter.Line == "Soon")}, board {c.Run(Periods.SeasonEvent(c.Master, c.Now)!).Board.HasWonThisLap}, board is over {c.Shared<LegendBoard>($"{c.SeasonId}").Final != null}");
}
