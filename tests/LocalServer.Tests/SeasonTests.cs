namespace Sixfold.LocalServer.Tests;

public class SeasonTests
{
    private const long Gem = 101000000, Points = 103000000, Ticket = 400001001;

    [Fact]
    public void A_login_bonus_comes_once_a_day_and_its_card_begins_again()
    {
        using var player = new Caller();
        var master = player.Server.Settings.Master;
        master.Get<LoginBonusDateTable>().Records.Clear();
        master.Get<LoginBonusTable>().Records.Clear();
        master.Get<LoginBonusDateTable>().Append([new() { Id = 5, LoginBonusType = 1, LoginBonusGroupId = 1, StartDate = "2026/01/01", EndDate = "2027/01/01" }]);
        master.Get<LoginBonusTable>().Append([new() { Id = 1, LoginBonusGroupId = 1, Day = 1, ItemGroupId = 1 }, new() { Id = 2, LoginBonusGroupId = 1, Day = 2, ItemGroupId = 2 }]);
        master.Get<ItemGroupTable>().Append([new() { Id = 1, ItemGroupId = 1, ItemId = Gem, Count = 10 }, new() { Id = 2, ItemGroupId = 2, ItemId = Gem, Count = 20 }]);
        var gems = player.Login().UserData!.FreeGem;
        var days = new List<string>();
        for (var day = 0; day < 3; day++)
        {
            player.Now = player.Now.AddDays(1);
            // It comes with whichever call is first.
            var home = day == 1 ? player.Ask<SyncHomeResponse>() : null;
            var login = player.Login();
            days.Add($"{home?.UserLoginBonusList.Length} {login.UserLoginBonusList.Length} {login.UserData!.FreeGem - gems}");
            Assert.Equal(day + 1, (home?.UserLoginBonusList.Single().Days ?? login.UserLoginBonusList.Single().Days));
            Assert.Empty(player.Ask<SyncHomeResponse>().UserLoginBonusList);
        }
        Assert.Equal([" 1 10", "1 0 30", " 1 40"], days);
    }

    [Fact]
    public void A_new_season_is_announced_once_and_starts_at_zero()
    {
        using var player = new Caller($"{Points} 250");
        Assert.False(player.Ask<SyncHomeResponse>().IsChangeSeason);
        player.Now = player.Now.AddMonths(3);
        var home = player.Ask<SyncHomeResponse>();
        Assert.Equal((true, -250L), (home.IsChangeSeason, home.ItemTradeList.Single(trade => trade.ObjectId == Points).Count));
        Assert.False(player.Ask<SyncHomeResponse>().IsChangeSeason);
        Assert.Equal(0, player.Login().UserData!.Shp);
    }

    [Fact]
    public void A_fight_across_a_seasons_end_counts_in_the_season_in_which_it_began()
    {
        using var player = new Caller("rank 17", "points 320", $"{Points} 250");
        var fight = FightTests.Start(player, Client.DataModel.FightType.Rank, 1100);
        player.Now = player.Now.AddMonths(3);
        player.Ask<CheckBeforeTransitionHomeResponse>(("Uuid", player.Uuid), ("Platform", 1));
        var result = FightTests.Result(player, fight.FightSessionId!, [11]);
        Assert.True(result.FightSHP > 0 && result.RankPoint > 320);
        Assert.Equal(result.RankPoint, player.Ask<GetOldSeasonListResponse>().UserSeasonList.Single().RankPoint);
        var home = player.Ask<SyncHomeResponse>();
        Assert.Equal((true, -250L - result.FightSHP), (home.IsChangeSeason, home.ItemTradeList.Single(trade => trade.ObjectId == Points).Count));
        Assert.Equal((0L, 0L), (player.Login().UserData!.Shp, player.Login().UserData!.RankPoint));
    }

    [Fact]
    public void A_first_ranked_fight_across_a_seasons_end_also_resets_the_points()
    {
        using var player = new Caller($"{Points} 250");
        var season = player.Ask<SyncHomeResponse>().SeasonId;
        var fight = FightTests.Start(player, Client.DataModel.FightType.Rank, 1100);
        player.Now = player.Now.AddMonths(3);
        FightTests.Result(player, fight.FightSessionId!, [11]);
        Assert.Equal(0, player.Login().UserData!.Shp);
        Assert.Equal(season, player.Ask<GetOldSeasonListResponse>().UserSeasonList.Single().SeasonId);
    }

    [Fact]
    public void A_season_that_is_over_stays_as_it_was_and_sends_its_prizes_once()
    {
        using var player = new Caller("rank 17", "points 320");
        var season = player.Ask<SyncHomeResponse>().SeasonId;
        player.Now = player.Now.AddDays(20);
        var (letters, running) = (player.Ask<SyncHomeResponse>().PresentCount, Board(player, season));
        Assert.Equal((17, 320L, 320L), (running.Rank, running.RankPoint, running.LegendScore));
        Assert.Equal(Enumerable.Range(1, running.LegendRankingList.Length), running.LegendRankingList.Select(one => one.LegendRank));
        Assert.Equal(running.LegendRankingList.OrderByDescending(one => one.LegendScore).Select(one => one.LegendScore), running.LegendRankingList.Select(one => one.LegendScore));
        Assert.Equal(player.Login().UserData!.UserId, running.LegendRankingList[running.LegendRank - 1].UserId);

        // The first call of the new season needn't be that of the home screen.
        player.Now = player.Now.AddMonths(3);
        var last = Board(player, season);
        Assert.True(last.LegendRank > 0 && last.LegendRankingList.Length > 20);
        var home = player.Ask<SyncHomeResponse>();
        Assert.Equal((true, 0, true), (home.IsChangeSeason, home.LegendRank, home.PresentCount > letters));
        Assert.Equal((17, 0L), (player.Login().UserData!.Rank, player.Login().UserData!.RankPoint));
        player.Now = player.Now.AddMonths(4);
        Assert.Equal(Json.Write(last.Result), Json.Write(Board(player, season).Result));
        Assert.DoesNotContain(Board(player, player.Ask<SyncHomeResponse>().SeasonId).LegendRankingList, one => one.UserId != 0);
    }

    [Theory]
    [InlineData(9000, 900, 0)]
    [InlineData(9000, 1000, 3)]
    [InlineData(11990, 10, 3)]
    [InlineData(12000, 4100, 6)]
    public void The_season_track_pays_again_past_its_end(long points, long more, long tickets)
    {
        using var player = new Caller($"{Points} {points}");
        var before = player.See(c => c.Owned(Ticket));
        player.Do(c => c.GiveSeasonPoints(more));
        Assert.Equal(before + tickets, player.See(c => c.Owned(Ticket)));
    }

    private static GetLegendRankingListResponse Board(Caller player, long season) => player.Ask<GetLegendRankingListResponse>(("SeasonId", season));

    [Fact]
    public void An_update_that_takes_away_a_quest_of_today_leaves_the_others()
    {
        using var player = new Caller();
        var table = player.Server.Settings.Master.Get<QuestTable>();
        var today = player.Ask<GetQuestListResponse>().UserQuestList.Where(quest => quest.QuestType == Quest.Daily).Select(quest => quest.QuestId).ToArray();
        table.Records.RemoveAll(row => row.Id == today[0]);
        table.Append([]);
        Assert.Equal(today[1..], player.Ask<GetQuestListResponse>().UserQuestList.Where(quest => quest.QuestType == Quest.Daily).Select(quest => quest.QuestId));
    }

    [Fact]
    public void Stamina_recovers_even_after_the_clock_was_ahead()
    {
        using var player = new Caller("stamina 20");
        player.Now = player.Now.AddYears(-1);
        Assert.Equal(20, player.Login().UserData!.Stamina);
        player.Now = player.Now.AddMinutes(50);
        Assert.Equal(30, player.Login().UserData!.Stamina);
    }
}
