using System.Threading;
using Sixfold.LocalServer;

namespace Sixfold.Desktop;

/// <summary>The way to a server of this machine, and to no other program that has taken its port since.</summary>
/// <param name="word">Null: nobody has told one.</param>
internal sealed class ProvenServer(Func<Watchword?> word) : HttpMessageHandler
{
    /// <summary>Made by the first call: what it brings along takes longer than a window has until its first picture.</summary>
    private readonly Lazy<HttpMessageInvoker> _way = new(static () => new(new HttpClientHandler()));

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        if (word() is not { } known || request.RequestUri is not { IsLoopback: true }) return await _way.Value.SendAsync(request, stop);
        var ask = known.Ask();
        request.Headers.TryAddWithoutValidation(Watchword.Header, ask);
        var answer = await _way.Value.SendAsync(request, stop);
        if (known.IsAnswered(ask, answer)) return answer;
        answer.Dispose();
        throw new HttpRequestException($"another program listens at {request.RequestUri.Authority}");
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing && _way.IsValueCreated) _way.Value.Dispose();
        base.Dispose(disposing);
    }
}
