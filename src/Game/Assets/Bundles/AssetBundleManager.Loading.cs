namespace Plinth.AssetBundles;

/// <summary>Handles and load operations. The caller that requests one must also give it back.</summary>
public sealed partial class AssetBundleManager
{
    private static readonly Dictionary<string, AssetBundleHandle> Handles = [];
    private static readonly List<AssetBundleHandle> LoadingHandles = [], ErrorHandles = [], RemovedHandles = [];
    private static readonly List<LoadOperation> Operations = [];

    public static int LoadingCount => LoadingHandles.Count;
    /// <summary>Handles that failed: they may be retried.</summary>
    public static int ErrorCount => ErrorHandles.Count;
    public static bool ErrorOccursed => ErrorCount > 0;
    public static bool IsLoading => LoadingCount > 0;
    public static bool IsBusy => IsLoading || Operations.Count > 0;
    /// <summary>Something may still arrive. Failed operations don't count: they stay until their owners, which may no longer exist, give them back.</summary>
    public static bool IsMoving => IsLoading || Operations.Exists(static op => !op.HasError);

    /// <summary>Null until the manifest is there.</summary>
    public static AssetBundleHandle? RequestHandle(string assetBundleName, LoadFrom loadFrom = LoadFrom.Documents)
    {
        if (!IsReady) return null;
        var handle = RequestHandleInternal(assetBundleName, loadFrom);
        handle.RequestCount++;
        return handle;
    }

    /// <summary>The bundle of the manifest itself, which comes before there is a manifest.</summary>
    public static AssetBundleHandle RequestManifestHandle(string assetBundleName) => RequestHandleInternal(assetBundleName, LoadFrom.Documents);

    public static void ReleaseHandle(AssetBundleHandle? handle)
    {
        if (handle == null) return;
        handle.RequestCount = Math.Max(0, handle.RequestCount - 1);
        ReleaseHandleInternal(handle);
    }

    public static void RetryErrorHandle(AssetBundleHandle handle)
    {
        if (!ErrorHandles.Remove(handle)) return;
        handle.Retry();
        LoadingHandles.Add(handle);
    }

    public static AssetBundleHandle? GetHandleWithName(string assetBundleName) => Handles.GetValueOrDefault(assetBundleName);
    public static bool IsLoadedAssetBundle(string assetBundleName) => GetHandleWithName(assetBundleName)?.Loaded == true;

    public static LoadAssetOperation LoadAssetAsync(string assetBundleName, string assetName, Type type, LoadFrom loadFrom = LoadFrom.Documents) =>
        Queue(new LoadOneAssetOperation(RequestHandle(assetBundleName, loadFrom), assetName, type));

    public static LoadAssetOperation LoadAssetAsync<T>(
        string assetBundleName, string assetName, LoadFrom loadFrom = LoadFrom.Documents) where T : EngineObject =>
        LoadAssetAsync(assetBundleName, assetName, typeof(T), loadFrom);

    public static LoadAllAssetsOperation LoadAllAssetsAsync(string assetBundleName, LoadFrom loadFrom = LoadFrom.Documents) =>
        Queue(new LoadAllAssetsOperation(RequestHandle(assetBundleName, loadFrom)));

    /// <summary>Gives one asset to a routine: null if it can't be loaded. What is there already costs no frame.</summary>
    public static IEnumerator CoTake<T>(string assetBundleName, string assetName, Action<T?> take) where T : EngineObject =>
        CoTake(assetBundleName, assetName, typeof(T), assets => take(assets.FirstOrDefault() as T));

    /// <summary>Gives everything in a bundle to a routine: nothing if it can't be loaded.</summary>
    public static IEnumerator CoTakeAll(string assetBundleName, Action<EngineObject[]> take) => CoTake(assetBundleName, null, typeof(EngineObject), take);

    /// <summary>
    /// Loads an asset that will be needed in a moment, or all of them without a name. This helps only where bundles stay open for a while.
    /// </summary>
    public static void LoadAhead(string assetBundleName, string? assetName = null)
    {
        if (KeepSeconds > 0) Instance?.Run(CoTake(assetBundleName, assetName, typeof(EngineObject), static _ => { }));
    }

    public static LoadOperation LoadSceneAsync(string assetBundleName, string sceneName, bool add, Action? opened = null) =>
        Queue(new LoadSceneOperation(RequestHandle(assetBundleName), sceneName, add, opened));

    /// <summary>The same as <see cref="ReleaseOperation"/>: an operation that is given up may have ended in this very frame.</summary>
    public static void RejectLoadOperation(LoadOperation op) => ReleaseOperation(op);

    /// <summary>Gives an operation back: at once if it is done, otherwise as soon as it ends.</summary>
    public static void ReleaseOperation(LoadOperation op)
    {
        if (op.IsDone) op.Release();
        else op.Reject();
    }

    private static IEnumerator CoTake(string bundle, string? name, Type type, Action<EngineObject[]> take)
    {
        var assets = GetHandleWithName(bundle)?.Made(name, type);
        if (assets != null)
        {
            // The bundle stays open for a while, as after any other use.
            ReleaseHandle(RequestHandle(bundle));
            take(assets);
            yield break;
        }

        LoadAssetOperation load = name == null ? LoadAllAssetsAsync(bundle) : LoadAssetAsync(bundle, name, type);
        // A screen that closes drops its routines: the bundle is given back all the same.
        load.OnCompleted = op =>
        {
            assets = op.GetAllAssets();
            op.Release();
        };
        while ((assets ??= load.GetAllAssets()) == null && !load.HasError) yield return null;
        ReleaseOperation(load);
        take(assets ?? []);
    }

    private static T Queue<T>(T op) where T : LoadOperation
    {
        Operations.Add(op);
        return op;
    }
}
