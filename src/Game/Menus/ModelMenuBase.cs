namespace Client.Scenes.Menus;

/// <summary>What all screens of a menu scene share.</summary>
public partial class ModelMenuBase : SceneModel
{
    /// <summary>The tab of the home scene from which a screen was entered.</summary>
    public enum HomeTopScene { None, Home, Fight, Card, Shop, MyRoom }

    private ItemKit? _itemKit;

    public SceneLayerMap LoadedLayerMap { get; } = new();
    public UIMenuHeader? MenuHeader { get; set; }

    public ItemKit GetItemKit() => _itemKit ??= new();
}

public sealed class SceneLayerMapPair : InspectableKvp<string, SceneLayerBase>;

/// <summary>The screens that a menu scene has loaded so far, by name.</summary>
public sealed class SceneLayerMap : InspectableMap<string, SceneLayerBase, SceneLayerMapPair>;

/// <summary>Views of items, shared by a scene's screens.</summary>
public sealed partial class ItemKit;

/// <summary>The bar above menu screens.</summary>
public partial class UIMenuHeader : Component;
