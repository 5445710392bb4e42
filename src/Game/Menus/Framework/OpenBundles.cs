using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>Keeps bundles open as long as this object exists: figures copied out of them move by their clips.</summary>
public sealed class OpenBundles : Component
{
    private readonly List<LoadAssetOperation> _loads = [];

    public void Keep(LoadAssetOperation load) => _loads.Add(load);

    protected override void OnDestroyed()
    {
        foreach (var load in _loads) AssetBundleManager.ReleaseOperation(load);
        _loads.Clear();
    }
}
