namespace Plinth.AssetBundles;

public enum LoadFrom
{
    None,
    WWW,
    CacheOrDownload,
    /// <summary>The files in the download folder: the only source in use.</summary>
    Documents,
}

/// <summary>A shared bundle, counted by its holders. An empty one is a map's placeholder until the loader requests it.</summary>
public sealed partial class AssetBundleHandle
{
    private Bundle? _bundle;

    public AssetBundleHandle() { }

    public AssetBundleHandle(string assetBundleName, string nameWithVariant, LoadFrom loadFrom) =>
        (AssetBundleName, NameWithVariant, LoadFrom, ReferencedCount) = (assetBundleName, nameWithVariant, loadFrom, 1);

    public string AssetBundleName { get; private set; } = "";
    public string NameWithVariant { get; private set; } = "";
    /// <summary>The holders: one for each request, and one for each reference of a bundle that depends on this one.</summary>
    public int ReferencedCount { get; internal set; }
    public int RequestCount { get; internal set; }
    /// <summary>When the bundle was last given back.</summary>
    internal double LeftAt { get; set; }
    public int DependencyCount => ReferencedCount - RequestCount;
    public LoadFrom LoadFrom { get; private set; }
    public bool Loaded => _bundle != null;
    public bool HasError { get; private set; }
    public string ErrorMessage { get; private set; } = "";
    public List<AssetBundleHandle> Dependencies { get; } = [];
    public bool IsValid => ReferencedCount > 0;
    public bool IsLoading => LoadFrom != LoadFrom.None && !Loaded && !HasError;
    public bool IsLoaded => Loaded;

    public bool DependsOn(AssetBundleHandle handle) => Dependencies.Contains(handle) || Dependencies.Exists(d => d.DependsOn(handle));

    /// <summary>Null while no bundle is loaded, for an unknown name and for another type.</summary>
    public EngineObject? LoadOneAsset(string assetName, Type type) => _bundle?.Load(assetName, type);
    public T? LoadOneAsset<T>(string assetName) where T : EngineObject => _bundle?.Load<T>(assetName);
    public EngineObject[]? LoadAllAssets() => _bundle?.LoadAll(typeof(EngineObject));

    /// <summary>The asset, or all of them without a name, if nobody has to wait for it; null if any is still missing.</summary>
    internal EngineObject[]? Made(string? assetName, Type type) => _bundle?.Made(assetName, type);

    /// <summary>Never calls back when no bundle is loaded.</summary>
    public void LoadOneAssetAsync<T>(string assetName, Action<T?> onCompleted) where T : EngineObject =>
        Tell(LoadOneAssetAsync(assetName, typeof(T)), asset => onCompleted(asset as T));

    public void LoadAllAssetsAsync(Action<EngineObject[]> onCompleted) => Tell(LoadAllAssetsAsync(), onCompleted);

    internal AsyncOp<EngineObject?>? LoadOneAssetAsync(string assetName, Type type) => _bundle?.LoadAsync(assetName, type);
    internal AsyncOp<EngineObject[]>? LoadAllAssetsAsync() => _bundle?.LoadAllAsync(typeof(EngineObject));

    private static void Tell<T>(AsyncOp<T>? op, Action<T> onCompleted)
    {
        if (op != null) op.Completed += _ => onCompleted(op.Result!);
    }
}
