using Plinth.AssetBundles;

namespace Client.Scenes.BootUp;

/// <param name="progress">Always 0: the player has agreed, and the first file is on its way.</param>
public delegate void DownloadProgressCallback(int progress);
public delegate void DownloadCompleteCallback(int completeCount, int downloadCount);

/// <summary>One download: what is on this machine, what the newest version lists, and which of it this player needs already.</summary>
public sealed class DownloadContext
{
    private const float MiB = 1048576;

    private string _compared = "";

    /// <param name="dialogId">The preset for the question, which names the size; empty: nothing is asked.</param>
    public DownloadContext(string dialogId = "")
    {
        DialogId = dialogId;
        ClientVersion = GameData.GetAssetVersion();
        ClientName = NameOf(ClientVersion);
        ClientCatalog = AssetBundleManager.LoadAssetCatalog(ClientPath);
        MasterName = ClientName;
        if (!ModifyMasterVersion()) MasterCatalog = ClientCatalog;
    }

    public string DialogId { get; set; }
    public string DownloadRoot { get; } = AssetBundleManager.DownloadClientPath;
    public bool VersionChanged { get; private set; }
    public string ClientVersion { get; }
    public string ClientName { get; }
    public AssetCatalog ClientCatalog { get; }
    /// <summary>The version to reach: the newest that the server has named.</summary>
    public string MasterVersion { get; private set; } = "";
    public string MasterName { get; private set; }
    /// <summary>The newest version's catalogue; null until it has been fetched.</summary>
    public AssetCatalog? MasterCatalog { get; set; }

    public List<AssetInfo> AddAssets { get; } = [];
    /// <summary>Files for parts of the game that this player hasn't reached yet.</summary>
    public List<AssetInfo> PendingAssets { get; } = [];
    public List<AssetInfo> DeletedAssets { get; } = [];
    /// <summary>Extra files that are in no catalogue. The download works without them.</summary>
    public List<AssetInfo> ExtendAssets { get; } = [];

    public string ClientPath => DownloadRoot + ClientName;
    public string MasterPath => DownloadRoot + MasterName;

    /// <summary>A download has been finished before.</summary>
    public bool AssetDownloaded => GameData.IsAssetDownloaded && !ClientCatalog.IsEmpty;
    public bool NeedsRestore => ClientCatalog.IsEmpty || ClientCatalog.NeedsRestore || MissingCheck();
    public bool NeedsDownload => VersionChanged || NeedsRestore;

    /// <summary>Whether the server has named a newer version since.</summary>
    public bool ModifyMasterVersion()
    {
        VersionChanged = GameData.IsAssetVersionChanged(out var version);
        MasterVersion = version;
        if (VersionChanged) MasterName = NameOf(version);
        return VersionChanged;
    }

    /// <summary>Whether files are missing or incomplete.</summary>
    public bool MissingCheck() => Compare(ClientName, ClientCatalog);

    /// <summary>Whether anything is left to do until the folder has the newest version.</summary>
    public bool Diff() => MasterCatalog is not { IsEmpty: false } master ? MissingCheck() : Compare(MasterName, master);

    /// <summary>The size of the files to fetch, in whole MiB, at least one.</summary>
    public float GetDownloadSize()
    {
        Diff();
        return GetDownloadSize(AddAssets);
    }

    public static float GetDownloadSize(IEnumerable<AssetInfo> assets) => MathF.Ceiling(MathF.Max(1, assets.Sum(info => (long)info.Size) / MiB));

    /// <summary>After a change, the same two catalogues have to be compared again.</summary>
    internal void ForgetComparison() => _compared = "";

    private bool Compare(string name, AssetCatalog wanted)
    {
        var key = $"{ClientName}\n{name}";
        if (_compared != key)
        {
            _compared = key;
            AssetCatalog.Diff(DownloadRoot, ClientCatalog, wanted, AddAssets, DeletedAssets);
            LeavePending();
        }

        return AddAssets.Count + DeletedAssets.Count > 0;
    }

    private void LeavePending()
    {
        PendingAssets.Clear();
        PendingAssets.AddRange(AddAssets.Where(info => !IsNeeded(info.InstallType)));
        AddAssets.RemoveAll(PendingAssets.Contains);
        DeletedAssets.RemoveAll(old => PendingAssets.Exists(info => info.Name == old.Name && info.Hash == old.Hash));
    }

    private static bool IsNeeded(int installType) => installType switch
    {
        0 or 1 => true,
        2 => GameData.HasPrologueFinished,
        11 => GameData.HasTutorialStoryFinished,
        21 => GameData.HasMyRoomReleased,
        100 => DebugHelper.IsDebugBuild,
        _ => false,
    };

    private static string NameOf(string version) => version == "" ? "assetcatalog" : FileNames.OfCatalog(version);
}
