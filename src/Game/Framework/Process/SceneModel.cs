using Plinth.AssetBundles;

namespace Plinth.Process;

/// <summary>A scene's cameras, templates, bundles, task tree and pool.</summary>
public class SceneModel : Component
{
    private readonly List<SceneObject> _deletePool = [];
    private ObjectPool? _objectPool;

    [Scene] public Camera? MainCamera;
    [Scene] public Camera? UICamera;
    [Scene] public PrefabMap Prefabs = new();
    public AssetBundleMap Bundles = new();
    [Scene] public TaskManager? RootTask;

    /// <summary>Made on first use, with the model's own templates.</summary>
    public ObjectPool ObjectPool
    {
        get
        {
            if (_objectPool != null) return _objectPool;
            _objectPool = Object == null ? new() : Object.Add<ObjectPool>();
            _objectPool.AttachPrefabs(Prefabs);
            return _objectPool;
        }
    }

    public virtual void CleanUp()
    {
        if (RootTask?.ShouldDestroy == true) RootTask.DestroyAll();
        Bundles.ReleaseAll();
        Prefabs.Clear();
    }

    /// <summary>Task nodes that were released last frame have left their tree by now.</summary>
    public virtual void OnEnterFrame()
    {
        foreach (var o in _deletePool) ObjectPool.DelObject(o);
        _deletePool.Clear();
    }

    public virtual void OnLeaveFrame() { }

    public PrefabMap DetachPrefabs()
    {
        var old = ObjectPool.DetachPrefabs();
        Prefabs = ObjectPool.Prefabs;
        return old;
    }

    public void AddPrefab(SceneObject template, string? name = null) => ObjectPool.AddPrefab(template, name);
    public SceneObject? RemovePrefab(string key) => ObjectPool.RemovePrefab(key);
    public void SyncPrefabs() => ObjectPool.SyncPrefabs();
    public bool ContainsPrefab(string key) => ObjectPool.ContainsPrefab(key);
    public SceneObject? GetPrefab(string key) => ObjectPool.GetPrefab(key);
    public SceneObject? NewObject(string name) => ObjectPool.NewObject(name);
    public T? NewObjectAsComponent<T>(string name) where T : Component => ObjectPool.NewObjectAsComponent<T>(name);
    public SceneObject? InstantiatePrefab(string key, bool errorVisible = true) => ObjectPool.InstantiatePrefab(key, errorVisible);
    public SceneObject? InstantiatePrefab(SceneObject? template) => ObjectPool.InstantiatePrefab(template);
    public T? InstantiatePrefab<T>(string key, bool errorVisible = true) where T : Component => ObjectPool.InstantiatePrefab<T>(key, errorVisible);
    public T? InstantiatePrefab<T>(SceneObject? template) where T : Component => ObjectPool.InstantiatePrefab<T>(template);

    public void DelObject(SceneObject? o, string? name = null)
    {
        if (o == null) return;
        if (name != null) o.Name = name;
        if (o.Get<TaskNode>() == null)
        {
            ObjectPool.DelObject(o);
            return;
        }

        GameHelper.SetActive(o, false);
        _deletePool.Add(o);
    }

    /// <summary>A screen made from a template, initialised but not yet pushed.</summary>
    public TLayer? InstantiateLayer<TLayer>(string key, params object?[]? argv) where TLayer : SceneLayerBase
    {
        var layer = InstantiatePrefab<TLayer>(key);
        layer?.Initialize(argv);
        return layer;
    }
}
