/*
 * Downloads over an existing file through a fake HTTP handler, which answers "/new" with a body
 * and any other path with 404, and checks that a failed download leaves the old content and sets
 * the error.
 */
using System.Net;
using System.Threading;

namespace Sixfold.Game.Framework.Tests;

public class DownloadTests
{
    private sealed class Server : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop) => Task.FromResult(
            request.RequestUri!.AbsolutePath == "/new" ? new HttpResponseMessage { Content = new StringContent("new") } : new(HttpStatusCode.NotFound));
    }

    [Theory]
    [InlineData("new", "new", 0)]
    [InlineData("gone", "old", (int)InstallerError.Http)]
    public void A_file_is_replaced_only_when_the_new_one_is_whole(string name, string content, int error)
    {
        var stage = new Stage(new() { Http = new Server() });
        var path = stage.Host.DataFolder + "/sub/a";
        FileHelper.WriteText(path, "old");
        var level = new StateValue();
        var stack = new StateStack();
        stack.Push(SharedCoroutines.FileDownloadCoroutine(level, new Installer(), "http://server/" + name, path));
        // The stack is local to the test, so it is ticked by hand after each frame; the limit of
        // 99 keeps a stuck download from hanging the test.
        for (var i = 0; i < 99 && !stack.IsEmpty; i++)
        {
            stage.Frames();
            stack.Tick();
        }

        Assert.Equal((content, error, true), (FileHelper.ReadText(path), level.Error, stack.IsEmpty));
        // Whether it succeeded or failed, the download may leave no partial file beside the
        // target.
        Assert.Single(FileHelper.GetFiles(stage.Host.DataFolder + "/sub"));
        Directory.Delete(stage.Host.DataFolder, true);
    }
}
