namespace Plinth.AssetBundles;

/// <summary>A load of one asset or of all assets of a bundle.</summary>
public abstract class LoadAssetOperation(AssetBundleHandle? handle) : LoadOperation(handle)
{
    public Action<LoadAssetOperation>? OnCompleted;

    /// <summary>Null before it is done, and when the asset isn't of that kind.</summary>
    public T? GetAsset<T>() where T : EngineObject => GetAllAssets()?.FirstOrDefault() as T;

    /// <summary>Null before it is done.</summary>
    public EngineObject[]? GetAllAssets() => Request switch
    {
        { Done: false } => null,
        AsyncOp<EngineObject[]> all => all.Result ?? [],
        AsyncOp<EngineObject?> one => one.Result == null ? [] : [one.Result],
        _ => null,
    };

    protected override LoadOperationResult End()
    {
        OnCompleted?.Invoke(this);
        return LoadOperationResult.Complete;
    }
}

public sealed class LoadOneAssetOperation(AssetBundleHandle? handle, string assetName, Type type) : LoadAssetOperation(handle)
{
    public string AssetName => assetName;

    protected override AsyncOp? Begin(AssetBundleHandle handle) => handle.LoadOneAssetAsync(assetName, type);
}

public sealed class LoadAllAssetsOperation(AssetBundleHandle? handle) : LoadAssetOperation(handle)
{
    public T? GetAssetWithName<T>(string name) where T : EngineObject => Handle?.LoadOneAsset<T>(name);
    public void GetAssetAsyncWithName<T>(string name, Action<T?> onCompleted) where T : EngineObject => Handle?.LoadOneAssetAsync(name, onCompleted);

    protected override AsyncOp? Begin(AssetBundleHandle handle) => handle.LoadAllAssetsAsync();
}

/// <summary>Installs the manifest and gives its bundle back by itself.</summary>
public sealed class LoadManifestOperation(string assetBundleName, string assetName)
    : LoadAssetOperation(AssetBundleManager.RequestManifestHandle(assetBundleName))
{
    public override bool IsDone => AssetBundleManager.IsReady;
    public override bool HasError => !IsDone && base.HasError;

    protected override AsyncOp? Begin(AssetBundleHandle handle) => handle.LoadOneAssetAsync(assetName, typeof(Manifest));

    protected override LoadOperationResult End()
    {
        var manifest = GetAsset<Manifest>();
        if (manifest != null && Manifest.CircleIn(manifest.Names, manifest.Direct) is { } circle) Log.Warn($"The server's bundles need each other: {circle}");
        else AssetBundleManager.SetManifest(manifest);
        Release();
        return base.End();
    }
}

/// <summary>Opens a scene from a bundle.</summary>
/// <param name="handle">The bundle's.</param>
/// <param name="sceneName">The scene.</param>
/// <param name="add">Whether the open scenes stay.</param>
/// <param name="opened">Called before anybody can see or touch it.</param>
public sealed class LoadSceneOperation(AssetBundleHandle? handle, string sceneName, bool add, Action? opened = null) : LoadOperation(handle)
{
    public string SceneName => sceneName;
    /// <summary>True also when the bundle has no such scene.</summary>
    public override bool HasError => base.HasError || Request?.Error != null;
    public override string ErrorMessage => Request?.Error ?? base.ErrorMessage;

    protected override AsyncOp? Begin(AssetBundleHandle handle)
    {
        var load = World.Load(sceneName, add);
        load.Completed += op =>
        {
            if (op.Error == null) opened?.Invoke();
        };
        return load;
    }
}
