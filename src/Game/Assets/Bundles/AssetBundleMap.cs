namespace Plinth.AssetBundles;

public sealed class AssetBundleMapPair : InspectableKvp<string, AssetBundleHandle>;

/// <summary>The bundles that a scene or screen holds, by name. One that hasn't been requested yet counts as loading.</summary>
public sealed class AssetBundleMap : InspectableMap<string, AssetBundleHandle, AssetBundleMapPair>
{
    public int LoadingCount => Handles.Count(h => h.IsLoading);
    public bool IsLoading => Handles.Any(h => !h.IsValid || h.IsLoading);
    public bool IsLoaded => Handles.All(h => h.IsValid && h.Loaded);
    public bool HasError => Handles.Any(h => h.HasError);

    private IEnumerable<AssetBundleHandle> Handles => GetList().Select(pair => pair.Value);

    public void Release(string key)
    {
        AssetBundleManager.ReleaseHandle(GetValue(key));
        Remove(key, true);
    }

    public void ReleaseAll()
    {
        foreach (var handle in Handles) AssetBundleManager.ReleaseHandle(handle);
        Clear();
    }
}
