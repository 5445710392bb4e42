using System.Net;

namespace Sixfold.LocalServer;

/// <summary>The server without a port, for clients in the same process. Every address leads to it.</summary>
public sealed class InProcess(Func<GameServer> server) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var path = request.RequestUri!.AbsolutePath;
        if (path.StartsWith("/accounts/", StringComparison.Ordinal) && request.Content != null)
        {
            var told = await server().AskAccounts(path["/accounts/".Length..], await request.Content.ReadAsStringAsync(stop));
            return new((HttpStatusCode)told.Code) { Content = new StringContent(told.Text) };
        }

        if (!path.StartsWith("/api/", StringComparison.Ordinal))
            return server().Site.Open(path) is { } file ? new() { Content = new StreamContent(file) } : new(HttpStatusCode.NotFound);
        var form = request.Content == null ? "" : await request.Content.ReadAsStringAsync(stop);
        string Header(string name) => request.Headers.TryGetValues(name, out var values) ? values.First() : "";
        var reply = server().Answer(path["/api/".Length..], form, Header(Envelope.CallIdHeader), Header(Envelope.AccountHeader));
        return new((HttpStatusCode)reply.Code) { Content = new StringContent(reply.Text) };
    }
}
