namespace Plinth.AssetBundles;

/// <summary>The installed catalogue: through it every name becomes a file.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>The device's own catalogue as long as no version is stored.</summary>
    public static string DownloadCatalogPath => DownloadClientPath + "assetcatalog";
    public static AssetCatalog Catalog { get; private set; } = new();

    /// <summary>Empty when the file is missing or unreadable.</summary>
    public static AssetCatalog LoadAssetCatalog(string? catalogPath = null) =>
        FileHelper.ReadBytes(PathOr(catalogPath)) is { } file ? AssetCatalogFormatter.FromFile(file) : new();

    /// <summary>False when the catalogue can't be written now. At the next start the files themselves show what is there.</summary>
    public static bool SaveAssetCatalog(AssetCatalog catalog, string? catalogPath = null) =>
        FileHelper.TryWrite("The list of files isn't kept", () => FileHelper.WriteBytes(PathOr(catalogPath), AssetCatalogFormatter.ToFile(catalog)));

    public static void SetCatalog(AssetCatalog? catalog) => Catalog = catalog ?? new();

    /// <summary>The file's name; empty when the catalogue doesn't list it.</summary>
    public static string GetMd5Hash(string assetBundleName) => Catalog[assetBundleName]?.Hash ?? "";
    public static bool ListedInTheCatalog(string assetBundleName) => GetMd5Hash(assetBundleName) != "";
    public static bool ExistsFileWithName(string assetBundleName) =>
        GetMd5Hash(assetBundleName) is not "" and var hash && FileHelper.ExistsFileAt(DownloadClientPath + hash);
    public static bool ContainsInCatalog(string name) => ContainsInManifest(name) || Catalog.Contains(name);

    /// <summary>Deletes the files. Their entries leave the catalogue unless the comparison marked them as still valid.</summary>
    public static void DeleteDownloadedFiles(IEnumerable<AssetInfo> deleteAssets, AssetCatalog? catalog)
    {
        foreach (var info in deleteAssets)
        {
            if (!info.Mark) catalog?.Remove(info);
            FileHelper.SafeDeleteFile(DownloadClientPath + info.Hash);
        }
    }

    private static string PathOr(string? catalogPath) => string.IsNullOrEmpty(catalogPath) ? DownloadCatalogPath : catalogPath;
}
