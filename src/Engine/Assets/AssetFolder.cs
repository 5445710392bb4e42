using System.Net;
using System.Threading;

namespace Sixfold.Engine;

/// <summary>Stands in for an asset server: serves addresses below /assets/ from the built content. Everything else goes out to the network.</summary>
public sealed class AssetFolder(string content) : DelegatingHandler(new HttpClientHandler())
{
    private const string Root = "/assets/";

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var path = request.RequestUri?.AbsolutePath ?? "";
        if (!path.StartsWith(Root, StringComparison.Ordinal)) return base.SendAsync(request, stop);
        var file = Path.Combine(content, path[1..]);
        if (path.Contains("..") || !File.Exists(file)) return Task.FromResult(new HttpResponseMessage(HttpStatusCode.NotFound));
        var body = new StreamContent(File.OpenRead(file)) { Headers = { ContentLength = new FileInfo(file).Length } };
        return Task.FromResult(new HttpResponseMessage { Content = body });
    }
}
