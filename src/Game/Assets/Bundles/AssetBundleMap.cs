namespace Plinth.AssetBundles;

public sealed class AssetBundleMapPair : InspectableKvp<string, AssetBundleHandle>;

/// <summary>The bundles that a scene or screen holds, by name.</summary>
public sealed class AssetBundleMap : InspectableMap<string, AssetBundleHandle, AssetBundleMapPair>
{
    public int LoadingCount => NotBuilt.Answer(0);
    public bool IsLoading => NotBuilt.Answer(false);
    public bool IsLoaded => NotBuilt.Answer(false);
    public bool HasError => NotBuilt.Answer(false);

    public void Release(string key) => NotBuilt.Answer();
    public void ReleaseAll() => NotBuilt.Answer();
}
