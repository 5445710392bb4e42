namespace Plinth.AssetBundles;

/// <summary>How a handle gets its bundle, and loses it.</summary>
public sealed partial class AssetBundleHandle
{
    private AsyncOp<Bundle>? _opening;
    private string _path = "";
    private float _timeLimit;

    /// <summary>Seconds of real time after which a load counts as failed; 0 = never.</summary>
    public void SetTimeLimit(float value) => _timeLimit = value;

    /// <summary>Loads again at the next tick.</summary>
    public void Retry() => (HasError, ErrorMessage) = (false, "");

    internal void Tick()
    {
        // A failed dependency doesn't hold this one back.
        if (Loaded || HasError || Dependencies.Exists(d => d.IsValid && d.IsLoading)) return;
        if (_opening == null && !Open()) return;
        var late = _timeLimit > 0 && (_timeLimit -= Director.RealTime) <= 0;
        if (late) _timeLimit = 0;
        if (_opening!.Done) Take(_opening);
        else if (late) Fail("");
    }

    /// <summary>With <paramref name="destroy"/> the assets taken from the bundle are destroyed, too.</summary>
    internal void Reset(bool destroy)
    {
        _bundle?.Close(destroy);
        _bundle = null;
        Drop();
        Retry();
        (AssetBundleName, NameWithVariant, ReferencedCount, LoadFrom) = ("", "", 0, LoadFrom.None);
        Dependencies.Clear();
    }

    /// <summary>Takes the bundle's new file, if there is one.</summary>
    internal void Renew()
    {
        if (_bundle == null || _path == Path) return;
        _path = Path;
        _bundle.Renew(_path);
    }

    private string Path => AssetBundleManager.DownloadClientPath + AssetBundleManager.GetMd5Hash(NameWithVariant);

    private bool Open()
    {
        _path = Path;
        if (!FileHelper.ExistsFileAt(_path))
        {
            Fail($"{AssetBundleName} is not found.");
            return false;
        }

        _opening = Bundle.OpenAsync(_path);
        return true;
    }

    private void Take(AsyncOp<Bundle> opened)
    {
        _opening = null;
        if (opened.Error == null)
        {
            _bundle = opened.Result;
            return;
        }

        // Otherwise a damaged file of the right size would never be fetched again.
        FileHelper.SafeDeleteFile(_path);
        Fail($"{AssetBundleName} is not AssetBundle.");
    }

    private void Fail(string message)
    {
        Drop();
        (HasError, ErrorMessage) = (true, message);
        Log.Warn($"Bundle '{AssetBundleName}' can't be loaded: {(message == "" ? "it took too long" : message)}");
    }

    /// <summary>A load can't be stopped: whatever still arrives is closed.</summary>
    private void Drop()
    {
        var opening = _opening;
        if (opening != null) opening.Completed += _ => opening.Result?.Close(true);
        _opening = null;
    }
}
