using Client.DataModel;

namespace Sixfold.LocalServer.Tests;

public class TournamentTests
{
    internal const int Free = 0;
    private const int Gems = 1, Ticket = 2;
    private const long Gem = 101000000, MoonTicket = 520000101;

    /// <summary>"W" a win, "L" a loss. Then: wins and losses, whether another fight may begin, and what leaving brings: victory, steps, first prize.</summary>
    [Theory]
    [InlineData("", "0 0", true, false, 1)]
    [InlineData("WWL", "2 1", true, false, 3)]
    [InlineData("LLL", "0 3", false, false, 1)]
    [InlineData("WWWWWWLLL", "6 3", false, false, 7)]
    [InlineData("WWWWWWW", "7 0", false, true, 8)]
    public void Prizes_come_for_every_step_and_once(string fights, string standing, bool mayGoOn, bool isVictory, int steps)
    {
        using var player = new Caller();
        var id = Join(player, Free);
        foreach (var end in fights) Fight(player, end == 'W');
        var run = List(player);
        Assert.Equal((standing, true, fights.Length), ($"{run.WinCount} {run.LoseCount}", run.IsJoin, player.Ask<GetShopTournamentListResponse>().ShopTornamentFightRecordList.Length));
        Assert.Equal(mayGoOn ? ErrorCode.None : ErrorCode.Not_Enough_Join_Shop_Tournament, Start(player).ResultCode);
        player.Ask<CheckFightDisconnectResponse>(("IsInvalidMatch", true));

        var out1 = Retire(player, id);
        Assert.Equal((isVictory, isVictory), (out1.IsVictory, out1.IsFirstVictory));
        Assert.Equal(isVictory ? 1 : 0, out1.ShopTournamentRewards.Count(prize => prize.ItemId == MoonTicket));
        var group = player.Server.Settings.Master.Get<ShopTournamentRewardGroupTable>().Records.Where(row => row.RewardGroupId == run.RewardGroupId && row.WinCount < steps).ToArray();
        Assert.Equal(group.Sum(step => step.PromotionPackCount == 0 ? 1 : step.PromotionPackCount) + (isVictory ? 1 : 0), out1.ShopTournamentRewards.Length);
        Assert.Equal((0L, false), (player.Login().UserData!.ShopTournamentId, List(player).IsJoin));
        // A repeated call says that the player is out, and gives nothing.
        var out2 = Retire(player, id);
        Assert.Equal((0, 0L), (out2.ShopTournamentRewards.Length, out2.ItemTradeList.Single().Count));
    }

    [Fact]
    public void One_climb_is_free_three_cost_gems_and_only_the_first_victory_has_its_prize()
    {
        using var player = new Caller($"{Gem} 250");
        var gems = player.Login().UserData!.FreeGem;
        var ways = new List<string>();
        foreach (var way in new[] { Free, Free, Gems, Gems, Gems, Gems })
        {
            var joined = player.Ask<JoinShopTournamentResponse>(("ShopTournamentId", List(player).ShopTournamentId), ("ShopTournamentJoinType", way)).ItemTradeList;
            ways.Add(joined.Length == 0 ? "no" : $"{joined.Single().Count}");
            if (joined.Length == 0) continue;
            for (var i = 0; i < 7; i++) Fight(player, true);
            Assert.Equal(ways.Count == 1, Retire(player, List(player).ShopTournamentId).IsFirstVictory);
        }
        Assert.Equal(["0", "no", "-100", "-100", "-100", "no"], ways);
        Assert.True(gems > 0);
    }

    [Fact]
    public void The_prizes_shown_are_those_received_even_for_a_fifth_copy()
    {
        using var player = new Caller("all SpCard 4");
        var id = Join(player, Free);
        for (var i = 0; i < 7; i++) Fight(player, true);
        var brought = Retire(player, id);
        Assert.NotEmpty(brought.ShopTournamentPromotionPacks);
        Assert.Equal(brought.ItemTradeList.Select(trade => (trade.ObjectId, trade.Count)), brought.ShopTournamentRewards.Select(prize => (prize.ItemId, prize.Count)));
    }

    [Fact]
    public void A_tournament_that_has_ended_keeps_its_prizes_until_they_are_fetched()
    {
        using var player = new Caller();
        var id = Join(player, Free);
        Fight(player, true);
        var open = Start(player).FightSessionId!;
        player.Now = player.Now.AddDays(14);
        Assert.Equal(id, player.Login().UserData!.ShopTournamentId);
        Assert.NotEqual(id, List(player).ShopTournamentId);
        // The last fight still counts, but no other one begins.
        Result(player, open, true);
        Assert.Equal(ErrorCode.Already_Finished_Shop_Tournament, Start(player).ResultCode);
        Assert.Equal(3, Retire(player, id).ShopTournamentRewards.Length);
    }

    [Fact]
    public void The_great_one_takes_a_ticket()
    {
        using var player = new Caller($"{MoonTicket} 1");
        while (List(player).ShopTournamentType == 0) player.Now = player.Now.AddDays(14);
        Assert.False(List(player).IsEnableJoinFree);
        Assert.Equal(-1, player.Ask<JoinShopTournamentResponse>(("ShopTournamentId", List(player).ShopTournamentId), ("ShopTournamentJoinType", Ticket)).ItemTradeList.Single().Count);
        Retire(player, List(player).ShopTournamentId);
        Assert.Empty(player.Ask<JoinShopTournamentResponse>(("ShopTournamentId", List(player).ShopTournamentId), ("ShopTournamentJoinType", Ticket)).ItemTradeList);
    }

    [Fact]
    public void The_great_tournaments_title_is_won_only_once()
    {
        using var player = new Caller($"{MoonTicket} 2");
        foreach (var isFirst in new[] { true, false })
        {
            do player.Now = player.Now.AddDays(14);
            while (List(player).ShopTournamentType == 0);
            player.Login();
            var (id, title) = (Join(player, Ticket), List(player).FirstPlaceTitleId);
            for (var i = 0; i < 7; i++) Fight(player, true);
            var brought = Retire(player, id);
            Assert.Equal((true, isFirst), (brought.IsVictory, brought.IsFirstVictory));
            Assert.Equal(isFirst, brought.ShopTournamentRewards.Any(prize => prize.ItemId == title));
            Assert.Equal(isFirst, brought.ItemTradeList.Any(trade => trade.ObjectId == title));
        }
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_fight_that_is_left_is_lost(bool isInvalid, int losses)
    {
        using var player = new Caller();
        Join(player, Free);
        Start(player);
        player.Ask<CheckFightDisconnectResponse>(("IsInvalidMatch", isInvalid));
        Assert.Equal(losses, List(player).LoseCount);
        Start(player);
        Start(player);
        Assert.Equal(losses + 1, List(player).LoseCount);
    }

    internal static GetShopTournamentListResponse.ShopTournamentListParam List(Caller player) => player.Ask<GetShopTournamentListResponse>().ShopTournamentList.Single();

    internal static long Join(Caller player, int way)
    {
        var id = List(player).ShopTournamentId;
        Assert.Single(player.Ask<JoinShopTournamentResponse>(("ShopTournamentId", id), ("ShopTournamentJoinType", way)).ItemTradeList);
        return id;
    }

    private static RetireShopTournamentResponse Retire(Caller player, long id) => player.Ask<RetireShopTournamentResponse>(("ShopTournamentId", id));
    private static void Fight(Caller player, bool isWin) => Result(player, Start(player).FightSessionId!, isWin);

    internal static StartFightResponse Start(Caller player) => player.Ask<StartFightResponse>(
        ("FightType", (int)FightType.Shop), ("Id", 1101), ("Id2", 2), ("DeckId", 1), ("IsQuickFight", false), ("OpponentFriendId", 0), ("OpponentClanId", 0), ("QuickFightCount", 1));

    private static void Result(Caller player, string session, bool isWin) => player.Ask<ResultFightResponse>(
        ("FightSessionId", session), ("GetShpIds", new[] { isWin ? 14 : 15 }), ("ClearMissionIds", Array.Empty<long>()), ("Times", new long[33]), ("AttackPowers", new int[2]), ("AttackPowersNoBoost", new int[2]),
        ("DriveCheckTriggers", new int[5]), ("DamageCheckTriggers", new int[5]), ("Damage", 0), ("IsRetire", false), ("Turn", 5));
}
