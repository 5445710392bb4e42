namespace Plinth.AssetBundles;

public enum LoadOperationResult
{
    Continue,
    Complete,
    ErrorOccursed,
}

/// <summary>
/// One load under way: first a bundle, then what is wanted from it. Check it every frame, and give it back with
/// <see cref="AssetBundleManager.ReleaseOperation"/>. A failed one is never done: it may be retried through its handle.
/// </summary>
public abstract class LoadOperation(AssetBundleHandle? handle) : IEnumerator
{
    private bool _released;

    /// <summary>Null when there was no manifest yet, and after the release.</summary>
    public AssetBundleHandle? Handle { get; private set; } = handle;
    public int Phase { get; private set; }
    /// <summary>For the caller's own use; nobody else reads it.</summary>
    public object? Tag;

    public virtual bool IsDone => Request?.Done == true;
    public virtual bool HasError => Handle?.HasError != false;
    public bool Rejected { get; private set; }
    public virtual string ErrorMessage => Handle?.ErrorMessage ?? "";
    object? IEnumerator.Current => null;

    protected AsyncOp? Request { get; private set; }

    bool IEnumerator.MoveNext() => !IsDone;
    void IEnumerator.Reset() { }

    public LoadOperationResult Tick()
    {
        // An operation that nobody waits for any more needn't begin.
        if (_released || (Rejected && Phase == 0)) return LoadOperationResult.ErrorOccursed;
        if (Phase == 0 && Handle?.IsLoaded == true) (Request, Phase) = (Begin(Handle), 1);
        else if (Request?.Done == true) return End();
        return LoadOperationResult.Continue;
    }

    public void Release()
    {
        AssetBundleManager.ReleaseHandle(Handle);
        (Tag, Handle, Request, _released) = (null, null, null, true);
    }

    public void Reject() => Rejected = true;

    /// <summary>Real seconds that the bundle may take.</summary>
    public void SetTimeLimit(float seconds) => Handle?.SetTimeLimit(seconds);

    /// <summary>Called once the bundle is there: begins to load what is wanted from it.</summary>
    protected abstract AsyncOp? Begin(AssetBundleHandle handle);
    protected virtual LoadOperationResult End() => LoadOperationResult.Complete;
}
