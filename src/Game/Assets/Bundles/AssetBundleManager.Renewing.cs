namespace Plinth.AssetBundles;

/// <summary>For developers who change content while the game runs.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>Takes newly packed files as if they had been downloaded. The device's own catalogue knows nothing of them until the next start.</summary>
    public static void Renew()
    {
        if (!IsReady) return;
        var packed = Path.Combine(Loop.Host.ContentFolder, "assets", Platform);
        var catalog = LoadAssetCatalog(Path.Combine(packed, FileNames.OfCatalog(File.ReadAllText(Path.Combine(Loop.Host.ContentFolder, "version")))));
        foreach (var info in catalog.Items.Values.Where(info => !FileHelper.ExistsFileAt(DownloadClientPath + info.Hash)))
            File.Copy(Path.Combine(packed, info.Hash), DownloadClientPath + info.Hash);
        SetCatalog(catalog);
        var manifest = Bundle.Open(Assets.PathOf(Platform));
        SetManifest(manifest.Load<Manifest>(ManifestName));
        manifest.Close(false);
        foreach (var handle in Handles.Values) handle.Renew();
    }
}
