using Client.DataModel;
using Client.DataModel.Tables;
using Nexa;
using Plinth.Foundation;
using Server.Common;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.Tests.Data;

public class ServerStateTests
{
    [Theory]
    [InlineData("2025/01/31 04:59:00", "2025/01/31 04:59:59", false)]
    [InlineData("2025/01/31 04:59:00", "2025/01/31 05:00:01", true)]
    [InlineData("2025/01/31 05:00:00", "2025/02/01 04:59:59", false)]
    [InlineData("2025/01/31 12:00:00", "2025/03/31 12:00:00", true)]   // the same day of another month
    public void The_servers_day_ends_at_five(string synced, string received, bool changed)
    {
        using var data = new Rows();
        GameData.SetSyncedServerTime(DateTime.Parse(synced));
        GameData.SetRecievedServerTime(DateTime.Parse(received));
        Assert.Equal(changed, GameData.IsServerDateChanged);
    }

    [Fact]
    public void Before_the_first_login_no_day_can_end()
    {
        using var data = new Rows();
        GameData.SetRecievedServerTime(new DateTime(2025, 1, 31, 12, 0, 0));
        Assert.False(GameData.IsServerDateChanged);
    }

    [Fact]
    public void The_first_answer_is_kept_but_every_answer_is_read()
    {
        using var data = new Rows();
        GameData.SetApiResponse("A", new SuccessResponse { ResultCode = ErrorCode.Need_Application_Update, AssetVersion = "v2" });
        Assert.Equal(ResetReason.AppUpdate, GameData.ResetReason);
        GameData.SetApiResponse("A", new SuccessResponse { ResultCode = ErrorCode.Maintenance, AssetVersion = "NULL", ServerTime = new(2025, 1, 1) });
        Assert.Equal(ResetReason.AppUpdate, GameData.ResetReason);
        Assert.Equal(11, GameData.GetApiResultCode("A"));
        Assert.Equal("v2", GameData.LatestAssetVersion);
        Assert.Equal(new DateTime(2025, 1, 1), GameData.RecievedServerTime);
        GameData.RemoveApiResponse("A");
        Assert.Equal((int)ErrorCode.Network_Connection_Failed, GameData.GetApiResultCode("A"));
        GameData.SetApiResponse("A", new SuccessResponse { ResultCode = ErrorCode.Account_Lock });
        Assert.Equal(ResetReason.AccountLock, GameData.ResetReason);
        Assert.Null(GameData.GetApiResponse<LaunchResponse>("A"));
    }

    [Fact]
    public void An_answer_is_found_by_its_type()
    {
        using var data = new Rows();
        Assert.Null(GameData.Answer<GetGachaListResponse>());
        var (season, elemental) = (new GetSeasonEventInfoResponse(), new GetSeasonEventInfoResponse());
        GameData.SetApiResponse(GameData.ApiKeyOfGetSeasonEventInfo, season);
        GameData.SetApiResponse(GameData.ApiKeyOfGetGachaList, new GetGachaListResponse { ResultCode = ErrorCode.Invalid_Argument });
        GameData.SetApiResponse(GameData.ApiKeyOfGetElementalEventInfo, elemental);
        Assert.Same(elemental, GameData.Answer<GetSeasonEventInfoResponse>());
        Assert.Null(GameData.Answer<GetGachaListResponse>());   // refused: its lists would be null
        GameData.RemoveApiResponse(GameData.ApiKeyOfGetElementalEventInfo);
        Assert.Same(season, GameData.Answer<GetSeasonEventInfoResponse>());
    }

    [Fact]
    public void Logged_in_needs_an_id_and_both_answers()
    {
        using var data = new Rows();
        GameData.SetApiResponse(GameData.ApiKeyOfLaunch, new LaunchResponse { AssetVersionAtBoot = "v1" });
        GameData.SetApiResponse(GameData.ApiKeyOfLogin, new SuccessResponse());
        Assert.False(GameData.IsLaunched);
        GameData.Uuid = "id";
        Assert.True(GameData.IsLoggedIn);
        GameData.RemoveApiResponse(GameData.ApiKeyOfLogin);
        Assert.True(GameData.IsLaunched && !GameData.IsLoggedIn);
    }

    /// <summary>This machine's clock, or the server's, may be corrected while the game is running.</summary>
    [Fact]
    public void Every_answer_corrects_the_games_clock()
    {
        using var data = new Rows();
        GameData.Uuid = "id";
        GameData.SetApiResponse(GameData.ApiKeyOfLaunch, new LaunchResponse());
        GameData.SetApiResponse(GameData.ApiKeyOfLogin, new SuccessResponse());
        Director.SetStartupTime(new(2026, 6, 1, 14, 0, 0));
        var server = new DateTime(2026, 6, 1, 12, 0, 0);
        GameData.SetApiResponse("A", new SuccessResponse { ServerTime = server });
        GameData.SetApiResponse("B", new SuccessResponse { ServerTime = server.AddSeconds(-5) });   // it was only slow
        Assert.Equal(server, Director.CurrentTime, TimeSpan.FromMilliseconds(1));
    }

    [Theory]
    [InlineData(0L, false, false, false)]
    [InlineData(1L, true, true, true)]
    [InlineData(2L, true, false, false)]
    [InlineData(1L << 40, false, false, true)]
    public void Tutorial_steps_are_bits(long word, bool prologue, bool room, bool step40)
    {
        using var data = new Rows();
        Assert.True(GameData.HasTutorialStoryFinished);   // nobody is logged in
        LogIn().TutorialStep = word;
        Assert.Equal((prologue, room, step40), (GameData.HasPrologueFinished, GameData.HasMyRoomReleased, GameData.IsTutorialStepFinished(40)));
        gv.Instance!.UserStoriesList = [new() { StoryId = GameData.TutorialEndStoryId, IsClear = true }];
        Assert.True(GameData.HasTutorialStoryFinished);
    }

    [Fact]
    public void Milestones_are_logged_once_across_restarts()
    {
        var told = new List<string>();
        void Listen(LogLevel level, string text) => told.Add(text);
        Log.Written += Listen;
        using var data = new Rows(
            new UserTrackingRecord { Id = "grade2", KestrelToken = "a", Category = "fg", Once = true, Args = [2] },
            new UserTrackingRecord { Id = "grade3", KestrelToken = "b", Category = "fg", Once = true, Args = [3] });
        LogIn().Fg = 2;
        GameData.TrackUser(false);
        GameData.TrackUser(false);
        Assert.False(GameData.TrackUserWithKey("grade2"));
        Assert.Equal("""{"a":true}""", GameData.GetPrefsString(GameData.PrefsKeyOfUserTrackingFlags, ""));
        Log.Written -= Listen;
        Assert.Equal(["Milestone: grade2 (a)"], told.Where(text => text.StartsWith("Milestone")));
    }

    [Theory]
    [InlineData(0, 10)]
    [InlineData(1, 20)]
    [InlineData(2, 50)]
    [InlineData(9, 50)]
    public void Refills_grow_dearer(int count, int price)
    {
        using var data = new Rows(
            new RecoverStaminaGemRecord { Id = 1, ReceoverCount = 1, GemCount = 10 },
            new RecoverStaminaGemRecord { Id = 2, ReceoverCount = 2, GemCount = 20 },
            new RecoverStaminaGemRecord { Id = 3, ReceoverCount = 3, GemCount = 50 });
        LogIn().RecoverStaminaCount = count;
        Assert.Equal(price, GameData.GetGemOfRecoverStamina());
    }

    [Theory]
    [InlineData(99, 0)]
    [InlineData(1234, 12)]
    [InlineData(9999, 20)]
    public void Legend_stages_count_hundreds(long point, int stage)
    {
        using var data = new Rows(new LegendStageRecord { Id = 1, Stage = 20 }, new LegendStageRecord { Id = 2, Stage = 1 });
        Assert.Equal(stage, GameData.LegendRankStageNumberByPoint(point));
        Assert.Equal(point % 100, GameData.LegendRankPointByPoint(point));
    }

    [Theory]
    [InlineData(1, 20)]
    [InlineData(2, 30)]
    [InlineData(3, 30)]
    public void Friends_are_limited_by_the_grade_ahead(int grade, int limit)
    {
        using var data = new Rows(new FightersGradeRecord { Id = 1, Grade = 1, MaxFriend = 10 }, new FightersGradeRecord { Id = 2, Grade = 2, MaxFriend = 20 }, new FightersGradeRecord { Id = 3, Grade = 3, MaxFriend = 30 });
        LogIn().Fg = grade;
        Assert.Equal(limit, GameData.GetFriendMaxCount());
    }

    [Theory]
    [InlineData("2025/01/01 00:00:00", true)]
    [InlineData("2025/01/31 23:59:59", true)]
    [InlineData("2025/02/01 00:00:00", false)]
    public void Both_ends_of_an_event_count(string now, bool runs) =>
        Assert.Equal(runs, Periods.Runs("2025/01/01 00:00:00", "2025/01/31 23:59:59", DateTime.Parse(now)));

    [Fact]
    public void Thinking_time_comes_from_row_0_or_from_the_code()
    {
        using var data = new Rows(new FightTimeRecord { Id = 1, MaxSeconds = 5 });
        Assert.Equal((30f, 60f, 120f, 2), (GameData.GetFightInitialSeconds(0), GameData.GetFightInitialSeconds(1), GameData.GetFightMaxSeconds(), GameData.GetFightTimeOutMax()));
        GameData.SetLocalDatabase(Rows.Tables(new FightTimeRecord { ExtendSecondsWhenNextTurn = [60, 30, 10] }));
        Assert.Equal((60f, 10f), (GameData.GetFightExtendSecondsWhenNextTurn(-1), GameData.GetFightExtendSecondsWhenNextTurn(5)));
    }

    private static gv.UserData LogIn()
    {
        GameData.Uuid = "id";
        GameData.SetApiResponse(GameData.ApiKeyOfLaunch, new LaunchResponse());
        GameData.SetApiResponse(GameData.ApiKeyOfLogin, new SuccessResponse());
        return new SceneObject("Player").Add<gv>().My = new();
    }
}
