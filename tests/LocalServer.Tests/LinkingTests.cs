using System.Net;
using Sixfold.Shared.Rooms;

namespace Sixfold.LocalServer.Tests;

/// <summary>Two machines, one player: only somebody who knows a passphrase, or sees the other screen, can move the player.</summary>
public sealed class LinkingTests : IDisposable
{
    private const string Old = "0123456789abcdef0123456789abcdef", New = "fedcba9876543210fedcba9876543210";
    private const int Lamplighters = 1, Porter = 2;

    private readonly Caller _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_linked_player_moves_once_and_leaves_the_old_machine()
    {
        var id = _player.See(c => c.Account);
        Assert.Equal([Lamplighters], Link(Lamplighters, SignIn(Lamplighters, "Fern", "lantern street")));

        // The other machine has a player of its own, who is lost.
        var (old, other) = (_player.Session, Play(New));
        var found = Desk("Find", ("Ticket", SignIn(Lamplighters, " fern", "lantern street")))["Ticket"];
        var info = _player.Ask<GetInheritInfoBySNSResponse>(("InheritSNSType", Lamplighters), ("InheritCode", found), ("Uuid", New), ("Platform", 1));
        Assert.Equal((id, "Juniper", 4), (info.UserId, info.Name, info.Fg));
        Assert.Equal(0, Inherit(found));
        Assert.Equal(ErrorCode.Not_Exist_Valid_Inherit_Info, (ErrorCode)Inherit(found));
        Assert.Equal(id, Play(New));
        Assert.NotEqual(id, other);
        _player.Session = old;
        Assert.Equal(ErrorCode.Login_With_Another_Terminal, _player.Ask<GetLinkSNSInfoResponse>().ResultCode);
    }

    [Fact]
    public void A_fight_left_on_the_old_machine_is_lost_before_the_next_one_begins()
    {
        TournamentTests.Join(_player, TournamentTests.Free);
        TournamentTests.Start(_player);
        Link(Lamplighters, SignIn(Lamplighters, "Fern", "lantern street"));
        Inherit(Desk("Find", ("Ticket", SignIn(Lamplighters, "Fern", "lantern street")))["Ticket"]);
        Play(New);
        Assert.Equal(1, TournamentTests.List(_player).LoseCount);
    }

    [Fact]
    public void Nobody_can_impersonate_a_player_who_has_just_moved()
    {
        _player.Do(c => c.MoveTo(New));
        var hasEnded = false;
        _player.Server.Rooms.Open(message => hasEnded |= message == null)(RoomMessage.Write(RoomWord.Hello, "", false, new Dictionary<string, object?>()));
        Assert.True(hasEnded);
    }

    /// <summary>Anybody may ask, and what they send is kept for a while.</summary>
    [Theory]
    [InlineData(200, true)]
    [InlineData(201, false)]
    public void A_callback_address_must_be_short(int letters, bool gets)
    {
        var header = OAuth.Header("https://porter.example/oauth/request_token", [new("oauth_callback", new('x', letters))], "", "folded-twice", "", 0, "");
        Assert.Equal(gets, Desk("RequestToken", ("Authorization", header)).ContainsKey("oauth_token"));
    }

    [Fact]
    public void Five_wrong_words_cost_a_minute()
    {
        Link(Porter, SignIn(Porter, "fern", "lantern street"));
        for (var i = 0; i < 5; i++) Assert.Equal("Wrong", Refusal("fern", "lantern lane"));
        Assert.Equal("Rest", Refusal("fern", "lantern street"));
        _player.Now = _player.Now.AddSeconds(61);
        Assert.Null(Refusal("fern", "lantern street"));
        Assert.Equal("Short", Refusal("fern", "lane"));
    }

    [Fact]
    public void Only_fresh_tickets_open_anything()
    {
        var ticket = SignIn(Porter, "fern", "lantern street");
        Link(Porter, ticket);
        var code = (string)Desk("Code")["Ticket"]!;
        Assert.Equal(12, code.Length);
        foreach (var guess in new[] { "", "1", _player.Uuid, _player.Session, $"{_player.See(c => c.FriendId)}", "fern" })
        {
            Assert.Equal("Nobody", Desk("Find", ("Ticket", guess))["Error"]);
            Assert.Equal(ErrorCode.Not_Exist_Valid_Inherit_Info, (ErrorCode)Inherit(guess));
        }

        Assert.Contains("Ticket", Desk("Find", ("Ticket", code.ToLowerInvariant())).Keys);
        _player.Now = _player.Now.AddMinutes(11);
        Assert.Equal("Nobody", Desk("Find", ("Ticket", code))["Error"]);
        Assert.Equal(ErrorCode.Authentication_Failed, _player.Ask<LinkSNSResponse>(("InheritSNSType", Porter), ("InheritCode", ticket)).ResultCode);
    }

    [Fact]
    public void A_person_belongs_to_one_player_and_a_player_to_one_person_of_each_service()
    {
        Link(Porter, SignIn(Porter, "fern", "lantern street"));
        Assert.Equal([Porter], Link(Porter, SignIn(Porter, "alder", "lantern street")));
        Assert.Equal("Nobody", Desk("Find", ("Ticket", SignIn(Porter, "fern", "lantern street")))["Error"]);
        Play(New);
        Assert.Equal([Porter], Link(Porter, SignIn(Porter, "alder", "lantern street")));
        Play(Old);
        Assert.DoesNotContain(_player.Ask<GetLinkSNSInfoResponse>().LinkSNSInfoes, row => row.IsAlreadyLinked);
        Assert.Equal(ErrorCode.Not_Exist_Valid_Inherit_Info, _player.Ask<ReleaseLinkSNSResponse>(("InheritSNSType", Porter), ("InheritCode", Desk("Enter")["Ticket"])).ResultCode);
    }

    private long Play(string uuid)
    {
        _player.Uuid = uuid;
        _player.Login();
        return _player.See(c => c.Account);
    }

    [Fact]
    public async Task A_call_that_fails_stops_no_other()
    {
        _player.Server.Store.Run("INSERT OR REPLACE INTO doc VALUES (0, 'Tickets ', 0, '[]')");
        Assert.Equal(500, (await _player.Server.AskAccounts("Enter", "param=" + WebUtility.UrlEncode(Json.Write(new JsonMap { ["SessionId"] = _player.Session })))).Code);
        Assert.Equal(ErrorCode.None, _player.Ask<GetLinkSNSInfoResponse>().ResultCode);
    }

    private int[] Link(int service, string ticket) =>
        [.. _player.Ask<LinkSNSResponse>(("InheritSNSType", service), ("InheritCode", ticket)).LinkSNSInfoes.Where(row => row.IsAlreadyLinked).Select(row => row.InheritSNSType)];

    private int Inherit(object? code) => (int)_player.Ask<InheritBySNSResponse>(("InheritSNSType", Lamplighters), ("InheritCode", code), ("Uuid", New), ("Platform", 1)).ResultCode;
    private string SignIn(int service, string name, string passphrase) => (string)Desk("SignIn", ("Service", (long)service), ("Name", name), ("Passphrase", passphrase))["Ticket"]!;
    private string? Refusal(string name, string passphrase) => Desk("SignIn", ("Service", (long)Porter), ("Name", name), ("Passphrase", passphrase)).GetValueOrDefault("Error") as string;

    private JsonMap Desk(string call, params (string Key, object? Value)[] data)
    {
        var map = new JsonMap { ["SessionId"] = _player.Session };
        foreach (var (key, value) in data) map[key] = value;
        var reply = _player.Server.AskAccounts(call, "param=" + WebUtility.UrlEncode(Json.Write(map))).Result;
        Assert.Equal(200, reply.Code);
        return Json.ReadMap(reply.Text)!;
    }
}
