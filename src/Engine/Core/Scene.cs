namespace Sixfold.Engine;

/// <summary>A loaded scene: a name and its root objects. Names ignore case.</summary>
public sealed class Scene
{
    private readonly List<SceneObject> _roots = [];

    internal Scene(string name) => Name = name;

    public string Name { get; }
    /// <summary>False once the scene is unloaded.</summary>
    public bool Valid { get; internal set; } = true;
    /// <summary>True once all its objects are made.</summary>
    public bool Loaded { get; internal set; }
    public IReadOnlyList<SceneObject> Roots => _roots;

    internal void Take(SceneObject root)
    {
        root.Scene?.Drop(root);
        _roots.Add(root);
        root.SetScene(this);
        World.Version++;
    }

    internal void Drop(SceneObject root) => _roots.Remove(root);
    internal int IndexOf(SceneObject root) => _roots.IndexOf(root);
    public override string ToString() => Name;
}

public sealed partial class SceneObject
{
    internal void SetScene(Scene? scene)
    {
        if (Scene == scene) return;
        Scene = scene;
        for (var i = 0; i < Transform.Count; i++) Transform[i].Object.SetScene(scene);
    }
}
