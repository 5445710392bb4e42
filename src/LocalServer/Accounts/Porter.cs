namespace Sixfold.LocalServer;

/// <summary>The tokens given to programs, until they are exchanged.</summary>
internal sealed class PorterTokens
{
    internal sealed class Token
    {
        public DateTime Until { get; set; }
        public string Secret { get; set; } = "";
        /// <summary>The address to which the service's page leads back.</summary>
        public string Callback { get; set; } = "";
        public string Verifier { get; set; } = "";
        public string Ticket { get; set; } = "";
    }

    public Dictionary<string, Token> Open { get; set; } = [];
}

/// <summary>
/// The one of the three services that speaks OAuth: the program asks for a token, its user signs in and approves, and with the verifier
/// from that page the program gets a ticket.
/// </summary>
internal static class Porter
{
    /// <summary>Our program's secret; the layout of the game's screen contains the same one.</summary>
    private const string Secret = "folded-twice";
    private const string Address = "https://porter.example/oauth/";
    /// <summary>The longest callback address: every call reads and writes all tokens while everybody else waits.</summary>
    private const int LongestCallback = 200;
    private static readonly TimeSpan Life = TimeSpan.FromMinutes(10);

    public static JsonMap RequestToken(Call c, JsonMap data)
    {
        if (Read(c, data, "request_token") is not { } said || said.GetValueOrDefault("oauth_callback", "") is not { Length: <= LongestCallback } callback)
            return Refused();
        var (name, token) = (GameServer.NewSecret(), new PorterTokens.Token { Until = c.Now + Life, Secret = GameServer.NewSecret(), Callback = callback });
        Valid(c)[name] = token;
        return new() { ["oauth_token"] = name, ["oauth_token_secret"] = token.Secret };
    }

    /// <summary>Returns the address that leads back to the program from the page on which somebody has signed in.</summary>
    public static JsonMap Authenticate(Call c, JsonMap data)
    {
        var (name, ticket) = (data.GetValueOrDefault("oauth_token") as string ?? "", AccountDesk.Text(data, "Ticket"));
        if (Valid(c).GetValueOrDefault(name) is not { } token || Tickets.Find(c, ticket) == null) return Refused();
        (token.Ticket, token.Verifier) = (ticket, GameServer.NewSecret());
        return new() { ["Url"] = $"{token.Callback}?oauth_token={name}&oauth_verifier={token.Verifier}" };
    }

    /// <summary>Exchanges a token for a ticket, once.</summary>
    public static JsonMap AccessToken(Call c, JsonMap data)
    {
        if (Read(c, data, "access_token") is not { } said
            || Valid(c).GetValueOrDefault(said.GetValueOrDefault("oauth_token", "")) is not { Verifier: not "" } token
            || said.GetValueOrDefault("oauth_verifier") != token.Verifier)
            return Refused();
        Valid(c).Remove(said["oauth_token"]);
        return new() { ["oauth_token_secret"] = token.Ticket };
    }

    private static Dictionary<string, string>? Read(Call c, JsonMap data, string path) =>
        OAuth.Read(data.GetValueOrDefault("Authorization") as string ?? "", Address + path, Secret, name => Valid(c).GetValueOrDefault(name)?.Secret ?? "");

    private static Dictionary<string, PorterTokens.Token> Valid(Call c)
    {
        var open = c.Shared<PorterTokens>("").Open;
        foreach (var name in open.Where(pair => pair.Value.Until < c.Now).Select(pair => pair.Key).ToArray()) open.Remove(name);
        return open;
    }

    private static JsonMap Refused() => new() { ["Error"] = "Wrong" };
}
