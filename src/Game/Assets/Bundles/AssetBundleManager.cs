namespace Plinth.AssetBundles;

/// <summary>The one way to bundles: where the files are, what they are called, who holds them.</summary>
public sealed partial class AssetBundleManager : Component
{
    public static AssetBundleManager? Instance => NotBuilt.Answer<AssetBundleManager>();
    public static bool IsSimulate => false;

    /// <summary>The asset server's folder, with a slash at its end.</summary>
    public static string DownloadServerUri { get => NotBuilt.Answer(""); set => NotBuilt.Answer(); }
    /// <summary>Where downloaded files lie, with a slash at its end.</summary>
    public static string DownloadClientPath => NotBuilt.Answer("");
    public static string DownloadCatalogPath => DownloadClientPath + "assetcatalog";
    public static AssetCatalog Catalog => NotBuilt.Answer(new AssetCatalog());
    public static Manifest? Manifest => NotBuilt.Answer<Manifest>();
    public static bool IsReady => NotBuilt.Answer(false);

    public static void SetSourceAssetBundleUri(string absolutePath) => NotBuilt.Answer();
    public static LoadManifestOperation? Initialize() => NotBuilt.Answer<LoadManifestOperation>();
    public static void SetManifest(Manifest? value) => NotBuilt.Answer();
    public static string[] GetAllAssetBundleNames() => NotBuilt.Answer<string[]>([]);
    public static string[] GetAssetBundleDependencies(string name, bool recursive) => NotBuilt.Answer<string[]>([]);
    public static bool ContainsInManifest(string name) => NotBuilt.Answer(false);

    public static AssetCatalog LoadAssetCatalog(string? catalogPath = null) => NotBuilt.Answer(new AssetCatalog());
    public static bool SaveAssetCatalog(AssetCatalog catalog, string? catalogPath = null) => NotBuilt.Answer(false);
    public static void SetCatalog(AssetCatalog? catalog) => NotBuilt.Answer();
    /// <summary>The file's name; empty when the catalogue doesn't list it.</summary>
    public static string GetMd5Hash(string assetBundleName) => NotBuilt.Answer("");
    public static bool ListedInTheCatalog(string assetBundleName) => GetMd5Hash(assetBundleName) != "";
    public static bool ExistsFileWithName(string assetBundleName) => NotBuilt.Answer(false);
    public static bool ContainsInCatalog(string name) => NotBuilt.Answer(false);
    public static void DeleteDownloadedFiles(IEnumerable<AssetInfo> deleteAssets, AssetCatalog? catalog) => NotBuilt.Answer();
    public static void DeleteAllDownloadedFiles() => NotBuilt.Answer();
    public static void Reset() => NotBuilt.Answer();
}
