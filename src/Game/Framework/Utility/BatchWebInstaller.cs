using Plinth.AssetBundles;

/// <summary>Fetches a list of files, several at once. Fill the queue, start it, update it each frame, watch its status.</summary>
public sealed class BatchWebInstaller : IDisposable
{
    public enum Status
    {
        Stop,
        Busy,
        Complete,
        /// <summary>One file has failed, others are still under way. Nothing new begins.</summary>
        ErrorOccured,
        /// <summary>All files that were still under way have failed.</summary>
        ErrorStopped,
        StopProcessing,
    }

    /// <summary>One file. Its folder is made at once.</summary>
    public sealed class Batch
    {
        public readonly AssetInfo? info;
        public readonly string url, path;

        public Batch(string url, string path)
        {
            (this.url, this.path) = (url, path);
            FileHelper.MakeDir(FileHelper.GetDirectoryName(path));
        }

        public Batch(AssetInfo info)
            : this(AssetBundleManager.DownloadServerUri + info.Hash, AssetBundleManager.DownloadClientPath + info.Hash) => this.info = info;
    }

    /// <summary>An installer and what it fetches: after an error it says what went wrong.</summary>
    public sealed class InstallContext
    {
        public readonly Installer installer = new();
        public Batch? batch { get; internal set; }
    }

    private readonly Queue<InstallContext> _idle;
    private readonly List<InstallContext> _busy = [];
    private bool _disposed;

    public BatchWebInstaller(int installConcurrency)
    {
        installContexts = [.. Enumerable.Range(0, installConcurrency).Select(_ => new InstallContext())];
        _idle = new(installContexts);
    }

    public Status status { get; private set; }
    /// <summary>What is still to be fetched, taken from the front.</summary>
    public List<Batch> installQueue { get; } = [];
    public InstallContext[] installContexts { get; }
    /// <summary>Called for each file that has arrived.</summary>
    public Action<AssetInfo?>? onComplete;

    public void Start()
    {
        if (status == Status.Stop) status = Status.Busy;
    }

    public void Update()
    {
        if (status is not (Status.Busy or Status.ErrorOccured or Status.StopProcessing)) return;
        Installer.Step();
        var errors = UpdateBusyInstallers();
        if (status == Status.StopProcessing) status = _busy.Count == 0 ? Status.Stop : status;
        else if (errors > 0) status = errors == _busy.Count ? Status.ErrorStopped : Status.ErrorOccured;
        else if (installQueue.Count > 0) ConsumeInstallQueue();
        else if (_busy.Count == 0) status = Status.Complete;
    }

    /// <summary>Files under way return to the front of the queue; a new start goes on with them.</summary>
    public void Stop()
    {
        if (status == Status.Complete) status = Status.Stop;
        if (status is not (Status.Busy or Status.ErrorOccured or Status.ErrorStopped)) return;
        foreach (var context in _busy)
        {
            context.installer.Stop();
            installQueue.Insert(0, context.batch!);
            context.batch = null;
        }

        status = Status.StopProcessing;
    }

    /// <summary>Waits until all installers have let go of their files.</summary>
    public void Dispose()
    {
        if (_disposed) return;
        _disposed = true;
        Stop();
        for (; status == Status.StopProcessing; Update()) System.Threading.Thread.Sleep(1);
        foreach (var context in installContexts) context.installer.Dispose();
        installQueue.Clear();
    }

    /// <summary>Returns how many have failed: these stay busy until everything is stopped.</summary>
    private int UpdateBusyInstallers()
    {
        foreach (var context in _busy.ToArray())
        {
            if (context.installer.Status == InstallerStatus.Complete)
            {
                context.installer.Stop();
                onComplete?.Invoke(context.batch?.info);
            }

            if (context.installer.Status != InstallerStatus.Stop) continue;
            context.batch = null;
            _busy.Remove(context);
            _idle.Enqueue(context);
        }

        return _busy.Count(c => c.installer.Status == InstallerStatus.Error);
    }

    private void ConsumeInstallQueue()
    {
        while (installQueue.Count > 0 && _idle.TryDequeue(out var context))
        {
            context.batch = installQueue[0];
            installQueue.RemoveAt(0);
            FileHelper.SafeDeleteFile(context.batch.path);
            context.installer.Copy(context.batch.url, context.batch.path);
            _busy.Add(context);
        }
    }
}
