using Server.Common;

namespace Client.Scripts;

/// <summary>Knows which accounts at other services belong to which players.</summary>
public static class AccountDesk
{
    /// <summary>Why a question failed that nobody has answered.</summary>
    public const string Offline = "Offline";

    /// <summary>Asks the desk. One of the two actions is called with the answer, in the main loop. Nothing that is sent gets into the log.</summary>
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

    /// <summary>Requests a ticket.</summary>
    public static void AskTicket(string call, JsonMap data, Action<string> onSuccess, Action<string> onFailure) =>
        Ask(call, data, answer => onSuccess(answer.GetValueOrDefault("Ticket") as string ?? ""), onFailure);
}
