namespace Client.Scenes.Menus;

public sealed class SceneLayerMapPair : InspectableKvp<string, SceneLayerBase>;

/// <summary>The screens that a menu scene has loaded so far, by name.</summary>
public sealed class SceneLayerMap : InspectableMap<string, SceneLayerBase, SceneLayerMapPair>
{
    /// <summary>A name that is taken keeps its screen, unless that screen was destroyed.</summary>
    public void AddDicitionary(IReadOnlyDictionary<string, SceneLayerBase> layers)
    {
        foreach (var (name, layer) in layers)
            if (this[name] == null) SetValue(name, layer);
    }
}
