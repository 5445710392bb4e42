namespace Plinth.Process;

public interface IObjectPool
{
    SceneObject? GetPrefab(string key);
    SceneObject? NewObject(string name);
    TComponent? NewObjectAsComponent<TComponent>(string name) where TComponent : Component;
    void DelObject(SceneObject? o, string? name = null);
}

/// <summary>Makes objects from named templates and keeps released ones for reuse. Reused objects are inactive at first.</summary>
public sealed class ObjectPool : Component, IObjectPool
{
    private readonly Dictionary<string, Queue<SceneObject>> _pool = [];

    /// <summary>The templates. A scene's model shares this map.</summary>
    [Scene] public PrefabMap Prefabs { get; private set; } = new();

    protected override void OnDestroyed() => Prefabs.Clear();

    public SceneObject? GetPrefab(string key) => Prefabs[key];
    public bool ContainsPrefab(string key) => Prefabs.ContainsKey(key);

    /// <summary>Adds a template, under its own name if none is given. A name that is taken keeps its first template.</summary>
    public void AddPrefab(SceneObject template, string? name = null) => Prefabs.Add(string.IsNullOrEmpty(name) ? template.Name : name, template);

    public void AddPrefabs(PrefabMap map) => AddPrefabs(map.GetList().Select(p => p.Value));

    public void AddPrefabs(IEnumerable<SceneObject> templates)
    {
        foreach (var template in templates) AddPrefab(template);
    }

    public SceneObject? RemovePrefab(string key)
    {
        var template = GetPrefab(key);
        Prefabs.Remove(key, true);
        return template;
    }

    public void SyncPrefabs() => Prefabs.Sync();
    public void AttachPrefabs(PrefabMap map) => Prefabs = map;

    public PrefabMap DetachPrefabs()
    {
        var old = Prefabs;
        Prefabs = new();
        return old;
    }

    public SceneObject? InstantiatePrefab(string key, bool errorVisible = true) => InstantiatePrefab(GetPrefab(key));
    public SceneObject? InstantiatePrefab(SceneObject? template) => template == null ? null : World.Copy(template);
    public T? InstantiatePrefab<T>(string key, bool errorVisible = true) where T : Component => InstantiatePrefab<T>(GetPrefab(key));
    public T? InstantiatePrefab<T>(SceneObject? template) where T : Component => As<T>(InstantiatePrefab(template));

    /// <summary>The object released longest ago, else a new copy. Null without a template.</summary>
    public SceneObject? NewObject(string name)
    {
        var free = Free(name);
        SceneObject? o = null;
        // Released objects are still below their old parent and may have been destroyed with it.
        while (o == null && free.TryDequeue(out var released)) o = released;
        if (o == null) o = InstantiatePrefab(name);
        if (o != null) o.Name = name;
        return o;
    }

    public T? NewObjectAsComponent<T>(string name) where T : Component => As<T>(NewObject(name));

    /// <summary>Puts an object back, under its own name when none is given: <see cref="NewObject"/> finds it there again.</summary>
    public void DelObject(SceneObject? o, string? name = null)
    {
        if (o == null) return;
        GameHelper.SetActive(o, false);
        Free(name ?? o.Name).Enqueue(o);
    }

    private Queue<SceneObject> Free(string name) => _pool.TryGetValue(name, out var free) ? free : _pool[name] = [];

    private static T? As<T>(SceneObject? o) where T : Component
    {
        var c = o?.Get<T>();
        if (c == null) World.DestroyNow(o);
        return c;
    }
}
