namespace Plinth.AssetBundles;

/// <summary>A scene of a bundle that a <see cref="SceneLoader"/> adds.</summary>
public sealed class LoadScene(string assetBundleName, string assetName, Action<SceneLayerBase>? callback = null)
{
    public string AssetBundleName = assetBundleName;
    public string AssetName = assetName;
    public Action<SceneLayerBase>? Callback = callback;
    public LoadOperation? Op;

    public bool IsDone => Op?.IsDone == true;

    public SceneLayerBase? GetLayer() => NotBuilt.Answer<SceneLayerBase>();
    public SceneLayerBase[]? GetAllLayers() => NotBuilt.Answer<SceneLayerBase[]>();
}

/// <summary>Adds several scenes at once and collects their layers.</summary>
public sealed class SceneLoader(LoadScene[]? scenes)
{
    public LoadScene[]? Scenes { get; private set; } = scenes;
    public bool IsDone => NotBuilt.Answer(true);
    public LoadScene? this[int index] => NotBuilt.Answer<LoadScene>();
    public LoadScene? this[string name] => NotBuilt.Answer<LoadScene>();

    public int AddLayersToList(List<SceneLayerBase> list) => NotBuilt.Answer(0);
    public void AddLayersToHash(IDictionary<string, SceneLayerBase> hash) => NotBuilt.Answer();
    public void CleanUp() => NotBuilt.Answer();
}
