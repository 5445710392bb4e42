namespace Slack;

/// <summary>A message to the developers' chat.</summary>
public sealed record PostMessageData
{
    public string Token = "", Channel = "", Text = "", Parse = "", LinkNames = "", UserName = "", IconUrl = "", IconEmoji = "";
}

/// <summary>What is sent along with a file.</summary>
public sealed record UploadData
{
    public string Token = "", FileName = "", Title = "", InitialComment = "", Channels = "";
}

/// <summary>The chat's own calls. The callbacks get nothing, or what went wrong.</summary>
public static class SlackAPI
{
    private const string MessagePath = "/api/chat.postMessage", UploadPath = "/api/files.upload";

    public static IEnumerator PostMessage(string server, PostMessageData data, Action? onSuccess = null, Action<string>? onError = null) =>
        CoSend(Web.Post(server + MessagePath, new Dictionary<string, string>
        {
            ["token"] = data.Token,
            ["channel"] = data.Channel,
            ["text"] = data.Text,
            ["parse"] = data.Parse,
            ["link_names"] = data.LinkNames,
            ["username"] = data.UserName,
            ["icon_url"] = data.IconUrl,
            ["icon_emoji"] = data.IconEmoji,
        }), onSuccess, onError);

    /// <summary>Sends what is on the screen when this frame is done.</summary>
    public static IEnumerator UploadScreenShot(string server, UploadData data, Action? onSuccess = null, Action<string>? onError = null)
    {
        yield return null;
        yield return CoSend(Upload(server, data, PictureFile.Png(Loop.Host.Graphics), "image/png"), onSuccess, onError);
    }

    public static IEnumerator UploadText(string server, UploadData data, string text, Action? onSuccess = null, Action<string>? onError = null) =>
        CoSend(Upload(server, data, System.Text.Encoding.UTF8.GetBytes(text), null), onSuccess, onError);

    private static AsyncOp<WebReply> Upload(string server, UploadData data, byte[] file, string? type) =>
        Web.Upload(server + UploadPath, new Dictionary<string, string>
        {
            ["token"] = data.Token,
            ["title"] = data.Title,
            ["initial_comment"] = data.InitialComment,
            ["channels"] = data.Channels,
        }, data.FileName, file, type);

    private static IEnumerator CoSend(AsyncOp<WebReply> request, Action? onSuccess, Action<string>? onError)
    {
        while (!request.Done) yield return null;
        var reply = request.Result!;
        // The error's own words may contain the address.
        if (reply.Error != null) onError?.Invoke("no connection");
        else if (reply.Code >= 400) onError?.Invoke($"it answered {reply.Code}");
        else onSuccess?.Invoke();
    }
}
