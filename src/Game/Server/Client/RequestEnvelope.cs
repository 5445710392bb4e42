using Server.Common;

namespace Nexa;

/// <summary>How a request is sent: with the client's version and the current session.</summary>
public static class RequestEnvelope
{
    extension(HttpRequest request)
    {
        public string Url => $"{GameConfig.Game_Server_Url}/{request.Call}?AppVersion={GameConfig.Version}";
        public Dictionary<string, string> Headers => new() { ["Content-Type"] = "application/x-www-form-urlencoded" };
        public JsonMap Body => new() { ["AppVersion"] = GameConfig.Version, ["SessionId"] = gv.Instance?.SessionId, ["Data"] = request.Data };

        /// <summary>The body of the request.</summary>
        public Dictionary<string, string> Form
        {
            get
            {
                var text = Cipher.StaticContext.encrypto(Json.Write(request.Body));
                Log.Info($"Send {request}: {text.Length} characters");
                return new() { ["param"] = text };
            }
        }
    }
}
