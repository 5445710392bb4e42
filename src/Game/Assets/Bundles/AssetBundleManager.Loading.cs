namespace Plinth.AssetBundles;

/// <summary>Handles and load operations. Whoever asks for one gives it back.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>A handle in the works may be retried: failed isn't done.</summary>
    public static int LoadingCount => NotBuilt.Answer(0);
    public static int ErrorCount => NotBuilt.Answer(0);
    public static bool ErrorOccursed => ErrorCount > 0;
    public static bool IsLoading => LoadingCount > 0;
    public static bool IsBusy => NotBuilt.Answer(false);

    /// <summary>Null until the manifest is there.</summary>
    public static AssetBundleHandle? RequestHandle(string assetBundleName, LoadFrom loadFrom = LoadFrom.Documents) => NotBuilt.Answer<AssetBundleHandle>();
    public static void ReleaseHandle(AssetBundleHandle? handle) => NotBuilt.Answer();
    public static void RetryErrorHandle(AssetBundleHandle handle) => NotBuilt.Answer();
    public static AssetBundleHandle? GetHandleWithName(string assetBundleName) => NotBuilt.Answer<AssetBundleHandle>();
    public static bool IsLoadedAssetBundle(string assetBundleName) => NotBuilt.Answer(false);

    public static LoadAssetOperation LoadAssetAsync(string assetBundleName, string assetName, Type type, LoadFrom loadFrom = LoadFrom.Documents) => NotBuilt.Answer(new LoadAssetOperation());
    public static LoadAssetOperation LoadAssetAsync<T>(string assetBundleName, string assetName, LoadFrom loadFrom = LoadFrom.Documents) where T : EngineObject => NotBuilt.Answer(new LoadAssetOperation());
    public static LoadAssetOperation LoadAllAssetsAsync(string assetBundleName, LoadFrom loadFrom = LoadFrom.Documents) => NotBuilt.Answer(new LoadAssetOperation());
    public static LoadOperation LoadSceneAsync(string assetBundleName, string sceneName, bool add) => NotBuilt.Answer(new LoadOperation());

    /// <summary>Gives up an operation: it is released once it ends.</summary>
    public static void RejectLoadOperation(LoadOperation op) => NotBuilt.Answer();

    /// <summary>Releases an operation that is done, gives up any other.</summary>
    public static void ReleaseOperation(LoadOperation op) => NotBuilt.Answer();
    public static void Tick() => NotBuilt.Answer();
}
