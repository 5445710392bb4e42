using System.Net;

namespace Sixfold.LocalServer;

/// <summary>The server without a port, for clients in the same process. Every address leads to it.</summary>
public sealed class InProcess(Lazy<GameServer> server) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var path = request.RequestUri!.AbsolutePath;
        if (!path.StartsWith("/api/", StringComparison.Ordinal))
            return server.Value.Site.Open(path) is { } file ? new() { Content = new StreamContent(file) } : new(HttpStatusCode.NotFound);
        var form = request.Content == null ? "" : await request.Content.ReadAsStringAsync(stop);
        var id = request.Headers.TryGetValues(Envelope.CallIdHeader, out var ids) ? ids.First() : "";
        var reply = server.Value.Answer(path["/api/".Length..], form, id);
        return new((HttpStatusCode)reply.Code) { Content = new StringContent(reply.Text) };
    }
}
