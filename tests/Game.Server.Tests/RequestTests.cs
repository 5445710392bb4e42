using Client.DataModel;
using Client.Scenes.FightResult;
using Plinth.Foundation;
using Plinth.Media.Middleware;
using Plinth.Process;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Server.Tests;

/// <summary>A screen that makes one request after the other.</summary>
public class RequestTests
{
    private readonly ScriptedServer _server = new(managers: true);
    private readonly Screen _screen;
    private int _dialogs;

    private sealed class Screen : SceneFrameBase
    {
        public readonly StateStack Stack = new();
        public override void OnTickFrame() => Stack.Tick();
    }

    public RequestTests()
    {
        _screen = new SceneObject("screen").Add<Screen>();
        _server.Stage.Frames(2);
    }

    /// <summary>A code listed in <c>told</c> or <c>hidden</c> ends the call; button 0 tries again, button 1 goes to the title.</summary>
    [Theory]
    [InlineData("0", "", "", 0, 0, true, 0)]
    [InlineData("52", "52", "", 52, 0, false, 1)]
    [InlineData("99>1", "99", "", 99, 8, true, 1)]
    [InlineData("52", "", "52", 52, 0, false, 0)]
    [InlineData("10", "", "", 10, 8, true, 1)]
    [InlineData("10", "10", "", 10, 8, true, 1)]
    [InlineData("10", "", "10", 10, 8, true, 0)]
    [InlineData("99>1", "", "", 99, 8, true, 1)]
    [InlineData("99>0 52 0", "", "", 0, 0, true, 2)]
    [InlineData("cut>0 cut>0 0", "", "", 0, 0, true, 2)]
    [InlineData("cut>1", "", "", 1, 8, false, 1)]
    public void A_call_ends_so_that_its_screen_can_act(string answers, string told, string hidden, int error, int reply, bool kept, int dialogs)
    {
        Script(answers);
        _screen.Stack.Push(SharedStateDelegates.CoForegroundApiLoop(_screen.Stack.Top, new("GetQuestList", "K", Codes(told), Codes(hidden)), Attempt));
        Finish(answers, () => _screen.Stack.IsEmpty || ApiReceiver.ProcessBlocking);
        var own = _screen.Stack.Values[0];
        Assert.Equal((error, reply, kept, dialogs), (own.Error, own.Reply, GameData.ContainsApiResponse("K"), _dialogs));
        Assert.Equal(reply != 0 && dialogs > 0, ApiReceiver.ProcessBlocking);
        Assert.Equal(answers.Split(' ').Length, _server.Sent.Count);
        Assert.Single(_server.Sent.Select(sent => sent.CallId).Distinct());
        Assert.True(SystemUI.HasProcessingIndicatorHidden);
    }

    [Theory]
    [InlineData("0", 0, 0)]
    [InlineData("52", 0, 52)]
    [InlineData("cut cut 0", 1, 1)]
    [InlineData("cut 0", 1, 0)]
    public void A_silent_call_only_leaves_its_code(string answers, int retries, int error)
    {
        Script(answers);
        _screen.Stack.Push(SharedStateDelegates.CoBackgroundApiLoop(_screen.Stack.Top, "K", Attempt, retries));
        Finish("");
        Assert.Equal((error, 0, 0), (_screen.Stack.Error, _screen.Stack.Reply, _dialogs));
        Assert.Equal(retries + 1, _server.Sent.Count);
    }

    /// <summary>Home reads in the background what a screen may have just asked for.</summary>
    [Fact]
    public void A_silent_call_leaves_a_screen_the_answer_that_it_is_about_to_read()
    {
        Script("0 cut");
        _screen.Stack.Push(SharedStateDelegates.CoForegroundApiLoop(_screen.Stack.Top, new("GetQuestList", "K", Codes(""), Codes("")), Attempt));
        Finish("");
        _screen.Stack.Push(SharedStateDelegates.CoBackgroundApiLoop(_screen.Stack.Top, "K", Attempt));
        Finish("");
        Assert.True(GameData.ContainsApiResponse("K"));
    }

    [Fact]
    public void A_new_machine_logs_in_with_one_request()
    {
        _server.Then(new GetUniqueIdResponse { Uuid = "machine" }).Then(new LaunchResponse { FightSessionId = "f" });
        _server.Then(new LoginResponse { SessionId = "s", UserData = new() { UserId = 7, Name = "Ann" } });
        SharedStateDelegates.PushStateLoginSequence(_screen.Stack);
        Finish("");
        Assert.Equal(["GetUniqueId", "Launch", "Login"], _server.Sent.Select(sent => sent.Url.Split('/', '?')[4]));
        Assert.EndsWith("""{"Uuid":"machine","Platform":1,"AdsId":"machine"}}""", _server.Sent[2].Param);
        Assert.Equal(("machine", "7", "Ann", "s", "f", true), (GameData.Uuid, GameData.LocalUserId, GameData.LocalUserName, gv.Instance!.SessionId, gv.Instance.FightSessionId, GameData.IsLoggedIn));
        Assert.Equal((new DateTime(2026, 6, 1), false), (GameData.SyncedServerTime, GameData.IsServerDateChanged));
        SharedStateDelegates.PushStateLoginSequence(_screen.Stack);
        Assert.True(_screen.Stack.IsEmpty);
    }

    /// <summary>Servers count their players alike. Earlier versions didn't keep the friend id, in which they differ.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_server_has_a_player_of_its_own(bool isEarlier)
    {
        GameData.Uuid = "machine";
        _server.Then(new LaunchResponse());
        LogIn(111, "Ann");
        if (isEarlier) GameData.DeletePrefsKey(GameData.PrefsKeyOfLocalFriendId);
        Files.Write(GameData.KeptPacksPath, [1]);
        GameOptions.CameraProjection = false;
        SoundManager.Loudness = (0.3f, true);
        LogIn(222, "");
        Assert.Equal((false, true, "Ann"), (File.Exists(GameData.KeptPacksPath), GameOptions.CameraProjection, LocalPlayer.Missing));
        Assert.Equal((0.3f, true), SoundManager.Loudness);
        // Deleting the player here leaves the other one's preferences and files alone.
        LocalPlayer.Forget();
        GameData.Uuid = "machine";
        LogIn(333, "Ann");
        Assert.False(File.Exists(GameData.KeptPacksPath));
        LogIn(111, "Ann");
        Assert.Equal((true, false), (File.Exists(GameData.KeptPacksPath), GameOptions.CameraProjection));
        // Only a new player begins with the notice.
        LocalPlayer.Missing = "";
        LogIn(333, "Ann");
        Assert.Equal("", LocalPlayer.Missing);

        void LogIn(long friendId, string name)
        {
            GameData.RemoveApiResponse(GameData.ApiKeyOfLogin);
            _server.Then(new LoginResponse { UserData = new() { UserId = 2, FriendId = friendId, Name = name } });
            SharedStateDelegates.PushStateRequestLoginApi(_screen.Stack);
            Finish("");
        }
    }

    /// <summary>A night's sleep and a changed clock look the same on this machine.</summary>
    [Theory]
    [InlineData(20, true)]
    [InlineData(0, false)]
    public void The_server_decides_how_long_a_sleep_was(int hours, bool isNewDay)
    {
        GameData.Uuid = "machine";
        _server.Then(new LaunchResponse()).Then(new LoginResponse { UserData = new() });
        SharedStateDelegates.PushStateLoginSequence(_screen.Stack);
        Finish("");
        var time = GameData.SyncedServerTime.AddHours(hours);
        // The machine's network wakes up later.
        _server.Silence().Then(Envelope.Write(new CheckBeforeTransitionHomeResponse(), time));
        _server.Stage.Host.Now += TimeSpan.FromHours(20);
        _server.Stage.Frames(30);
        Assert.False(GameData.IsServerDateChanged);
        _server.Stage.Frames(300);
        Assert.Equal(isNewDay, GameData.IsServerDateChanged);
        Assert.Equal(time, Director.CurrentTime, TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void The_title_learns_why_a_server_is_down()
    {
        GameData.Uuid = "machine";
        _server.Then(new LaunchResponse { ResultCode = ErrorCode.Maintenance, ErrorMessage = "until noon" });
        SharedStateDelegates.PushStateLoginSequence(_screen.Stack);
        Finish("");
        Assert.Equal((5, 8, "until noon", 0, 1), (_screen.Stack.Error, _screen.Stack.Reply, _screen.Stack.Label, _dialogs, _server.Sent.Count));
    }

    [Fact]
    public void Leaving_ends_the_call_and_its_waiting_sign()
    {
        _server.Refuse(ErrorCode.Not_Enough_Gem).Refuse(ErrorCode.Not_Enough_Gem);
        SharedStateDelegates.PushStateInfiniteLoop(_screen.Stack);
        SharedStateDelegates.PushStateRequestGetQuestListApi(_screen.Stack);
        var request = ApiReceiver.TakeStateStack();
        SharedStateDelegates.PushStateRequestGetQuestListApi(request);
        ApiReceiver.AddRequest("GetQuestList", request);
        _server.Stage.Frames();
        _screen.Stack.Term();
        ApiReceiver.RemoveRequest("GetQuestList");
        _server.Stage.Frames(90);
        Assert.Equal((0, false, true), (SharedStateDelegates.ApiResults["GetQuestList"], GameData.ContainsApiResponse("GetQuestList"), SystemUI.HasProcessingIndicatorHidden));
    }

    /// <summary>Home reads the quests in the background while a screen requests them: first comes home's answer, then the screen's.</summary>
    [Theory]
    [InlineData("cut cut>0 0", 1, 1)]
    [InlineData("0 cut>0 0", 0, 1)]
    [InlineData("52 0", 52, 0)]
    public void Two_equal_requests_each_get_their_own_answer(string answers, int errorBeside, int dialogs)
    {
        Script(answers);
        var beside = ApiReceiver.TakeStateStack();
        SharedStateDelegates.PushStateReadQuestList(beside);
        ApiReceiver.AddRequest("beside", beside);
        ApiReceiver.Tick();
        SpinWait.SpinUntil(() => _server.Sent.Count == 1);
        SharedStateDelegates.PushStateRequestGetQuestListApi(_screen.Stack);
        _screen.Stack.Tick();
        Finish(answers[(answers.IndexOf(' ') + 1)..]);
        Assert.Equal((errorBeside, 0, dialogs), (ApiReceiver.GetResultCode("beside"), _screen.Stack.Error, _dialogs));
        Assert.Equal((answers.Split(' ').Length, true), (_server.Sent.Count, GameData.Answer<GetQuestListResponse>() != null));
    }

    [Fact]
    public void Background_calls_also_wait_for_a_dialog()
    {
        _server.Refuse((ErrorCode)99).Then(new ResultFightResponse { SeasonId = 3 });
        var request = ApiReceiver.TakeStateStack();
        SharedStateDelegates.PushStateRequestResultFightApi(request, new ResultFightRequestApiData());
        ApiReceiver.AddRequest("ResultFight", request);
        _server.Stage.Frames(120);
        Assert.Equal((1, 1, -1), (_server.Sent.Count, SystemUI.NoticeLayer!.Handles.Count, ApiReceiver.GetResultCode("ResultFight")));
        Finish("99>0", () => ApiReceiver.IsDone("ResultFight"));
        Assert.Equal((0, 3), (ApiReceiver.GetResultCode("ResultFight"), gv.Instance!.SeasonId));
        ApiReceiver.ClearAllRequests();
        Assert.Equal(3, ApiReceiver.GetResultCode("ResultFight"));
    }

    [Fact]
    public void A_lost_session_in_the_background_stops_every_screen()
    {
        _server.Refuse(ErrorCode.Session_Timeout);
        var request = ApiReceiver.TakeStateStack();
        SharedStateDelegates.PushStateRequestStartStoryApi(request, 1);
        ApiReceiver.AddRequest("StartStory", request);
        Finish("10", () => ApiReceiver.ProcessBlocking);
        ApiReceiver.AddRequest("SyncHome", ApiReceiver.TakeStateStack());
        Assert.False(ApiReceiver.ApiRequestMap.ContainsKey("SyncHome"));
        Director.Reboot();
        Assert.False(ApiReceiver.ProcessBlocking);
    }

    [Fact]
    public void Without_a_dialog_to_ask_with_the_game_restarts()
    {
        World.DestroyNow(SystemUI.Instance!.Object);
        _server.Refuse((ErrorCode)99);
        SharedStateDelegates.PushStateRequestGetQuestListApi(_screen.Stack);
        for (var frames = 0; frames < 10; frames++) _server.Stage.Frames();
        Assert.True(ApiReceiver.ProcessBlocking);
    }

    [Fact]
    public void Answers_are_stored_under_the_keys_screens_use()
    {
        var keys = typeof(GameData).GetFields().Where(field => field.Name.StartsWith("ApiKeyOf")).Select(field => (string)field.GetRawConstantValue()!);
        Assert.Empty(ApiRules.All.Select(rule => rule.Key).Except(keys));
    }

    private static IDisposable Attempt()
    {
        var level = World.FindAll<Screen>().Single().Stack.Values[0];
        return WebAPI.getQuestList().Subscribe(answer => SharedStateDelegates.SetApiResponse("K", answer, level), error => SharedStateDelegates.SetApiError("K", error, level));
    }

    private static ErrorCode[] Codes(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(code => (ErrorCode)int.Parse(code))];

    private void Script(string answers)
    {
        foreach (var answer in answers.Split(' '))
        {
            if (answer.StartsWith("cut")) _server.Silence();
            else _server.Then(new GetQuestListResponse { ResultCode = (ErrorCode)int.Parse(answer.Split('>')[0]) });
        }
    }

    /// <summary>Runs until the request has ended, and presses the button that the script names in each dialog.</summary>
    private void Finish(string answers, Func<bool>? done = null)
    {
        var buttons = new Queue<int>(answers.Split(' ').Select(answer => answer.Split('>') is [_, var button] ? int.Parse(button) : 0));
        LayerNotice.Handle? open = null;
        for (var frames = 0; done == null ? !_screen.Stack.IsEmpty : !done(); frames++)
        {
            Assert.True(frames < 900, Whereabouts.Text);
            _server.Stage.Frames();
            var layer = SystemUI.NoticeLayer!;
            if (layer.IsActive && layer.Handles[0] != open)
            {
                open = layer.Handles[0];
                _dialogs++;
            }
            if (open is { Closed: false, CloseReason: null, Focused: true }) open.DoSelect(buttons.Count > _dialogs - 1 ? buttons.ElementAt(_dialogs - 1) : 0);
        }
    }
}
