using System.Collections;
using System.Net;
using System.Threading;
using System.Threading.Tasks;
using Nexa;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Stands before a game's own server. Shut, it refuses every call until the player logs in again; what befalls all players passes by itself.</summary>
internal sealed class Gate(HttpMessageHandler server, HeadlessHost host) : DelegatingHandler(server)
{
    private const string Api = "/api/", Gone = "gone", Maintenance = "maintenance", Elsewhere = "elsewhere";
    private const int Outage = 5;
    private static readonly string[] Beginnings = ["GetDomain", "Launch", "Login"];

    private string? _why;
    private int _refused;

    /// <summary>Called with each call before it is answered.</summary>
    public Action<string>? Asked { get; set; }

    public void Shut(string why)
    {
        if (why is not (Gone or Maintenance or Elsewhere)) throw new ScriptFailure($"'{why}' is no reason: {Elsewhere}, {Maintenance} or {Gone}");
        (_why, _refused) = (why, 0);
    }

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var path = request.RequestUri!.AbsolutePath;
        if (!path.StartsWith(Api, StringComparison.Ordinal)) return base.SendAsync(request, stop);
        var call = path[Api.Length..];
        if (Beginnings.Contains(call) || _why != Elsewhere && _refused == Outage) _why = null;
        Asked?.Invoke(call);
        if (_why == null) return base.SendAsync(request, stop);
        _refused++;
        return _why == Gone ? Task.FromException<HttpResponseMessage>(new HttpRequestException("The line is down")) : Task.FromResult(Refusal(call));
    }

    private HttpResponseMessage Refusal(string call)
    {
        var answer = (SuccessResponse)Activator.CreateInstance(Calls.Responses[call])!;
        (answer.ResultCode, answer.ErrorMessage) = (_why == Maintenance ? ErrorCode.Maintenance : ErrorCode.Login_With_Another_Terminal, "Back at noon");
        return new(HttpStatusCode.OK) { Content = new StringContent(Envelope.Write(answer, host.Now - host.Apart)) };
    }

    [ScriptWord("refuse", "elsewhere|maintenance|gone: from now on calls are refused: until the player, who has signed in elsewhere, logs in again; or the next five, because the server rests or the line is down")]
    private static IEnumerator Refuse(ScriptPlayer p, ScriptLine line)
    {
        ((Gate)Loop.Host.Service(typeof(Gate))!).Shut(line.Arg(0));
        yield break;
    }
}
