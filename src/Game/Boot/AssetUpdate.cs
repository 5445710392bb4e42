using Client.Scenes.BootUp;
using Plinth.AssetBundles;

namespace Sixfold.Game.Boot;

/// <summary>
/// Brings the download folder to the newest version. The device's own catalogue is saved on the way,
/// so that an interrupted run continues where it stopped.
/// </summary>
public sealed class AssetUpdate(DownloadContext context)
{
    /// <summary>How an attempt ended.</summary>
    public const int Done = 0, Declined = 1, NoCatalog = -1;

    /// <summary>How many files are transferred at once: from another machine, and from this one.</summary>
    private const int Installers = 4, OwnInstallers = 32;
    private const int SaveEvery = 50;

    private readonly StateValue _fetch = new();
    private DownloadContext _context = context;

    /// <summary>How the last attempt ended. A routine continues even if one that it waited for ended in an error, so this says whether all went well.</summary>
    public int Outcome { get; private set; } = NoCatalog;
    /// <summary>Files that have arrived, and how many there are to fetch.</summary>
    public int Arrived { get; private set; }
    public int Count { get; private set; }
    public DownloadProgressCallback? Began { get; init; }
    public DownloadCompleteCallback? FileArrived { get; init; }

    /// <summary>Updates for starts without a download screen: tries again until everything is there.</summary>
    public IEnumerator Run()
    {
        // Until a server has named a version, it's the one that came with this program.
        if (GameData.LatestAssetVersion == "")
            GameData.LatestAssetVersion = FileHelper.ReadBytes(Path.Combine(Loop.Host.ContentFolder, "version")) is { } text
                ? System.Text.Encoding.UTF8.GetString(text)
                : "";
        while (true)
        {
            _context = new();
            yield return Try();
            if (Outcome != NoCatalog) yield break;
            yield return TellFailure();
        }
    }

    /// <summary>Asks if necessary, then fetches. It can't begin without the server's catalogue.</summary>
    public IEnumerator Try()
    {
        Outcome = NoCatalog;
        if (_context.MasterVersion == "" || !_context.NeedsDownload)
        {
            AssetBundleManager.SetCatalog(_context.ClientCatalog);
            Outcome = Done;
            yield break;
        }

        yield return FindCatalog();
        if (_context.MasterCatalog is not { IsEmpty: false }) yield break;
        if (_context.Diff())
        {
            var dialog = MustAsk ? SystemUI.Dialog(_context.DialogId, [_context.GetDownloadSize()], null) : null;
            while (dialog?.Closed == false) yield return null;
            if (dialog?.CloseReasonId == 0)
            {
                Outcome = Declined;
                yield break;
            }

            Began?.Invoke(0);
        }

        for (var again = false; _context.Diff(); again = true)
        {
            if (again) yield return TellFailure();
            yield return Change();
            _context.ForgetComparison();
        }

        Keep();
        Outcome = Done;
    }

    /// <summary>Whether files come from this machine: those cost nothing. The game calls a friend's server "localhost", too.</summary>
    public static bool IsFromHere =>
        Loop.Host.IsServerHere && Uri.TryCreate(AssetBundleManager.DownloadServerUri, UriKind.Absolute, out var server) && server.IsLoopback;
    private bool MustAsk => _context.DialogId != "" && !IsFromHere;

    private IEnumerator FindCatalog()
    {
        // The two catalogues must be separate objects: compared with itself, one would lose what is deleted from the other.
        if (!_context.VersionChanged && !_context.ClientCatalog.NeedsRestore) _context.MasterCatalog = AssetBundleManager.LoadAssetCatalog(_context.ClientPath);
        else yield return FetchCatalog(_context.MasterPath);
        _context.ForgetComparison();
    }

    /// <summary>Something else may answer instead of the server, such as a hotel's network: that isn't a catalogue, and must not cost any files.</summary>
    private IEnumerator FetchCatalog(string path)
    {
        using var installer = new Installer();
        var fetch = SharedCoroutines.FileDownloadCoroutine(_fetch, installer, AssetBundleManager.DownloadServerUri + Path.GetFileName(path), path);
        while (fetch.MoveNext())
        {
            yield return null;
            Installer.Step();
        }

        _context.MasterCatalog = _fetch.Error == 0 ? AssetBundleManager.LoadAssetCatalog(path) : null;
    }

    private IEnumerator Change()
    {
        var (own, add) = (_context.ClientCatalog, _context.AddAssets);
        if (_context.DeletedAssets.Count > 0)
        {
            // Until everything has arrived, the folder counts as damaged.
            own.Status = AssetCatalog.Restore;
            while (!Save()) yield return TellFailure();
            AssetBundleManager.DeleteDownloadedFiles(_context.DeletedAssets, own);
        }

        // A file only gets its name when it is complete: whatever arrived before an interruption counts.
        foreach (var info in add.Where(i => i.Size > 0 && IsHere(i)).ToArray()) Take(info);
        Count = Arrived + add.Count + _context.ExtendAssets.Count;
        yield return FetchExtras();
        while (add.Count > 0)
        {
            var before = Arrived;
            yield return FetchFiles(add, IsFromHere ? OwnInstallers : Installers);
            Save();
            if (Arrived == before) yield return TellFailure();
        }

        Log.Info($"Files fetched: {Arrived}");
    }

    /// <summary>Fetches the extra files first, because the player looks at them during the download. Those that the server doesn't have are skipped.</summary>
    private IEnumerator FetchExtras()
    {
        var extras = _context.ExtendAssets;
        for (; extras.Count > 0; extras.RemoveAt(0))
        {
            yield return FetchFiles([extras[0]], 1);
            if (!FileHelper.ExistsFileAt(_context.DownloadRoot + extras[0].Hash)) Count--;
        }
    }

    /// <summary>Fetches files. Ends when all are there, or when one has failed.</summary>
    private IEnumerator FetchFiles(IEnumerable<AssetInfo> files, int atOnce)
    {
        using var batch = new BatchWebInstaller(atOnce);
        batch.installQueue.AddRange(files.Select(info => new BatchWebInstaller.Batch(info)));
        batch.onComplete = info =>
        {
            var listed = _context.AddAssets.Contains(info!);
            if (listed && !IsHere(info!)) return;
            if (listed) Take(info!);
            if (++Arrived % SaveEvery == 0) Save();
            FileArrived?.Invoke(Arrived, Count);
        };
        for (batch.Start(); batch.status is BatchWebInstaller.Status.Busy or BatchWebInstaller.Status.ErrorOccured; batch.Update()) yield return null;
    }

    /// <summary>Stores the new version, even if none of our files has changed: otherwise every menu would try to fetch it.</summary>
    private void Keep()
    {
        var own = _context.ClientCatalog;
        foreach (var info in _context.PendingAssets) own[info.Name] = info;
        own.Status = AssetCatalog.Complete;
        AssetBundleManager.SaveAssetCatalog(own, _context.MasterPath);
        GameData.SetAssetVersion(_context.MasterVersion);
        if (_context.ClientPath != _context.MasterPath) FileHelper.SafeDeleteFile(_context.ClientPath);
        AssetBundleManager.SetCatalog(own);
        if (DebugHelper.IsDebugBuild) TellExtras(own);
    }

    /// <summary>For developers: lists files that are in no catalogue and only take up space.</summary>
    private void TellExtras(AssetCatalog own)
    {
        var listed = own.Items.Values.Select(info => info.Hash).Append(_context.MasterName).ToHashSet();
        string[] extras = [.. FileHelper.GetFiles(_context.DownloadRoot).Select(path => Path.GetFileName(path)).Where(name => !listed.Contains(name))];
        if (extras.Length > 0) Log.Info($"Files that no catalogue lists: {string.Join(", ", extras)}");
    }

    private bool Save() => AssetBundleManager.SaveAssetCatalog(_context.ClientCatalog, _context.ClientPath);
    private bool IsHere(AssetInfo info) => FileHelper.GetSize(_context.DownloadRoot + info.Hash) == info.Size;

    private void Take(AssetInfo info)
    {
        _context.ClientCatalog[info.Name] = info;
        _context.AddAssets.Remove(info);
    }

    private static IEnumerator TellFailure()
    {
        var dialog = SystemUI.Dialog(WhyNot());
        if (dialog == null) yield return SharedCoroutines.WaitForRealSeconds(1);
        while (dialog?.Closed == false) yield return null;
    }

    /// <summary>The dialog for files that didn't arrive: a full disk isn't a network problem.</summary>
    public static string WhyNot() => HasRoom() ? "ERROR_ASSET_LOAD_FROM_WWW" : "ERROR_ASSET_NO_ROOM";

    private static bool HasRoom()
    {
        const int LargestFile = 16 << 20;
        var trial = AssetBundleManager.DownloadClientPath + "room";
        try
        {
            FileHelper.WriteBytes(trial, new byte[LargestFile]);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
        finally
        {
            FileHelper.SafeDeleteFile(trial);
        }
    }
}
