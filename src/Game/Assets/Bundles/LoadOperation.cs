namespace Plinth.AssetBundles;

public enum LoadOperationResult
{
    Continue,
    Complete,
    ErrorOccursed,
}

/// <summary>One load under way. Ask it each frame; a failed one is never done.</summary>
public class LoadOperation : IEnumerator
{
    public AssetBundleHandle? Handle { get; protected set; }
    public int Phase { get; protected set; }
    /// <summary>Free for whoever asked.</summary>
    public object? Tag;

    public virtual bool IsDone => true;
    public virtual bool HasError => false;
    public virtual bool Rejected => NotBuilt.Answer(false);
    public virtual string ErrorMessage => Handle?.ErrorMessage ?? "";
    object? IEnumerator.Current => null;

    bool IEnumerator.MoveNext() => !IsDone;
    void IEnumerator.Reset() { }
    public virtual LoadOperationResult Tick() => LoadOperationResult.Complete;
    public virtual void Release() => Tag = null;
    public virtual void Reject() => NotBuilt.Answer();
    public void SetTimeLimit(float seconds) => Handle?.SetTimeLimit(seconds);
}

/// <summary>A load of one asset or of all assets of a bundle.</summary>
public class LoadAssetOperation : LoadOperation
{
    public Action<LoadAssetOperation>? OnCompleted;

    /// <summary>Null before it is done, and when the asset isn't of that kind.</summary>
    public virtual T? GetAsset<T>() where T : EngineObject => null;
    public virtual EngineObject[]? GetAllAssets() => null;
}

public sealed class LoadManifestOperation : LoadAssetOperation;
