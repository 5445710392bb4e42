using System.Threading;
using Sixfold.LocalServer;

namespace Sixfold.Desktop;

/// <summary>The way to a server of this machine, and to no other program that has taken its port since.</summary>
/// <param name="word">Null: nobody has told one.</param>
internal sealed class ProvenServer(Func<Watchword?> word) : DelegatingHandler(new HttpClientHandler())
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        if (word() is not { } known || request.RequestUri is not { IsLoopback: true }) return await base.SendAsync(request, stop);
        var ask = known.Ask();
        request.Headers.TryAddWithoutValidation(Watchword.Header, ask);
        var answer = await base.SendAsync(request, stop);
        if (known.IsAnswered(ask, answer)) return answer;
        answer.Dispose();
        throw new HttpRequestException($"another program listens at {request.RequestUri.Authority}");
    }
}
