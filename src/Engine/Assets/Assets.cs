using System.Threading;

namespace Sixfold.Engine;

/// <summary>What comes with the program, what open bundles hold, and the readers for each kind of asset.</summary>
public static class Assets
{
    private static Bundle? _shipped;
    private static bool _looked;
    /// <summary>Every start of the game within one program finds the same file.</summary>
    private static (string? Path, DateTime Written, Bundle? Bundle) _read;
    private static Task<(string, DateTime, Bundle)>? _ahead;

    static Assets() => World.Resetting += () =>
    {
        _shipped?.Close(true);
        (_shipped, _looked) = (null, false);
    };

    /// <summary>Where the content build leaves a bundle.</summary>
    public static string PathOf(string bundle) => Path.Combine(Loop.Host.ContentFolder, bundle + ".bundle");

    /// <summary>Reads what comes with the program while its start has other things to do.</summary>
    public static void ReadAhead(string contentFolder) => _ahead = Task.Run(() => Read(Path.Combine(contentFolder, "boot.bundle")));

    /// <summary>
    /// The folders of a source, below those of its kind, name its bundle: none = "boot", gallery = "scenes/gallery", cards/common = "cards/common".
    /// </summary>
    public static string BundleOf(string path)
    {
        var inside = Path.GetDirectoryName(path)!.Replace('\\', '/');
        return inside is "" or "boot" ? "boot" : inside.Contains('/') ? inside : "scenes/" + inside;
    }

    /// <summary>An asset of the bundle "boot", which is always open.</summary>
    public static T? Shipped<T>(string path) where T : EngineObject => Boot?.Load<T>(path);

    /// <summary>Reads what comes with the program again, for changing it while the game runs.</summary>
    public static void Renew()
    {
        Boot?.Renew(PathOf("boot"));
        Styles.Forget();
        Parts.Forget();
    }

    /// <summary>Looks for an asset in the open bundles, the latest first, else in the shipped one.</summary>
    public static EngineObject? Find(Type type, string name) => Open.Select(b => b.Load(name, type)).FirstOrDefault(x => x != null);
    public static T? Find<T>(string name) where T : EngineObject => Find(typeof(T), name) as T;

    /// <summary>The layout of a scene, from the open bundles or the shipped one; null for an unknown name.</summary>
    public static string? SceneText(string name) =>
        Open.Select(b => b.SceneText(name)).FirstOrDefault(t => t != null);

    /// <summary>Teaches bundles a new kind of asset. A reader that makes only plain data may run <paramref name="anywhere"/>, even on a worker.</summary>
    public static void Reader(string kind, Func<string, Stream, EngineObject> read, bool anywhere = false) => Readers.Add(kind, read, anywhere);

    /// <summary>Collects garbage and frees what nothing holds any more; in the background it blocks nothing and frees a little later.</summary>
    public static void Sweep(bool background = false)
    {
        GC.Collect(2, background ? GCCollectionMode.Optimized : GCCollectionMode.Forced, !background);
        if (!background) GC.WaitForPendingFinalizers();
        TextureMemory.Free();
    }

    internal static long Bytes => Open.Sum(b => b.Bytes);

    private static IEnumerable<Bundle> Open
    {
        get
        {
            for (var i = Bundle.Opened.Count - 1; i >= 0; i--) yield return Bundle.Opened[i];
            if (Boot != null) yield return Boot;
        }
    }

    private static (string Path, DateTime Written, Bundle Bundle) Read(string path) => (path, File.GetLastWriteTimeUtc(path), Bundle.Read(path));

    private static Bundle? Boot
    {
        get
        {
            if (_looked) return _shipped;
            _looked = true;
            try
            {
                var path = PathOf("boot");
                if (Interlocked.Exchange(ref _ahead, null) is { } ahead) _read = ahead.GetAwaiter().GetResult();
                var written = File.GetLastWriteTimeUtc(path);
                if (_read.Path != path || _read.Written != written) _read = Read(path);
                _shipped = _read.Bundle!.Anew();
            }
            catch (Exception e) when (e is IOException or InvalidDataException)
            {
                Log.Warn($"{e.Message} (./dev content build makes what comes with the program)");
            }

            return _shipped;
        }
    }
}
