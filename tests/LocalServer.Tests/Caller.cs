using System.Net;
using Sixfold.Desktop;

namespace Sixfold.LocalServer.Tests;

/// <summary>A player's machine that talks to a server in memory, or in a folder, like any client.</summary>
internal sealed class Caller : IDisposable
{
    /// <param name="account">Lines that change what the player starts with; see <c>content/accounts</c>.</param>
    public Caller(params string[] account) : this(null, account)
    {
    }

    public Caller(string? folder, string[] account, string begin = "middle", bool mayClockErr = false, int seed = 1)
    {
        var settings = LocalGame.Settings(folder, () => Now, begin, seed);
        Server = new(settings with { Account = [.. settings.Account, .. account], Log = Said.Add, MayClockErr = mayClockErr, Seconds = static () => 0 });
        Login();
    }

    public GameServer Server { get; }
    /// <summary>The server's log.</summary>
    public List<string> Said { get; } = [];
    public DateTime Now { get; set; } = new(2026, 6, 1, 12, 0, 0);
    public string Uuid { get; set; } = "0123456789abcdef0123456789abcdef";
    public string Session { get; set; } = "";

    public LoginResponse Login()
    {
        var login = Ask<LoginResponse>(("Uuid", Uuid), ("Platform", 1), ("AdsId", ""));
        Session = login.SessionId!;
        return login;
    }

    /// <summary>Makes the call whose answer has this type.</summary>
    public T Ask<T>(params (string Key, object? Value)[] data) where T : SuccessResponse, new() => Again<T>("", data);

    /// <param name="id">The same for all attempts at one call.</param>
    /// <param name="data">The call's values.</param>
    public T Again<T>(string id, params (string Key, object? Value)[] data) where T : SuccessResponse, new()
    {
        var map = new JsonMap();
        foreach (var (key, value) in data) map[key] = Json.From(value);
        var reply = Send(typeof(T).Name[..^"Response".Length], Json.Write(new JsonMap { ["SessionId"] = Session, ["Data"] = map }), id);
        Assert.Equal(200, reply.Code);
        var answer = SuccessResponse.Read<T>(new(reply.Text));
        if (answer.ResultCode == ErrorCode.None) answer.CheckKept();
        return answer;
    }

    /// <summary>Does something within a call, as a handler would.</summary>
    public ErrorCode Do(Action<Call> act)
    {
        Server.Handle = (c, _) =>
        {
            act(c);
            return new CheckNgWordResponse();
        };
        try { return Ask<CheckNgWordResponse>().ResultCode; }
        finally { Server.Handle = Handlers.Run; }
    }

    /// <summary>Reads something about the player that no answer contains.</summary>
    public T See<T>(Func<Call, T> look)
    {
        T seen = default!;
        Do(c => seen = look(c));
        return seen;
    }

    public ServerReply Send(string name, string json, string id = "") => Server.Answer(name, "param=" + WebUtility.UrlEncode(json), id);

    public void Dispose() => Server.Dispose();
}
