namespace Plinth.Process;

public interface IObjectPool
{
    SceneObject? GetPrefab(string key);
    SceneObject? NewObject(string name);
    TComponent? NewObjectAsComponent<TComponent>(string name) where TComponent : Component;
    void DelObject(SceneObject? o, string? name = null);
}

/// <summary>Makes objects from named templates and keeps released ones for reuse. What it hands out again is inactive.</summary>
public sealed class ObjectPool : Component, IObjectPool
{
    public PrefabMap Prefabs { get; private set; } = new();

    public SceneObject? GetPrefab(string key) => NotBuilt.Answer<SceneObject>();
    public bool ContainsPrefab(string key) => NotBuilt.Answer(false);
    public void AddPrefab(SceneObject template, string? name = null) => NotBuilt.Answer();
    public void AddPrefabs(PrefabMap map) => NotBuilt.Answer();
    public void AddPrefabs(IEnumerable<SceneObject> templates) => NotBuilt.Answer();
    public SceneObject? RemovePrefab(string key) => NotBuilt.Answer<SceneObject>();
    public void SyncPrefabs() => NotBuilt.Answer();
    public void AttachPrefabs(PrefabMap map) => NotBuilt.Answer();
    public PrefabMap DetachPrefabs() => NotBuilt.Answer(Prefabs);
    public SceneObject? InstantiatePrefab(string key, bool errorVisible = true) => NotBuilt.Answer<SceneObject>();
    public SceneObject? InstantiatePrefab(SceneObject? template) => NotBuilt.Answer<SceneObject>();
    public T? InstantiatePrefab<T>(SceneObject? template) where T : Component => NotBuilt.Answer<T>();
    public T? InstantiatePrefab<T>(string key, bool errorVisible = true) where T : Component => NotBuilt.Answer<T>();
    public SceneObject? NewObject(string name) => NotBuilt.Answer<SceneObject>();
    public T? NewObjectAsComponent<T>(string name) where T : Component => NotBuilt.Answer<T>();
    public void DelObject(SceneObject? o, string? name = null) => NotBuilt.Answer();
}
