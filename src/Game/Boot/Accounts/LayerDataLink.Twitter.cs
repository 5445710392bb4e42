using System.Security.Cryptography;
using Client.Scripts;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// The service that uses OAuth. Its page opens in the sign-in window, which takes the place of a browser and returns through <see cref="URLOpened"/>.
/// </summary>
public sealed partial class LayerDataLink
{
    private const string Address = "https://porter.example/oauth/";

    /// <summary>This program's registration at the service, and the address to which the service's page returns.</summary>
    [Scene] public string TwitterConsumerKey = "", TwitterConsumerSecret = "", TwitterCallbackURL = "";

    public string TwitterToken { get; private set; } = "";
    public string TwitterSecret { get; private set; } = "";
    public string TwitterVerifier { get; private set; } = "";
    /// <summary>The code that proves who has signed in; empty: nobody.</summary>
    public string InheritCode { get; private set; } = "";

    /// <summary>Takes the link that the page returns to. A link from another attempt is ignored.</summary>
    public void URLOpened(string url)
    {
        var said = url[(url.IndexOf('?') + 1)..].Split('&').Select(part => part.Split('=', 2)).Where(pair => pair.Length == 2)
            .ToDictionary(pair => pair[0], pair => Uri.UnescapeDataString(pair[1]));
        if (TwitterToken != "" && said.GetValueOrDefault("oauth_token") == TwitterToken) TwitterVerifier = said.GetValueOrDefault("oauth_verifier", "");
    }

    private IEnumerator StateTwitter_()
    {
        // A token from an attempt that failed is never used again.
        (TwitterToken, TwitterSecret, TwitterVerifier, InheritCode) = ("", "", "", "");
        yield return CoSigned(
            "RequestToken", "request_token", new() { ["oauth_callback"] = TwitterCallbackURL },
            answer => (TwitterToken, TwitterSecret) = (Text(answer, "oauth_token"), Text(answer, "oauth_token_secret")));
        if (TwitterToken == "") yield break;
        var (isClosed, person) = (false, (SignedIn?)null);
        SignInWindow.Service.SignIn(gv.InheritSNSTypes.Twitter, signedIn => (isClosed, person) = (true, signedIn));
        while (!isClosed) yield return null;
        if (person != null)
            yield return CoAsk("Authenticate", new() { ["oauth_token"] = TwitterToken, ["Ticket"] = person.Ticket }, answer => URLOpened(Text(answer, "Url")));
        if (TwitterVerifier == "") yield break;
        yield return CoSigned(
            "AccessToken", "access_token", new() { ["oauth_token"] = TwitterToken, ["oauth_verifier"] = TwitterVerifier },
            answer => InheritCode = Text(answer, "oauth_token_secret"));
    }

    private IEnumerator CoSigned(string call, string path, Dictionary<string, string> parameters, Action<JsonMap> answered)
    {
        var time = new DateTimeOffset(Director.CurrentTime).ToUnixTimeSeconds();
        var nonce = RandomNumberGenerator.GetHexString(32, lowercase: true);
        var header = OAuth.Header(Address + path, parameters, TwitterConsumerKey, TwitterConsumerSecret, TwitterSecret, time, nonce);
        return CoAsk(call, new() { ["Authorization"] = header }, answered);
    }

    private static IEnumerator CoAsk(string call, JsonMap data, Action<JsonMap> answered)
    {
        var isHere = false;
        AccountDesk.Ask(call, data, answer =>
        {
            answered(answer);
            isHere = true;
        }, _ => isHere = true);
        while (!isHere) yield return null;
    }

    private static string Text(JsonMap answer, string key) => answer.GetValueOrDefault(key) as string ?? "";
}
