using System.Threading;
using Sixfold.Engine;
using Sixfold.Game.Debug;
using Sixfold.LocalServer;

namespace Sixfold.Desktop;

/// <summary>What the talk commands share: a client without a window, and the way to its server.</summary>
internal static class Talk
{
    /// <summary>Talks to the server in <c>--server</c>, else to one of its own in the same process.</summary>
    public static TalkClient? Open(Options o)
    {
        var host = new HeadlessHost();
        if (o["data"] is { } folder) host.DataFolder = Directory.CreateDirectory(folder).FullName;
        if (o["server"] == null) return new(host, new InProcess(LocalGame.Open(host.DataFolder, () => host.Now, o["account"], o.Int("seed", 1))), o.Out);
        if (Uri.TryCreate(o["server"], UriKind.Absolute, out var server)) return new(host, new ServerAddress(server), o.Out);
        o.Out.WriteLine("Which server? --server http://127.0.0.1:5200");
        return null;
    }

    /// <summary>False, and says why, when something went wrong.</summary>
    public static bool Tell(Options o, string? failure)
    {
        if (failure != null) o.Out.WriteLine(failure);
        return failure == null;
    }
}

/// <summary>The game calls its server "localhost"; this leads there.</summary>
internal sealed class ServerAddress(Uri server) : DelegatingHandler(new HttpClientHandler())
{
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        if (request.RequestUri is { Host: "localhost", IsDefaultPort: true } address) request.RequestUri = new(server, address.PathAndQuery);
        return base.SendAsync(request, stop);
    }
}
