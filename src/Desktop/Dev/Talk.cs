using Sixfold.Engine;
using Sixfold.Game.Debug;

namespace Sixfold.Desktop;

/// <summary>What the talk commands share: a client without a window, and the way to its server.</summary>
internal static class Talk
{
    /// <summary>Talks to the server in <c>--server</c>, otherwise to one of its own in the same process.</summary>
    /// <param name="o">The command's words.</param>
    /// <param name="quiet">Without a line for each call.</param>
    public static TalkClient? Open(Options o, bool quiet = false)
    {
        var host = new HeadlessHost { Seed = (uint)o.Int("seed", 1) };
        var log = quiet ? TextWriter.Null : o.Out;
        if (o["data"] is { } folder) host.DataFolder = Directory.CreateDirectory(folder).FullName;
        if (o["server"] == null) return new(host, LocalGame.For(host, o), log);
        if (Uri.TryCreate(o["server"], UriKind.Absolute, out var server)) return new(host, new ServerAddress(server), log);
        o.Out.WriteLine("Which server? --server http://127.0.0.1:5200");
        return null;
    }

    /// <summary>Prints the failure, if there is one. False: there is.</summary>
    public static bool Tell(Options o, string? failure)
    {
        if (failure != null) o.Out.WriteLine(failure);
        return failure == null;
    }
}

/// <summary>The game calls its server "localhost", or by the address that the server has named; this leads there.</summary>
internal sealed class ServerAddress(Uri server) : DelegatingHandler(new HttpClientHandler())
{
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        if (request.RequestUri is { IsLoopback: true } address) request.RequestUri = new(server, address.PathAndQuery);
        return base.SendAsync(request, stop);
    }
}
