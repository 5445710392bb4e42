using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>Bundles that stay open as long as this object is there: figures that were copied out of them move by clips of theirs.</summary>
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
