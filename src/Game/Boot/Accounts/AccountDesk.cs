using Server.Common;

namespace Client.Scripts;

/// <summary>The place that knows which people of other services belong to which players.</summary>
public static class AccountDesk
{
    private const string Offline = "Offline";

    /// <summary>Asks the desk. One of the two actions hears of it, in the main loop. Nothing that is sent goes to the log.</summary>
    public static void Ask(string call, JsonMap data, Action<JsonMap> onSuccess, Action<string> onFailure)
    {
        data["SessionId"] = gv.Instance?.SessionId ?? "";
        var url = new Uri(new Uri(GameConfig.Game_Server_Url), $"/accounts/{call}");
        Web.Post(url.AbsoluteUri, new Dictionary<string, string> { ["param"] = Json.Write(data) }).Completed += op =>
        {
            var reply = ((AsyncOp<WebReply>)op).Result;
            var answer = reply is { Error: null, Code: 200 } ? Json.ReadMap(reply.Text) : null;
            if (answer == null) onFailure(Offline);
            else if (answer.GetValueOrDefault("Error") is string error) onFailure(error);
            else onSuccess(answer);
        };
    }

    /// <summary>Asks for a ticket.</summary>
    public static void AskTicket(string call, JsonMap data, Action<string> onSuccess, Action<string> onFailure) =>
        Ask(call, data, answer => onSuccess(answer.GetValueOrDefault("Ticket") as string ?? ""), onFailure);
}
