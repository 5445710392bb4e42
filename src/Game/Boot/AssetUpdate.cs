using Client.DataModel;
using Plinth.AssetBundles;

namespace Sixfold.Game.Boot;

/// <summary>
/// Brings the download folder to the newest version. The device's own catalogue is saved on the way,
/// so a run that is broken off goes on where it stopped.
/// </summary>
public sealed class AssetUpdate(StateStack s)
{
    private const int Installers = 32, SaveEvery = 50;
    private readonly string _root = AssetBundleManager.DownloadClientPath;

    private readonly List<AssetInfo> _add = [], _delete = [];
    private AssetCatalog _own = new(), _wanted = new();
    private string _ownPath = "";

    /// <summary>Files that have arrived, and how many there are to fetch.</summary>
    public int Arrived { get; private set; }
    public int Count { get; private set; }

    public IEnumerator Run()
    {
        // Before a server has told one, it is the version that this program came with.
        if (GameData.LatestAssetVersion == "") GameData.LatestAssetVersion = FileHelper.ReadBytes(Path.Combine(Loop.Host.ContentFolder, "version")) is { } text ? System.Text.Encoding.UTF8.GetString(text) : "";
        var changed = GameData.IsAssetVersionChanged(out var version);
        if (version == "") yield break;
        var newPath = _root + FileNames.OfCatalog(version);
        _ownPath = GameData.IsAssetDownloaded ? _root + FileNames.OfCatalog(GameData.GetAssetVersion()) : AssetBundleManager.DownloadCatalogPath;
        _own = AssetBundleManager.LoadAssetCatalog(_ownPath);
        if (!changed && !_own.NeedsRestore) _wanted = AssetBundleManager.LoadAssetCatalog(_ownPath);
        // An error ends a routine, and who waits for it goes on: only what lies there tells whether the work is done.
        while (_wanted.IsEmpty) yield return FetchCatalog(newPath);
        for (var again = false; AssetCatalog.Diff(_root, _own, _wanted, _add, _delete); again = true)
        {
            if (again) yield return TellFailure();
            yield return Change();
        }

        _own.Status = AssetCatalog.Complete;
        AssetBundleManager.SaveAssetCatalog(_own, newPath);
        GameData.SetAssetVersion(version);
        if (_ownPath != newPath) FileHelper.SafeDeleteFile(_ownPath);
        AssetBundleManager.SetCatalog(_own);
    }

    /// <summary>Somebody else may answer in the server's place, as the network of a hotel does: that is no catalogue, and must cost no file.</summary>
    private IEnumerator FetchCatalog(string path)
    {
        using var installer = new Installer();
        var fetch = SharedCoroutines.FileDownloadCoroutine(s.Top, installer, AssetBundleManager.DownloadServerUri + Path.GetFileName(path), path);
        while (fetch.MoveNext())
        {
            yield return null;
            Installer.Step();
        }

        if (s.Error == 0) _wanted = AssetBundleManager.LoadAssetCatalog(path);
        if (_wanted.IsEmpty) yield return TellFailure();
    }

    private IEnumerator Change()
    {
        if (_delete.Count > 0)
        {
            // Until all has arrived, the folder counts as damaged.
            _own.Status = AssetCatalog.Restore;
            AssetBundleManager.SaveAssetCatalog(_own, _ownPath);
            AssetBundleManager.DeleteDownloadedFiles(_delete, _own);
        }

        // A file has its name only when it is whole: what arrived before a run was broken off counts.
        foreach (var info in _add.Where(i => i.Size > 0 && IsHere(i)).ToArray()) Take(info);
        Count = Arrived + _add.Count;
        while (_add.Count > 0)
        {
            var before = Arrived;
            yield return FetchFiles();
            AssetBundleManager.SaveAssetCatalog(_own, _ownPath);
            if (Arrived == before) yield return TellFailure();
        }

        Log.Info($"Files fetched: {Arrived}");
    }

    /// <summary>Ends when all are there, or when one has failed.</summary>
    private IEnumerator FetchFiles()
    {
        using var batch = new BatchWebInstaller(Installers);
        batch.installQueue.AddRange(_add.Select(info => new BatchWebInstaller.Batch(info)));
        batch.onComplete = info =>
        {
            if (!IsHere(info!)) return;
            Take(info!);
            if (++Arrived % SaveEvery == 0) AssetBundleManager.SaveAssetCatalog(_own, _ownPath);
        };
        for (batch.Start(); batch.status is BatchWebInstaller.Status.Busy or BatchWebInstaller.Status.ErrorOccured; batch.Update()) yield return null;
    }

    private bool IsHere(AssetInfo info) => FileHelper.GetSize(_root + info.Hash) == info.Size;

    private void Take(AssetInfo info)
    {
        _own[info.Name] = info;
        _add.Remove(info);
    }

    private static IEnumerator TellFailure()
    {
        var dialog = SystemUI.Dialog("ERROR_ASSET_LOAD_FROM_WWW");
        if (dialog == null) yield return SharedCoroutines.WaitForRealSeconds(1);
        while (dialog?.Closed == false) yield return null;
    }
}
