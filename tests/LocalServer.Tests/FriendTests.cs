namespace Sixfold.LocalServer.Tests;

public class FriendTests
{
    private const int ByName = 4, ById = 0;
    private const string Other = "fedcba9876543210fedcba9876543210";

    [Fact]
    public void There_are_many_invented_players_and_none_twice()
    {
        using var player = new Caller();
        var all = player.Server.Neighbours.All;
        Assert.Equal(60, all.Count);
        Assert.Equal(60, all.Select(one => one.FriendId).Distinct().Count());
        Assert.All(all, one =>
        {
            Assert.InRange(one.FriendId, 100_000_000, 999_999_999);
            Assert.InRange(one.Name.Length, 1, 16);
            Assert.InRange((player.Now - one.LastVisit(player.Now)).TotalDays, 0, 14);
        });
        Assert.Equal((3, 2), (player.Ask<GetFriendListResponse>().FriendList.Length, player.Ask<SyncHomeResponse>().FriendRequestCount));
    }

    /// <summary>The input, and how many players there are on which of how many pages.</summary>
    [Theory]
    [InlineData(ByName, "Paper", 1, 10, 1, 3)]
    [InlineData(ByName, "paper", 3, 5, 3, 3)]
    [InlineData(ByName, "Paper", 9, 5, 3, 3)]
    [InlineData(ByName, "100%_\\", 1, 1, 1, 1)]
    [InlineData(ByName, "%", 1, 1, 1, 1)]
    [InlineData(ByName, "_", 1, 1, 1, 1)]
    [InlineData(ByName, "nobody", 1, 0, 1, 1)]
    [InlineData(ByName, " ", 1, 0, 1, 1)]
    [InlineData(ByName, "Juniper", 1, 0, 1, 1)]
    [InlineData(ById, "OTHER", 1, 1, 1, 1)]
    [InlineData(ById, "123456789", 1, 0, 1, 1)]
    [InlineData(ById, "Paper", 1, 0, 1, 1)]
    public void A_search_finds_others_by_pages(int kind, string text, int page, int found, int at, int pages)
    {
        using var player = new Caller();
        var id = Elsewhere(player, c => c.Player.Name = "100%_\\");
        var answer = player.Ask<SearchUserResponse>(("SearchType", kind), ("Ids", new[] { text.Replace("OTHER", $"{id}") }), ("Page", page));
        Assert.Equal((found, at, pages), (answer.FriendList.Length, answer.Page, answer.MaxPage));
    }

    /// <summary>Invented players by number: some accept after a minute, some never, one has no room.</summary>
    [Theory]
    [InlineData(9, 0, true)]
    [InlineData(8, 0, false)]
    [InlineData(47, 48, false)]
    [InlineData(1, 49, true)]
    public void Friend_requests_get_varied_answers(int number, int code, bool friends)
    {
        using var player = new Caller();
        var id = player.Server.Neighbours.All[number - 1].FriendId;
        Assert.Equal(code, (int)Ask(player, id));
        if (code == 0) Assert.Equal([id], player.Ask<GetFriendRequestSentListResponse>().FriendId);
        Assert.Equal(code == 49, IsFriend(player, id));
        player.Now = player.Now.AddMinutes(1);
        Assert.Equal(friends, IsFriend(player, id));
        Assert.Equal(friends || code != 0 ? 0 : 1, player.Ask<GetFriendRequestSentListResponse>().FriendId.Length);
    }

    [Fact]
    public void Any_call_counts_as_a_visit_even_away_from_home()
    {
        using var player = new Caller();
        player.Now = player.Now.AddHours(1);
        player.Ask<GetQuestListResponse>();
        Assert.Equal(player.Now, player.See(c => c.Player.LastVisit));
    }

    /// <summary>Between two players on this server; the last step is the second player's.</summary>
    [Theory]
    [InlineData("ask, accept", true)]
    [InlineData("ask, decline", false)]
    [InlineData("ask, ask", true)]
    [InlineData("ask, accept, remove", false)]
    public void Both_lists_change_together(string steps, bool friends)
    {
        using var player = new Caller();
        var me = player.See(c => c.FriendId);
        var id = Elsewhere(player);
        foreach (var (step, i) in steps.Split(", ").Select((step, i) => (step, i)))
        {
            var (uuid, other) = i == 0 ? (player.Uuid, id) : (Other, me);
            var before = player.Uuid;
            player.Uuid = uuid;
            player.Login();
            Assert.Equal(ErrorCode.None, step switch
            {
                "ask" => Ask(player, other),
                "remove" => player.Ask<RemoveFriendResponse>(("FriendId", new[] { other, 5 })).ResultCode,
                _ => player.Ask<ApprovalFriendResponse>(("FriendId", other), ("Propriety", step == "accept" ? 1 : 0)).ResultCode,
            });
            player.Uuid = before;
            player.Login();
        }
        Assert.Equal((friends, 0), (IsFriend(player, id), player.Ask<GetFriendRequestSentListResponse>().FriendId.Length));
        Assert.Equal((friends, 2), player.See(c => (c.Find(id)!.Friends.All.ContainsKey(me), c.Find(id)!.Friends.Requests.Count)));
    }

    [Fact]
    public void A_full_list_takes_nobody()
    {
        using var player = new Caller("grade 1", "friends 39");
        var asked = player.Ask<GetFriendRequestListResponse>().FriendList[0].FriendId;
        Assert.Equal(39, player.Ask<GetFriendListResponse>().FriendList.Length);
        Assert.Equal(ErrorCode.None, Approve(player, asked));
        Assert.Equal(ErrorCode.Not_Find_Request, Approve(player, asked));
        Assert.Equal(ErrorCode.Limit_Over_Self_Friend_Count, Ask(player, player.Server.Neighbours.All[50].FriendId));
    }

    [Fact]
    public void Three_copies_of_a_card_earn_its_emblem()
    {
        using var player = new Caller();
        var row = player.Server.Settings.Master.Get<OpenEmblemTable>().Records.First(row => player.See(c => c.Owned(row.CardId)) == 0);
        player.Do(c => c.Give(row.CardId, 2));
        var before = player.Ask<SyncHomeResponse>().EmblemCount;
        player.Do(c => c.Give(row.CardId));
        player.Do(c => c.Pay(row.CardId, 3));
        Assert.Equal(before + 1, player.Ask<SyncHomeResponse>().EmblemCount);
        Assert.Contains(player.Ask<ReceiveEmblemResponse>().ItemTradeList, trade => trade.ObjectId == row.EmblemId);
        player.Do(c => c.Give(row.CardId, 3));
        Assert.Equal(0, player.Ask<SyncHomeResponse>().EmblemCount);
        Assert.Contains(player.Login().UserEmblemList, emblem => emblem.EmblemId == row.EmblemId);
    }

    [Fact]
    public void Each_season_keeps_the_best_rank()
    {
        using var player = new Caller("season 2 5 70", "rank 4", "points 95");
        foreach (var win in new[] { true, false })
        {
            var fight = player.Ask<StartFightResponse>(
                ("FightType", (int)Client.DataModel.FightType.Rank), ("Id", 1100), ("Id2", 0), ("DeckId", 1), ("IsQuickFight", false), ("OpponentFriendId", 0), ("OpponentClanId", 0), ("QuickFightCount", 0));
            player.Ask<ResultFightResponse>(
                ("FightSessionId", fight.FightSessionId), ("GetShpIds", new[] { win ? 11 : 12 }), ("ClearMissionIds", Array.Empty<long>()), ("Times", Array.Empty<long>()), ("AttackPowers", Array.Empty<int>()),
                ("AttackPowersNoBoost", Array.Empty<int>()), ("DriveCheckTriggers", Array.Empty<int>()), ("DamageCheckTriggers", Array.Empty<int>()), ("Damage", 0), ("IsRetire", false), ("Turn", 9));
        }
        var seasons = player.Ask<GetOldSeasonListResponse>().UserSeasonList;
        Assert.Equal([(5, 70L), (5, 37L)], seasons.Select(season => (season.Rank, season.RankPoint)));
    }

    private static ErrorCode Ask(Caller player, long id) => player.Ask<RequestFriendResponse>(("FriendId", id)).ResultCode;
    private static ErrorCode Approve(Caller player, long id) => player.Ask<ApprovalFriendResponse>(("FriendId", id), ("Propriety", 1)).ResultCode;
    private static bool IsFriend(Caller player, long id) => player.Ask<GetFriendListResponse>().FriendList.Any(friend => friend.FriendId == id);

    /// <summary>Creates another player on the same server; returns their friend id.</summary>
    private static long Elsewhere(Caller player, Action<Call>? act = null)
    {
        var own = player.Uuid;
        player.Uuid = Other;
        player.Login();
        if (act != null) player.Do(act);
        var id = player.See(c => c.FriendId);
        player.Uuid = own;
        player.Login();
        return id;
    }
}
