using Server.Common;

namespace Nexa;

/// <summary>A message to the server, with the session of the moment in which it is made.</summary>
public abstract class HttpRequest
{
    protected HttpRequest(string call, ReadOnlySpan<(string Key, object? Value)> data)
    {
        Call = call;
        Url = $"{GameConfig.Game_Server_Url}/{call}?AppVersion={GameConfig.Version}";
        var values = new JsonMap();
        foreach (var (key, value) in data) values[key] = value;
        Body = new() { ["AppVersion"] = GameConfig.Version, ["SessionId"] = gv.Instance?.SessionId, ["Data"] = values };
    }

    public string Call { get; }
    public string Url { get; }
    public Dictionary<string, string> Headers { get; } = new() { ["Content-Type"] = "application/x-www-form-urlencoded" };
    public JsonMap Body { get; }

    /// <summary>What is posted, written anew each time.</summary>
    public Dictionary<string, string> Form
    {
        get
        {
            var text = Cipher.StaticContext.encrypto(Json.Write(Body));
            // Never the text itself: it may hold a password.
            Log.Info($"Send {Call}: {text.Length} characters");
            return new() { ["param"] = text };
        }
    }
}

/// <summary>A request knows its answer, and has its name from it.</summary>
public abstract class HttpRequest<T>(params ReadOnlySpan<(string Key, object? Value)> data) : HttpRequest(typeof(T).Name[..^"Response".Length], data) where T : SuccessResponse, new();
