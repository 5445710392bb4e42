namespace Plinth.AssetBundles;

public enum LoadFrom
{
    None,
    WWW,
    CacheOrDownload,
    /// <summary>The files in the download folder: the only source in use.</summary>
    Documents,
}

/// <summary>A shared bundle, counted by its holders. An empty one stands in a map until the loader requests it.</summary>
public sealed class AssetBundleHandle
{
    public string AssetBundleName { get; private set; } = "";
    public string NameWithVariant { get; private set; } = "";
    public int ReferencedCount { get; private set; }
    public int RequestCount { get; private set; }
    public LoadFrom LoadFrom { get; private set; }
    public bool Loaded { get; private set; }
    public bool HasError { get; private set; }
    public string ErrorMessage { get; private set; } = "";
    public List<AssetBundleHandle> Dependencies { get; } = [];
    public bool IsValid => ReferencedCount > 0;
    public bool IsLoading => LoadFrom != LoadFrom.None && !Loaded && !HasError;
    public bool IsLoaded => Loaded;

    public void SetTimeLimit(float value) => NotBuilt.Answer();
    public EngineObject? LoadOneAsset(string assetName, Type type) => NotBuilt.Answer<EngineObject>();
    public T? LoadOneAsset<T>(string assetName) where T : EngineObject => NotBuilt.Answer<T>();
    public EngineObject[]? LoadAllAssets() => NotBuilt.Answer<EngineObject[]>();
    public void LoadOneAssetAsync<T>(string assetName, Action<T?> onCompleted) where T : EngineObject => NotBuilt.Answer();
    public void LoadAllAssetsAsync(Action<EngineObject[]> onCompleted) => NotBuilt.Answer();
}
