using System.Net;
using System.Web;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Server.Tests;

/// <summary>Answers calls in the order of a script and records what was sent. Calls that the script doesn't cover get an empty answer.</summary>
internal sealed class ScriptedServer : HttpMessageHandler
{
    private readonly Queue<Func<string>> _answers = [];

    /// <param name="managers">With dialogs and everything else that screens need.</param>
    public ScriptedServer(bool managers = false)
    {
        Stage = new(new HeadlessHost { Http = this });
        if (managers) Managers.Stand();
        else new SceneObject("Player").Add<gv>();
    }

    public Stage Stage { get; }
    /// <summary>The address, the form's text and the call's id.</summary>
    public List<(string Url, string Param, string? CallId)> Sent { get; } = [];

    public ScriptedServer Then(SuccessResponse answer) => Then(Envelope.Write(answer, new(2026, 6, 1)));
    public ScriptedServer Refuse(ErrorCode code) => Then(new CheckNgWordResponse { ResultCode = code });
    public ScriptedServer Silence() => Then(() => throw new HttpRequestException("cut off"));
    public ScriptedServer Then(string text) => Then(() => text);

    /// <summary>Runs the call to its end and returns its answer, or the error.</summary>
    public object Ask<T>(ApiCall<T> call)
    {
        object? got = null;
        call.Subscribe(value => got = value, error => got = error);
        Assert.Null(got);
        for (var frames = 0; got == null && frames < 10; frames++) Stage.Frames();
        return got!;
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var form = HttpUtility.ParseQueryString(await request.Content!.ReadAsStringAsync(stop));
        lock (_answers)
        {
            Sent.Add((request.RequestUri!.ToString(), form["param"] ?? "", request.Headers.TryGetValues(Envelope.CallIdHeader, out var id) ? id.Single() : null));
            var text = _answers.Count > 0 ? _answers.Dequeue()() : Nothing(request.RequestUri.Segments[^1]);
            return new(text == "500" ? HttpStatusCode.InternalServerError : HttpStatusCode.OK) { Content = new StringContent(text) };
        }
    }

    private static string Nothing(string call) => Envelope.Write((SuccessResponse)Activator.CreateInstance(Calls.Responses[call])!, new(2026, 6, 1));

    private ScriptedServer Then(Func<string> answer)
    {
        _answers.Enqueue(answer);
        return this;
    }
}
