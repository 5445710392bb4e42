using Plinth.AssetBundles;

/// <summary>Fetches a list of files, several at once.</summary>
public sealed class BatchWebInstaller(int installConcurrency) : IDisposable
{
    public enum Status
    {
        Stop,
        Busy,
        Complete,
        ErrorOccured,
        ErrorStopped,
        StopProcessing,
    }

    /// <summary>One file.</summary>
    public sealed record Batch(AssetInfo? Info, string Url, string Path);

    public Status status { get; private set; }
    public int Concurrency { get; } = installConcurrency;
    public List<Batch> installQueue { get; } = [];
    public Action<AssetInfo?>? onComplete;

    public void Start() => NotBuilt.Answer();
    public void Update() => NotBuilt.Answer();
    public void Stop() => NotBuilt.Answer();
    public void Dispose() => NotBuilt.Answer();
}
