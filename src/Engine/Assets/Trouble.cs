using System.Collections;
using System.Net;

namespace Sixfold.Engine;

/// <summary>What goes wrong around a program. Scripts make it happen.</summary>
internal static class Trouble
{
    private static readonly PerWorld<string> Now = new(() => "none");

    /// <summary>The network that all requests go through.</summary>
    public static HttpMessageHandler Network => Now.Value == "stranger" ? new HotelPage() : Loop.Host.Http;

    /// <summary>Throws when the disk is full; called before anything is written into the player's folder.</summary>
    public static void CheckDisk(string path)
    {
        if (Now.Value == "disk" && path.StartsWith(Loop.Host.DataFolder, StringComparison.Ordinal)) throw new IOException("No space left on device");
    }

    [ScriptWord("trouble", "disk|stranger|none: from now on nothing can be written, or a hotel's login page answers instead of the server")]
    private static IEnumerator Set(ScriptPlayer p, ScriptLine line)
    {
        Now.Value = line.Arg(0);
        yield break;
    }

    private sealed class HotelPage : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, System.Threading.CancellationToken stop) =>
            Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent("<html>Welcome! Your room number, please?</html>") });
    }
}
