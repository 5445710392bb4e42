using System.Net;
using System.Net.Sockets;
using System.Text;
using Sixfold.LocalServer;

namespace Sixfold.Desktop;

/// <summary>The way to a server on this machine. Another program that has taken its port since receives nothing: a call reveals who plays.</summary>
/// <param name="word">The word; null: none is known.</param>
internal sealed class ProvenServer(Func<Watchword?> word) : HttpMessageHandler
{
    private const int LongestAnswer = 4000;
    /// <summary>Another program may accept a connection and say nothing. The call that waits for it then still has time to find the server.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    /// <summary>The ways, made by the first call: loading their code takes longer than a window has until its first picture.</summary>
    private readonly Lazy<HttpMessageInvoker> _elsewhere = new(static () => new(new HttpClientHandler())),
        _here = new(() => new(new SocketsHttpHandler { UseProxy = false, ConnectCallback = (to, stop) => Connect(word()!, to.DnsEndPoint, stop) }));

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        if (word() is not { } known || request.RequestUri is not { IsLoopback: true }) return _elsewhere.Value.SendAsync(request, stop);
        request.Headers.Remove(Watchword.Header);
        request.Headers.TryAddWithoutValidation(Watchword.Header, known.Ask());
        return _here.Value.SendAsync(request, stop);
    }

    protected override void Dispose(bool disposing)
    {
        foreach (var way in new[] { _elsewhere, _here })
            if (disposing && way.IsValueCreated) way.Value.Dispose();
        base.Dispose(disposing);
    }

    /// <summary>Connects. The listener must prove that it knows the word before it receives anything else.</summary>
    private static async ValueTask<Stream> Connect(Watchword word, DnsEndPoint server, CancellationToken stop)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(stop);
        patience.CancelAfter(Patience);
        try
        {
            await socket.ConnectAsync(server, patience.Token);
            var line = new NetworkStream(socket, ownsSocket: true);
            var question = Watchword.QuestionFor(server.Port);
            await line.WriteAsync(Encoding.ASCII.GetBytes($"HEAD / HTTP/1.1\r\nHost: localhost\r\n{Watchword.Header}: {question}\r\n\r\n"), patience.Token);
            var (answer, letter) = ("", new byte[1]);
            while (answer.Length < LongestAnswer && !answer.EndsWith("\r\n\r\n", StringComparison.Ordinal) && await line.ReadAsync(letter, patience.Token) > 0)
                answer += (char)letter[0];
            return answer.Contains(word.Answer(question, server.Port), StringComparison.Ordinal)
                ? line
                : throw new HttpRequestException("another program listens");
        }
        catch (Exception e)
        {
            socket.Dispose();
            if (e is OperationCanceledException && !stop.IsCancellationRequested) throw new HttpRequestException("nobody answers", e);
            throw;
        }
    }
}
