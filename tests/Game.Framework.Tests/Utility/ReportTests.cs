/*
 * Checks that chat reports are sent when a server is configured, and what is logged when one
 * fails. The test class is itself the HTTP handler: the stage gets it as its transport, and
 * SendAsync records each address and body before giving the status in _answer. Sending takes place
 * while frames run, so each report is followed by a few frames before the assertions.
 */
using System.Net;
using Sixfold.Game.Boot;
using Slack;

namespace Sixfold.Game.Framework.Tests;

public sealed class ReportTests : HttpMessageHandler
{
    private readonly List<string> _got = [];
    private HttpStatusCode _answer = HttpStatusCode.OK;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        _got.Add($"{request.RequestUri} {await request.Content!.ReadAsStringAsync(stop)}");
        return new(_answer);
    }

    [Fact]
    public void Reports_go_only_to_the_configured_chat_and_failures_are_logged_without_secrets()
    {
        var stage = new Stage(new() { Http = this });
        Managers.Stand();
        SlackUtility.PostMessage("nobody hears it");
        stage.Frames(5);
        Assert.Empty(_got);
        try
        {
            // The settings take effect although the managers already stand, so they are read when
            // a report is made.
            Environment.SetEnvironmentVariable("SIXFOLD_CHAT_SERVER", "http://chat.example/");
            Environment.SetEnvironmentVariable("SIXFOLD_CHAT_TOKEN", "secret");
            SlackUtility.UploadTextFile("a.json", "Title", "About", "折り紙");
            stage.Frames(5);
            // The configured address ends in a slash, and the path must not get a second one.
            Assert.StartsWith("http://chat.example/api/files.upload ", Assert.Single(_got), StringComparison.Ordinal);
            Assert.Contains("折り紙", _got[0], StringComparison.Ordinal);
            _answer = HttpStatusCode.Forbidden;
            SlackUtility.PostMessage("again");
            stage.Frames(5);
            Assert.Contains("token=secret&channel=%23nexa_debug&text=again", _got[1], StringComparison.Ordinal);
            Assert.Contains("The report didn't reach the chat: it answered 403", stage.Said);
            Assert.DoesNotContain(stage.Said, line => line.Contains("secret") || line.Contains("chat.example"));
        }
        finally
        {
            // Environment variables belong to the whole process and would otherwise carry over
            // into other tests.
            Environment.SetEnvironmentVariable("SIXFOLD_CHAT_SERVER", null);
            Environment.SetEnvironmentVariable("SIXFOLD_CHAT_TOKEN", null);
        }
    }
}
