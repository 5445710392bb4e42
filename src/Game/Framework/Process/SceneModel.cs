using Plinth.AssetBundles;

namespace Plinth.Process;

/// <summary>A scene's cameras, templates, bundles, task tree and pool.</summary>
public class SceneModel : Component
{
    [Scene] public Camera? MainCamera;
    [Scene] public Camera? UICamera;
    [Scene] public PrefabMap Prefabs = new();
    public AssetBundleMap Bundles = new();
    [Scene] public TaskManager? RootTask;

    public ObjectPool ObjectPool => NotBuilt.Answer<ObjectPool>();

    public virtual void CleanUp() => NotBuilt.Answer();
    public virtual void OnEnterFrame() => NotBuilt.Answer();
    public virtual void OnLeaveFrame() { }

    public PrefabMap DetachPrefabs() => NotBuilt.Answer(Prefabs);
    public void AddPrefab(SceneObject template, string? name = null) => NotBuilt.Answer();
    public SceneObject? RemovePrefab(string key) => NotBuilt.Answer<SceneObject>();
    public void SyncPrefabs() => NotBuilt.Answer();
    public bool ContainsPrefab(string key) => NotBuilt.Answer(false);
    public SceneObject? GetPrefab(string key) => NotBuilt.Answer<SceneObject>();
    public SceneObject? NewObject(string name) => NotBuilt.Answer<SceneObject>();
    public T? NewObjectAsComponent<T>(string name) where T : Component => NotBuilt.Answer<T>();
    public SceneObject? InstantiatePrefab(string key, bool errorVisible = true) => NotBuilt.Answer<SceneObject>();
    public SceneObject? InstantiatePrefab(SceneObject? template) => NotBuilt.Answer<SceneObject>();
    public T? InstantiatePrefab<T>(string key, bool errorVisible = true) where T : Component => NotBuilt.Answer<T>();
    public T? InstantiatePrefab<T>(SceneObject? template) where T : Component => NotBuilt.Answer<T>();
    public void DelObject(SceneObject? o, string? name = null) => NotBuilt.Answer();
    public TLayer? InstantiateLayer<TLayer>(string key, params object?[]? argv) where TLayer : SceneLayerBase => NotBuilt.Answer<TLayer>();
}
