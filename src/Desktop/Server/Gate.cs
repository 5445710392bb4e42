using System.Collections;
using System.Net;
using Nexa;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>
/// Stands in front of a game's own server. Shut, it refuses calls until the player logs in again; outages for all players pass by themselves,
/// and the refusal of a single call ends with it.
/// </summary>
internal sealed class Gate(HttpMessageHandler server, HeadlessHost host) : DelegatingHandler(server)
{
    private const string Api = "/api/", Gone = "gone", Maintenance = "maintenance", Elsewhere = "elsewhere", Unheard = "unheard", No = "no";
    private static readonly string[] Beginnings = ["GetDomain", "Launch", "Login"];

    private string? _why;
    private ErrorCode _no;
    private int _refused;

    /// <summary>How many calls are refused.</summary>
    private int Outage => _why switch { Unheard or No => 1, Elsewhere => int.MaxValue, _ => 5 };

    /// <summary>Called with each call before it is answered.</summary>
    public Action<string>? Asked { get; set; }

    /// <param name="why">What happens to the player.</param>
    /// <param name="no">The server's answer, if it refuses a single call.</param>
    public void Shut(string why, ErrorCode no = default)
    {
        if (why is not (Gone or Maintenance or Elsewhere or Unheard or No))
            throw new ScriptFailure($"'{why}' is no reason: {Elsewhere}, {Maintenance}, {Gone}, {Unheard} or {No}");
        (_why, _no, _refused) = (why, no, 0);
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var path = request.RequestUri!.AbsolutePath;
        if (!path.StartsWith(Api, StringComparison.Ordinal)) return await base.SendAsync(request, stop);
        var call = path[Api.Length..];
        if (Beginnings.Contains(call) || _refused == Outage) _why = null;
        Asked?.Invoke(call);
        var why = _why;
        if (why == null) return await base.SendAsync(request, stop);
        _refused++;
        if (why == Unheard) await base.SendAsync(request, stop);
        return why is Gone or Unheard ? throw new HttpRequestException("The line is down") : Refusal(call, why);
    }

    private HttpResponseMessage Refusal(string call, string why)
    {
        var answer = (SuccessResponse)Activator.CreateInstance(Calls.Responses[call])!;
        answer.ErrorMessage = "Back at noon";
        answer.ResultCode = why switch
        {
            Maintenance => ErrorCode.Maintenance,
            Elsewhere => ErrorCode.Login_With_Another_Terminal,
            _ => _no,
        };
        return new(HttpStatusCode.OK) { Content = new StringContent(Envelope.Write(answer, host.Now - host.Apart)) };
    }

    [ScriptWord("refuse", "elsewhere|maintenance|gone|unheard|no CODE: refuses calls from now on: elsewhere, until the player, signed in on another device, "
        + "logs in again; maintenance or gone, the next five, because the server rests or the line is down; "
        + "unheard or no, only the next one, whose answer is lost, or is a no such as Not_Enough_Gem")]
    private static IEnumerator Refuse(ScriptPlayer p, ScriptLine line)
    {
        ((Gate)Loop.Host.Service(typeof(Gate))!).Shut(line.Arg(0), line.Args.Length > 1 ? Enum.Parse<ErrorCode>(line.Arg(1)) : default);
        yield break;
    }
}
