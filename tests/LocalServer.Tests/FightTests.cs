using Client.DataModel;

namespace Sixfold.LocalServer.Tests;

public class FightTests
{
    private const int Win = 14, Loss = 15, Stamina = 181;

    [Fact]
    public void A_fighters_quest_brings_drops_missions_and_bonds_and_is_booked_once()
    {
        using var player = new Caller();
        var before = player.Login().UserData!;
        var session = Start(player, FightType.Character, 10101).FightSessionId!;
        Assert.Equal(session, player.Ask<LaunchResponse>(("Uuid", player.Uuid), ("Platform", 1)).FightSessionId);
        var result = Result(player, session, [Win, Stamina], 3, 2);
        Assert.Equal(Json.Write(result.Result), Json.Write(Result(player, session, [Win, Stamina], 3, 2).Result));
        Assert.Equal((5, before.Stamina, before.Stamina - 5), (before.Stamina - result.Stamina, result.BeforeStamina, player.Login().UserData!.Stamina));
        Assert.Equal([false, true, true], result.IsMissionCleared);
        Assert.Equal((15 + 5, 10101, 10), (result.FightSHP, result.UserCharacterFightList.Single().CharacterFightId, result.CharacterList.Single().BondsPoint));
        Assert.All(result.DropItemList, drop => Assert.Contains(result.ItemTradeList, trade => trade.ObjectId == drop.ItemId && trade.Count == drop.Count));
        var after = player.Login().UserData!;
        // The login has told the client all that it owns: it would add the trades once more.
        Assert.Empty(Result(player, session, [Win, Stamina], 3, 2).ItemTradeList);
        Assert.Equal((after.FreeGem, after.Shp), (player.Login().UserData!.FreeGem, player.Login().UserData!.Shp));
        Assert.Equal(ErrorCode.Invalid_Fight_Session_Id, Result(player, "", [Win]).ResultCode);
        Assert.Equal(ErrorCode.Invalid_Fight_Session_Id, Result(player, "another", [Win]).ResultCode);
    }

    [Fact]
    public void Three_quick_fights_earn_as_many_season_points_as_three_single_ones()
    {
        using var player = new Caller("grade 12", "stamina 50", "fighter 10101");
        long[] points = [.. new[] { 1, 1, 1, 3 }.Select(count => Result(player, Start(player, FightType.Character, 10101, count).FightSessionId!, [Win, Stamina]).FightSHP)];
        Assert.Equal([15 + 5, 15 + 5, 15 + 5, 3 * (15 + 5)], points);
    }

    [Theory]
    // The first grade has all its stars.
    [InlineData("bonds 101 3 0", "10101 10102 10103")]
    [InlineData("bonds 101 1 0", "10101")]
    public void Only_bonds_open_the_next_grades(string bonds, string open)
    {
        using var player = new Caller("fighter 10101", bonds);
        var known = Result(player, Start(player, FightType.Character, 10101).FightSessionId!, [Loss]).UserCharacterFightList;
        Assert.Equal(open, string.Join(' ', known.Select(grade => grade.CharacterFightId)));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 5)]
    public void Players_who_give_up_at_once_come_no_closer_to_a_fighter(long turn, int points)
    {
        using var player = new Caller("fighter 10101");
        var result = Report(player, Start(player, FightType.Character, 10101).FightSessionId!, [Loss], [], true, turn);
        Assert.Equal(points, result.CharacterList.Single().BondsPoint);
    }

    [Fact]
    public void The_last_grade_has_three_fights_a_day()
    {
        using var player = new Caller("stamina 50", "fighter 10103", "bonds 101 3 199");
        Assert.Equal([10103, 10104], Fight(10103).UserCharacterFightList.Select(grade => grade.CharacterFightId));
        for (var day = 0; day < 2; day++)
        {
            for (var fight = 0; fight < 3; fight++) Assert.Single(Fight(10104).UserCharacterFightList);
            Assert.Equal(ErrorCode.Todays_Count_Was_Exhausted, Start(player, FightType.Character, 10104).ResultCode);
            player.Now = player.Now.AddDays(1);
        }

        ResultFightResponse Fight(long id) => Result(player, Start(player, FightType.Character, id).FightSessionId!, [Win]);
    }

    [Fact]
    public void Every_listed_fighter_can_be_fought_and_every_grades_quests_met()
    {
        using var player = new Caller("grade 12", "clear 10100011", "clear 10100021", "clear 10100031", "clear 10200011");
        player.Login();
        var data = player.Server.Settings.Master;
        var listed = data.Get<ClanDataTable>().Records.Where(clan => clan.CharacterOrder > 0).Select(clan => clan.DefaultCharacterId).ToHashSet();
        var home = player.Ask<SyncHomeResponse>();
        Assert.Equal(listed.Order(), home.CharacterLotteryList.Select(who => who.CharacterId).Order());
        Assert.Equal(listed.Order(), home.UserCharacterFightList.Select(grade => (long)data.Get<CharacterFightDeckTable>()[grade.CharacterFightId]!.CharacterId).Order());
        var asked = data.Get<FightersGradeTable>().Records.SelectMany(grade => grade.QuestId).Where(id => id != 0).Select(id => data.Get<QuestTable>()[id]!);
        Assert.All(asked.Where(quest => quest.Condition == (int)Deed.BeatCharacter), quest => Assert.Contains(quest.SubCondition[0], listed));
    }

    [Theory]
    [InlineData(FightType.Character, 10102, 1, 53)]
    [InlineData(FightType.Character, 10201, 1, 55)]
    [InlineData(FightType.Character, 7, 1, 53)]
    [InlineData(FightType.Character, 10101, 0, 43)]
    [InlineData(FightType.Character, 10101, 2, 77)]
    [InlineData(FightType.Story, 10200021, 1, 53)]
    public void Some_fights_cant_begin(FightType type, long id, int quick, int code)
    {
        using var player = new Caller("grade 1");
        Assert.Equal(code, (int)Start(player, type, id, quick == 1 ? null : quick).ResultCode);
    }

    [Fact]
    public void An_episodes_fight_opens_the_next_one_when_it_is_won()
    {
        using var player = new Caller("clear 10200011");
        var lost = Result(player, Start(player, FightType.Story, 10200021).FightSessionId!, [Loss]);
        Assert.False(lost.UserStoriesList.Single().IsClear);
        var won = Result(player, Start(player, FightType.Story, 10200021).FightSessionId!, [Win]);
        Assert.Equal([10200021, 10200031], won.UserStoriesList.Select(story => story.StoryId));
        Assert.True(won.IsFirstClear);
    }

    [Fact]
    public void A_chapters_end_opens_the_next_one_and_its_harder_beginning()
    {
        using var player = new Caller("clear 10200011", "clear 10200021", "clear 10200031");
        var won = Result(player, Start(player, FightType.Story, 10200041).FightSessionId!, [Win]);
        Assert.Equal([(10200041, true), (10300011, false), (10200012, false)], won.UserStoriesList.Select(story => (story.StoryId, story.IsClear)));
    }

    [Theory]
    [InlineData("0 90", "W", "1 40 0")]
    [InlineData("0 10", "L", "0 10 0")]
    [InlineData("5 3", "L", "5 0 0")]
    [InlineData("3 80", "W", "3 99 2")]
    [InlineData("3 80", "WW", "4 0 0")]
    [InlineData("3 80", "WLW", "4 0 0")]
    [InlineData("3 80", "WLL", "3 99 0")]
    [InlineData("16 90", "W", "17 8 0")]
    [InlineData("17 105", "L", "17 100 0")]
    [InlineData("17 105", "W", "17 125 0")]
    [InlineData("17 105", "D", "17 105 0")]
    public void The_ladder_is_climbed_and_never_left(string before, string fights, string after)
    {
        using var player = new Caller($"rank {before.Split(' ')[0]}", $"points {before.Split(' ')[1]}");
        ResultFightResponse? result = null;
        foreach (var end in fights)
        {
            result = Result(player, Start(player, FightType.Rank, 1100).FightSessionId!, [end == 'W' ? 11 : end == 'L' ? 12 : 13]);
            Assert.Equal(end == 'W', result.RankPointBase > 0);
            if (end == 'L') Assert.Equal(result.RankPoint - result.BeforeRankPoint, result.RankPointBase);
        }
        Assert.Equal(after, $"{result!.Rank} {result.RankPoint} {result.RankUpFight}");
        var login = player.Login();
        Assert.Equal((result.Rank, result.RankPoint), (login.UserData!.Rank, login.UserData.RankPoint));
        Assert.Contains(result.UserClanInfoList, clan => clan.ClanId == 11 && clan.ClanExp > 0);
    }

    [Fact]
    public void A_clans_next_level_brings_what_the_result_promises_for_it()
    {
        using var player = new Caller();
        ResultFightResponse result;
        do result = Result(player, Start(player, FightType.Rank, 1100).FightSessionId!, [11]);
        while (result.UserClanInfoList.Single(clan => clan.ClanId == 11).ClanLv == 1);
        var promised = player.Server.Settings.Master.Get<ClanLvTable>().Records.Find(row => row is { ClanId: 11, Level: 1 })!;
        Assert.Contains(result.ItemTradeList, trade => (trade.ObjectId, trade.Count) == (promised.ItemId, promised.Count));
    }

    [Theory]
    [InlineData(false, 100)]
    [InlineData(true, 105)]
    public void A_player_who_left_a_ranked_fight_gets_the_new_rank_at_once(bool isInvalid, long points)
    {
        using var player = new Caller("rank 17", "points 105");
        Start(player, FightType.Rank, 1100);
        var told = player.Ask<CheckFightDisconnectResponse>(("IsInvalidMatch", isInvalid));
        Assert.Equal((17, points), (told.Rank, told.RankPoint));
    }

    [Fact]
    public void A_training_pays_once_and_counts_as_one_fight()
    {
        using var player = new Caller();
        Assert.False(player.Ask<GetExtraFightListResponse>().UserExtraFightList.Single(fight => fight is { ChallengeType: 1, ExtraFightId: 1 }).IsClear);
        Assert.Contains(Result(player, Start(player, FightType.Training, 1).FightSessionId!, [Win]).ItemTradeList, trade => trade.ObjectId == 101000000);
        Assert.DoesNotContain(Result(player, Start(player, FightType.Training, 1, quick: 1_000_000_000).FightSessionId!, [Win]).ItemTradeList, trade => trade.ObjectId == 101000000);
        Assert.True(player.Ask<GetExtraFightListResponse>().UserExtraFightList.Single(fight => fight is { ChallengeType: 1, ExtraFightId: 1 }).IsClear);
        Assert.Equal(2, player.See(c => c.Quests.Where(quest => quest.Condition == (int)Deed.Fight).Max(quest => quest.Count(c))));
    }

    [Fact]
    public void A_lesson_leaves_the_challenge_with_its_number_new()
    {
        using var player = new Caller();
        Start(player, FightType.Training, 1);
        Assert.Equal([2], player.Ask<GetExtraFightListResponse>().UserExtraFightList.Where(fight => fight is { ExtraFightId: 1, IsNew: true }).Select(fight => fight.ChallengeType));

        // Earlier versions had a single set for both.
        var old = System.Text.Json.JsonSerializer.Deserialize<ExtraFights>("""{"Trainings":[],"Challenges":[],"Seen":[3]}""")!;
        Assert.Equal([3L, 3L], [.. old.SeenTrainings, .. old.SeenChallenges]);
    }

    internal static StartFightResponse Start(Caller player, FightType type, long id, int? quick = null, long opponent = 0) => player.Ask<StartFightResponse>(
        ("FightType", (int)type), ("Id", id), ("Id2", 0), ("DeckId", 1), ("IsQuickFight", quick != null), ("OpponentFriendId", opponent), ("OpponentClanId", 0), ("QuickFightCount", quick ?? 1));

    internal static ResultFightResponse Result(Caller player, string session, long[] deeds, params long[] missions) => Report(player, session, deeds, missions, false, 5);

    private static ResultFightResponse Report(Caller player, string session, long[] deeds, long[] missions, bool isRetire, long turn) => player.Ask<ResultFightResponse>(
        ("FightSessionId", session), ("GetShpIds", deeds), ("ClearMissionIds", missions), ("Times", new long[33]), ("AttackPowers", new int[2]), ("AttackPowersNoBoost", new int[2]),
        ("DriveCheckTriggers", new int[5]), ("DamageCheckTriggers", new int[5]), ("Damage", 0), ("IsRetire", isRetire), ("Turn", turn));
}
