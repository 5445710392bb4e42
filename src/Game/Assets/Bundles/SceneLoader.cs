namespace Plinth.AssetBundles;

/// <summary>A scene of a bundle that a <see cref="SceneLoader"/> adds.</summary>
public sealed class LoadScene(string assetBundleName, string assetName, Action<SceneLayerBase?>? callback = null)
{
    /// <summary>Called before anybody can see or touch the scene.</summary>
    public Action? Opened { get; init; }
    public string AssetBundleName = assetBundleName;
    public string AssetName = assetName;
    public Action<SceneLayerBase?>? Callback = callback;
    public LoadOperation? Op;

    /// <summary>True also when the scene can't be loaded: then it has no layers.</summary>
    public bool IsDone => Op?.IsDone == true || Error != null;

    /// <summary>What went wrong, for the log.</summary>
    public string? Error => Op?.HasError != true ? null : $"{AssetBundleName} can't give the scene {AssetName}: {Op.ErrorMessage}";

    /// <summary>The layer of a scene that is one screen: on its root "Root", which gets the scene's name, or on the one named like the scene.</summary>
    public static SceneLayerBase? FindLayer(string sceneName)
    {
        var root = SceneHelper.FindGameObjectByName(sceneName, "Root");
        if (root != null) root.Name = sceneName;
        else root = SceneHelper.FindGameObjectByName(sceneName, sceneName);
        return root?.Get<SceneLayerBase>();
    }

    public SceneLayerBase? GetLayer() => FindLayer(AssetName);
    public SceneLayerBase[]? GetAllLayers() => Collect(root => root.All<SceneLayerBase>(Reach.Below, hidden: false));
    public SceneLayerBase[]? GetRootLayers() => Collect(root => root.All<SceneLayerBase>(Reach.Own));

    private SceneLayerBase[]? Collect(Func<SceneObject, List<SceneLayerBase>> layersOf)
    {
        SceneLayerBase[] all = [.. SceneHelper.GetSceneByName(AssetName).Roots.SelectMany(layersOf)];
        return all.Length > 1 ? all : all.Length == 1 && GetLayer() is var layer && layer != null ? [layer] : null;
    }
}

/// <summary>Adds several scenes at once and collects their layers. Clean it up when they are taken.</summary>
public sealed class SceneLoader
{
    public SceneLoader(LoadScene[]? scenes)
    {
        Scenes = scenes;
        foreach (var scene in scenes ?? []) scene.Op ??= AssetBundleManager.LoadSceneAsync(scene.AssetBundleName, scene.AssetName, true, scene.Opened);
    }

    public LoadScene[]? Scenes { get; private set; }
    public bool IsDone => Scenes?.All(s => s.IsDone) != false;
    /// <summary>The error of the first scene that couldn't be loaded.</summary>
    public string? Error => Scenes?.Select(s => s.Error).FirstOrDefault(error => error != null);
    public LoadScene? this[int index] => Scenes?.ElementAtOrDefault(index);
    public LoadScene? this[string name] => Scenes?.FirstOrDefault(s => s.AssetName == name);

    /// <summary>Hands each finished scene to its callback.</summary>
    public void Tick()
    {
        foreach (var scene in Scenes ?? [])
        {
            if (!scene.IsDone) continue;
            scene.Op!.Release();
            scene.Op = null;
            scene.Callback?.Invoke(scene.GetLayer());
        }
    }

    public List<SceneLayerBase> GetLayerList() => [.. (Scenes ?? []).SelectMany(s => s.GetAllLayers() ?? [])];

    /// <summary>Returns how many layers there were.</summary>
    public int AddLayersToList(List<SceneLayerBase> list)
    {
        var layers = GetLayerList();
        list.AddRange(layers);
        return layers.Count;
    }

    /// <summary>Files the layers under the names of their objects; two of one name are an error.</summary>
    public void AddLayersToHash(IDictionary<string, SceneLayerBase> hash)
    {
        foreach (var layer in GetLayerList()) hash.Add(layer.Name, layer);
    }

    public Dictionary<string, SceneLayerBase> GetLayerHash() => GetLayerList().ToDictionary(l => l.Name);

    public void CleanUp()
    {
        foreach (var scene in Scenes ?? [])
        {
            if (scene.Op != null) AssetBundleManager.ReleaseOperation(scene.Op);
            scene.Op = null;
        }

        Scenes = null;
    }
}
