namespace Sixfold.Game.Server.Tests;

public class CallTests
{
    [Fact]
    public void Calls_carry_version_session_and_values()
    {
        var server = new ScriptedServer().Then(new UseItemResponse());
        gv.Instance!.SessionId = "s";
        Assert.IsType<UseItemResponse>(server.Ask(WebAPI.useItem(7, 1)));
        var (url, param, _) = Assert.Single(server.Sent);
        Assert.Equal("http://localhost/api/UseItem?AppVersion=1.0", url);
        Assert.Equal("""{"AppVersion":"1.0","SessionId":"s","Data":{"ItemId":7,"Count":1}}""", param);
        Assert.DoesNotContain(server.Stage.Said, line => line.Contains("SessionId"));
    }

    /// <summary>Each method gets values of its own: they have to arrive under the right keys of the right call.</summary>
    [Fact]
    public void Every_method_sends_its_call()
    {
        var server = new ScriptedServer();
        var sent = new List<string>();
        foreach (var method in typeof(WebAPI).GetMethods().Where(m => m.ReturnType.IsGenericType && m.Name != "uploadFile"))
        {
            var call = method.ReturnType.GetGenericArguments()[0].Name[..^"Response".Length];
            dynamic made = method.Invoke(null, [.. method.GetParameters().Select((p, i) => Value(p.ParameterType, i + 1))])!;
            object got = server.Ask(made);
            Assert.Equal(call + "Response", got.GetType().Name);
            Assert.StartsWith($"http://localhost/api/{call}?", server.Sent[^1].Url);
            var data = Json.ReadMap(server.Sent[^1].Param)!.Get<JsonMap>("Data");
            Assert.Equal(method.GetParameters().Length + (call == "ResultFight" ? 1 : 0), data.Count);
            sent.Add(call);
        }
        Assert.Empty(Calls.Responses.Keys.Except(sent));
    }

    [Fact]
    public void Values_use_the_servers_keys()
    {
        var server = new ScriptedServer().Then(new StartFightResponse { FightSessionId = "f" }).Then(new ResultFightResponse());
        server.Ask(WebAPI.startFight(1, 5, 9, 7, 3, 4, true, 2));
        Assert.EndsWith("""{"FightType":1,"Id":5,"Id2":9,"DeckId":7,"IsQuickFight":true,"OpponentFriendId":3,"OpponentClanId":4,"QuickFightCount":2}}""", server.Sent[0].Param);
        server.Ask(WebAPI.resultFight([1], [], [3], [4], [5], [6], [7], 8, 9, true));
        Assert.EndsWith("""
            {"FightSessionId":"f","GetShpIds":[1],"ClearMissionIds":[],"Times":[3],"AttackPowers":[4],"AttackPowersNoBoost":[5],"DriveCheckTriggers":[6],"DamageCheckTriggers":[7],"Damage":8,"IsRetire":true,"Turn":9}}
            """.Trim(), server.Sent[1].Param);
        Assert.Equal("", gv.Instance!.FightSessionId);
    }

    [Fact]
    public void Failures_arrive_as_errors_and_refusals_as_answers()
    {
        var server = new ScriptedServer().Silence().Then("500").Then("<html>").Refuse(ErrorCode.Not_Enough_Gem);
        Assert.False(Assert.IsType<EngineWebRequestErrorException>(server.Ask(WebAPI.getQuestList())).HasResponse);
        Assert.Equal((true, 500, "500"), server.Ask(WebAPI.getQuestList()) is EngineWebRequestErrorException e ? (e.HasResponse, e.StatusCode, e.Text) : default);
        Assert.IsType<InternalServerErrorException>(server.Ask(WebAPI.getQuestList()));
        Assert.Equal(ErrorCode.Not_Enough_Gem, Assert.IsType<GetQuestListResponse>(server.Ask(WebAPI.getQuestList())).ResultCode);
    }

    [Fact]
    public void Each_subscription_sends_again_and_a_disposed_one_gets_nothing()
    {
        var server = new ScriptedServer().Then(new GetQuestListResponse()).Then(new GetQuestListResponse()).Then(new GetQuestListResponse());
        var call = WebAPI.getQuestList();
        gv.Instance!.SessionId = "later";
        WebAPI.CallId = "id";
        server.Ask(call);
        WebAPI.CallId = null;
        server.Ask(call);
        Assert.Equal(server.Sent[0].Param, server.Sent[1].Param);
        Assert.Equal(["id", null], server.Sent.Select(sent => sent.CallId));
        call.Subscribe(_ => Assert.Fail("an answer"), _ => Assert.Fail("an error")).Dispose();
        server.Stage.Frames(3);
        Assert.Equal(3, server.Sent.Count);
    }

    [Theory]
    [InlineData("https://play.example/api", true)]
    [InlineData("http://127.0.0.1:5200/api", true)]
    [InlineData("http://play.example/api", false)]
    [InlineData("file:///api", false)]
    [InlineData("/api", false)]
    [InlineData("", false)]
    public void The_server_moves_only_to_safe_addresses(string domain, bool moves)
    {
        var server = new ScriptedServer().Then(new GetDomainResponse { ServerDomain = domain });
        server.Ask(WebAPI.getDomain(1));
        Assert.Equal(moves ? domain : "http://localhost/api", GameConfig.Game_Server_Url);
    }

    private static object Value(Type type, int number) =>
        type.IsArray ? ArrayOf(type.GetElementType()!, number) : type == typeof(string) ? $"t{number}" : Convert.ChangeType(number, type);

    private static Array ArrayOf(Type type, int number)
    {
        var array = Array.CreateInstance(type, 1);
        array.SetValue(Value(type, number), 0);
        return array;
    }
}
