namespace Plinth.AssetBundles;

/// <summary>The one way to bundles: where the files are, what they are called, who holds them.</summary>
public sealed partial class AssetBundleManager : Component
{
    /// <summary>The server's folder for this program, and the bundle that holds the manifest. Every system has the same files.</summary>
    public const string Platform = "android";
    private const string ManifestName = "AssetBundleManifest";

    static AssetBundleManager() => World.Resetting += () =>
    {
        (Instance, DownloadServerUri) = (null, "");
        Variants = [];
        Reset();
    };

    public static AssetBundleManager? Instance { get; private set; }
    public static bool IsSimulate => false;

    /// <summary>The asset server's folder, with a slash at its end.</summary>
    public static string DownloadServerUri { get; set; } = "";
    /// <summary>The folder of downloaded files, with a slash at its end.</summary>
    public static string DownloadClientPath => Director.RelativeToDocumentPath("data0/");
    public static Manifest? Manifest { get; private set; }
    public static bool IsReady => Manifest != null;

    protected override void OnCreate()
    {
        if (Instance == null) Instance = this;
    }

    /// <summary>The server's root ends in a slash already.</summary>
    public static void SetSourceAssetBundleUri(string absolutePath) => DownloadServerUri = absolutePath + Platform + "/";

    /// <summary>Loads the manifest; null when there is one already.</summary>
    public static LoadManifestOperation? Initialize() => IsReady ? null : Queue(new LoadManifestOperation(Platform, ManifestName));

    public static void SetManifest(Manifest? value) => Manifest = value;
    public static string[] GetAllAssetBundleNames() => Manifest == null ? [] : [.. Manifest.Names];
    public static string[] GetAssetBundleDependencies(string name, bool recursive) =>
        Manifest == null ? [] : recursive ? Manifest.Full(name) : Manifest.Direct(name);
    public static UInt128 GetAssetBundleHash(string assetBundleName) => Manifest == null ? 0 : Manifest.HashOf(assetBundleName);
    public static bool ContainsInManifest(string name) => Manifest != null && Manifest.Contains(name);

    /// <summary>Drops every handle and every open bundle, with everything that was taken from them.</summary>
    public static void Reset()
    {
        ReleaseAll(true);
        SetCatalog(null);
        SetManifest(null);
    }

    /// <summary>After an update: whatever is still open came from the older files. What was taken from it lives on.</summary>
    public static void CloseOlder()
    {
        ReleaseAll(false);
        SetManifest(null);
    }

    /// <summary>Players clear their downloads to repair them. An interrupted fight, and unseen results and cards, are in the same folder and stay.</summary>
    public static void DeleteAllDownloadedFiles()
    {
        if (!Directory.Exists(DownloadClientPath)) return;
        foreach (var file in Directory.GetFiles(DownloadClientPath, "*", SearchOption.AllDirectories))
            if (!IsPlayers(file)) FileHelper.SafeDeleteFile(file);
    }

    private static bool IsPlayers(string file) =>
        GameData.IsSaveDataPath(file) || GameData.IsSettingDataPath(file) || GameData.IsContextDataPath(file)
        || Path.GetFileName(file) is GameData.KeptResultFileName or GameData.KeptClimbFileName or GameData.KeptPacksFileName;
}
