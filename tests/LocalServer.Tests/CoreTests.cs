namespace Sixfold.LocalServer.Tests;

public class CoreTests
{
    private const long Tea = 500100001;

    /// <summary>Every request of the client, without any values.</summary>
    public static TheoryData<string> Requests => [.. Calls.Requests.Keys];

    [Theory, MemberData(nameof(Requests))]
    public void Every_call_gets_a_valid_answer(string call)
    {
        using var player = new Caller();
        var constructor = Calls.Requests[call].GetConstructors().Single();
        var made = (HttpRequest)constructor.Invoke([.. constructor.GetParameters().Select(p => Nothing(p.ParameterType))]);
        if (Handlers.All.TryGetValue(made.Call, out var handler))
            Assert.Equal(made.Data.Keys.Order(), handler.GetParameters().Skip(1).Select(p => p.Name!).Order());
        var body = made.Body;
        body["SessionId"] = player.Session;
        var reply = player.Send(made.Call, Json.Write(body));
        Assert.Equal(200, reply.Code);
        var answer = (SuccessResponse)typeof(SuccessResponse).GetMethod(nameof(SuccessResponse.Read))!.MakeGenericMethod(Calls.Responses[made.Call]).Invoke(null, [new WebAnswer(reply.Text)])!;
        Assert.NotEqual(ErrorCode.Internal_Server_Error, answer.ResultCode);
        if (answer.ResultCode == ErrorCode.None) answer.CheckKept();
        // Calls that aren't implemented mustn't appear to succeed.
        if (handler == null && !made.Call.StartsWith("Get") && !made.Call.StartsWith("Search")) Assert.Contains(player.Said, line => line.StartsWith(made.Call + ":") || line.StartsWith(made.Call + " refuses"));
    }

    [Fact]
    public void Every_call_has_a_request() => Assert.Equal(Calls.Responses.Keys.Order(), Calls.Requests.Keys.Order());

    [Fact]
    public void A_repeated_call_is_done_once_even_after_a_restart()
    {
        using var folder = new TempFolder();
        string first;
        using (var player = new Caller(folder.Path, ["stamina 20"]))
        {
            first = UseTea(player, "a");
            Assert.Equal(first, UseTea(player, "a"));
            Assert.NotEqual(first, UseTea(player, "b"));
        }

        using var later = new Caller(folder.Path, []);
        var tea = later.Login().UserItemList.Single(item => item.ItemId == Tea).Count;
        Assert.Equal(3, tea);
        Assert.Equal(first, UseTea(later, "a"));
        // The same answer, but with a different time.
        later.Now = later.Now.AddHours(9);
        Assert.Equal(later.Now, SuccessResponse.Read<UseItemResponse>(new(UseTea(later, "a"))).ServerTime);
        Assert.Equal(tea, later.Login().UserItemList.Single(item => item.ItemId == Tea).Count);
    }

    [Fact]
    public void A_full_disk_refuses_calls_until_there_is_room_again()
    {
        using var folder = new TempFolder();
        using var player = new Caller(folder.Path, []);
        player.Server.Store.Run("PRAGMA max_page_count = 1");
        var codes = Enumerable.Range(0, 300).Select(i => player.Ask<CreateDeckCodeResponse>(("DeckId", 1)).ResultCode).Distinct().ToArray();
        Assert.Equal([ErrorCode.None, ErrorCode.Disk_Full], codes);
        player.Server.Store.Run("PRAGMA max_page_count = 100000");
        Assert.Equal(ErrorCode.None, player.Ask<CreateDeckCodeResponse>(("DeckId", 1)).ResultCode);
    }

    [Fact]
    public void A_later_login_ends_the_session_before()
    {
        using var player = new Caller();
        var first = player.Session;
        player.Login();
        Assert.Equal(ErrorCode.None, player.Ask<GetQuestListResponse>().ResultCode);
        player.Session = first;
        Assert.Equal(ErrorCode.Login_With_Another_Terminal, player.Ask<GetQuestListResponse>().ResultCode);
        player.Session = "never seen";
        Assert.Equal(ErrorCode.Session_Timeout, player.Ask<GetQuestListResponse>().ResultCode);
    }

    [Theory]
    [InlineData("UseItem", "nonsense", 400)]
    [InlineData("UseItem", "[]", 400)]
    [InlineData("Unheard", """{"Data":{}}""", 404)]
    [InlineData("UseItem", """{"SessionId":"S"}""", 3)]
    [InlineData("UseItem", """{"SessionId":"S","Data":{"ItemId":500100001}}""", 3)]
    [InlineData("UseItem", """{"SessionId":"S","Data":{"ItemId":"500100001","Count":1}}""", 3)]
    [InlineData("UseItem", """{"SessionId":"S","Data":{"ItemId":500100001,"Count":-1}}""", 3)]
    [InlineData("UseItem", """{"SessionId":"S","Data":{"ItemId":500100001,"Count":1.5}}""", 3)]
    [InlineData("CheckNgWord", """{"SessionId":"S","Data":{"Name":"LONG"}}""", 3)]
    [InlineData("CheckNgWord", """{"SessionId":"S","Data":{"Name":"HUGE"}}""", 413)]
    [InlineData("ChangeBirthday", """{"SessionId":"S","Data":{"BirthYear":42949672,"BirthMonth":12}}""", 38)]
    public void Bad_input_changes_nothing(string call, string json, int code)
    {
        using var player = new Caller();
        var reply = player.Send(call, json.Replace("\"S\"", $"\"{player.Session}\"").Replace("LONG", new('a', 101)).Replace("HUGE", new('a', 1_000_000)));
        Assert.Equal(code, reply.Code == 200 ? (int)SuccessResponse.Read<UseItemResponse>(new(reply.Text)).ResultCode : reply.Code);
        Assert.Equal(5, player.Login().UserItemList.Single(item => item.ItemId == Tea).Count);
    }

    [Theory]
    [InlineData("2026-06-02 04:59", false)]
    [InlineData("2026-06-02 05:00", true)]
    [InlineData("2026-05-30 12:00", true)]
    public void Daily_counts_restart_at_five(string when, bool anew)
    {
        using var player = new Caller("stamina 20");
        Assert.Equal(1, player.Ask<RecoverStaminaResponse>().RecoverStaminaCount);
        player.Now = DateTime.Parse(when, System.Globalization.CultureInfo.InvariantCulture);
        Assert.Equal(anew ? 0 : 1, player.Login().UserData!.RecoverStaminaCount);
    }

    /// <summary>From one day on, the clock is a year ahead by mistake, and then corrected.</summary>
    [Fact]
    public void A_clock_error_blocks_no_new_day()
    {
        using var player = new Caller("stamina 20", "101000000 9000");
        var start = player.Now;
        foreach (var (day, count) in new[] { (0, 1), (0, 2), (400, 1), (1, 1), (1, 2), (2, 1), (-400, 1), (2, 1) })
        {
            player.Now = start.AddDays(day);
            Assert.Equal(count, player.See(c => ++c.Today<Refills>().Count));
        }
    }

    private static string UseTea(Caller player, string id) =>
        player.Send("UseItem", $"{{\"SessionId\":\"{player.Session}\",\"Data\":{{\"ItemId\":{Tea},\"Count\":1}}}}", id).Text;

    private static object Nothing(Type type) => type == typeof(string) ? "" : type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0) : Activator.CreateInstance(type)!;
}
