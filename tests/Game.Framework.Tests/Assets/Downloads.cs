using System.Net;
using Plinth.AssetBundles;
using Sixfold.Shared;

namespace Sixfold.Game.Framework.Tests.Assets;

/// <summary>A download folder with small bundles, and a server that has the same files.</summary>
internal sealed class Downloads
{
    private readonly Dictionary<string, byte[]> _files = [];
    private readonly List<(string Name, string[] Direct, UInt128 Hash)> _bundles = [];

    public Downloads(int breaksEvery = 0)
    {
        Server = new(_files, breaksEvery);
        Stage = new(new() { Http = Server, ContentFolder = "none" });
    }

    public Stage Stage { get; }
    public Mirror Server { get; }
    public AssetCatalog Catalog { get; } = new();

    /// <summary>Each bundle contains a text with its own name.</summary>
    public Downloads Add(string name, params string[] needs) => Add(name, [new(name, "text", System.Text.Encoding.UTF8.GetBytes(name))], needs);

    public Downloads Add(string name, BundleEntry[] entries, params string[] needs)
    {
        _bundles.Add((name, needs, 1));
        return File(name, BundleFile.Write(name, entries));
    }

    /// <summary>Writes the manifest, and puts everything into the download folder.</summary>
    public Downloads Install()
    {
        File("android", BundleFile.Write("android", [new("AssetBundleManifest", "manifest", Manifest.Write(_bundles))]));
        foreach (var (name, bytes) in _files) Files.Write(AssetBundleManager.DownloadClientPath + name, bytes);
        AssetBundleManager.SetCatalog(Catalog);
        return this;
    }

    /// <summary>Gets everything ready for requests.</summary>
    public Downloads Open()
    {
        Install();
        AssetBundleManager.Initialize();
        Tick(5);
        return this;
    }

    public void Tick(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Stage.Frames();
            AssetBundleManager.Tick();
        }
    }

    /// <summary>Puts the catalogue on the server and returns its version.</summary>
    public string Publish()
    {
        var version = FileNames.Md5HashToString(System.Security.Cryptography.MD5.HashData(AssetCatalogFormatter.Serialize(Catalog)));
        _files[FileNames.OfCatalog(version)] = AssetCatalogFormatter.ToFile(Catalog);
        return version;
    }

    /// <summary>From now on the server sends something else in place of that file.</summary>
    public void Swap(string file, string answer) => _files[file] = System.Text.Encoding.UTF8.GetBytes(answer);

    public Downloads File(string name, byte[] bytes)
    {
        var hash = "file" + _files.Count;
        _files[hash] = bytes;
        Catalog[name] = new(name, hash, bytes.Length, 0, 0);
        return this;
    }

    /// <summary>Serves files by name; every nth answer breaks off half-way.</summary>
    internal sealed class Mirror(Dictionary<string, byte[]> files, int breaksEvery) : HttpMessageHandler
    {
        private int _answers;

        public List<string> Asked { get; } = [];

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
        {
            var name = Path.GetFileName(request.RequestUri!.AbsolutePath);
            lock (Asked) Asked.Add(name);
            if (!files.TryGetValue(name, out var bytes)) return Task.FromResult(new HttpResponseMessage(HttpStatusCode.NotFound));
            var whole = breaksEvery == 0 || Interlocked.Increment(ref _answers) % breaksEvery != 0;
            return Task.FromResult(new HttpResponseMessage { Content = new StreamContent(new MemoryStream(whole ? bytes : bytes[..(bytes.Length / 2)])) { Headers = { ContentLength = bytes.Length } } });
        }
    }
}
