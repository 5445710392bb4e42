using System.Globalization;
using Server.Common;

namespace Slack;

/// <summary>
/// Developers' reports, and the way to their chat. Its address and token come from environment variables;
/// without them nothing is sent.
/// </summary>
public static class SlackUtility
{
    private const string ServerVariable = "SIXFOLD_CHAT_SERVER", TokenVariable = "SIXFOLD_CHAT_TOKEN",
        ChannelVariable = "SIXFOLD_CHAT_CHANNEL", UsualChannel = "#nexa_debug";
    private static readonly string Line = new('-', 40);

    private static string Channel => Environment.GetEnvironmentVariable(ChannelVariable) ?? UsualChannel;

    public static string MakeHeader()
    {
        var user = gv.Instance?.My is { } my ? $"{my.Name} (id : {my.Id})" : Environment.UserName;
        var date = Clock.Now.ToString("yyyy/MM/dd hh:mm:ss", CultureInfo.InvariantCulture);
        var device = $"{Environment.MachineName} (model : {Device.Model})";
        return $"{Line}\n【Date】{date}\n【User】{user}\n【Device】{device}\n{Line}\n";
    }

    public static void PostMessage(string description, Component? by = null) =>
        Send(by, (server, token) => SlackAPI.PostMessage(server, new() { Token = token, Channel = Channel, Text = description }, onError: Tell));

    public static void UploadScreenShot(string fileName, string title, string description, Component? by = null) =>
        Send(by, (server, token) => SlackAPI.UploadScreenShot(server, About(token, fileName, title, description), onError: Tell));

    public static void UploadTextFile(string fileName, string title, string description, string text, Component? by = null) =>
        Send(by, (server, token) => SlackAPI.UploadText(server, About(token, fileName, title, description), text, onError: Tell));

    private static UploadData About(string token, string fileName, string title, string description) =>
        new() { Token = token, FileName = fileName, Title = title, InitialComment = description, Channels = Channel };

    private static void Send(Component? by, Func<string, string, IEnumerator> send)
    {
        if (Environment.GetEnvironmentVariable(ServerVariable) is not { Length: > 0 } server
            || Environment.GetEnvironmentVariable(TokenVariable) is not { Length: > 0 } token)
        {
            Log.Info($"No report was sent: {ServerVariable} and {TokenVariable} don't name a chat");
            return;
        }

        (by != null ? by : Director.Instance!).Run(send(server.TrimEnd('/'), token));
    }

    private static void Tell(string problem) => Log.Warn($"The report didn't reach the chat: {problem}");
}
