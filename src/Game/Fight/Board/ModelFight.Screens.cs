namespace Client.Scenes.Fight;

/// <summary>The screens that the scene has loaded, and which one has the player's attention.</summary>
public sealed partial class ModelFight
{
    private SceneLayerBase? _focusedLayer;

    /// <summary>By scene name, like "Fight_Menu".</summary>
    public Dictionary<string, SceneLayerBase> LoadedLayers { get; } = [];
    [Scene] public OverlayController? OverlayController;
    /// <summary>The zone view or the like that is open over the board.</summary>
    public SceneLayerBase? OverlayLayer => OverlayController?.CurrentLayer;
    /// <summary>Another one is waiting, so the open one closes itself.</summary>
    public bool OverlayRequested => OverlayController?.Requested == true;
    public SceneLayerBase? MenuLayer => GetLayer<SceneLayerBase>("Fight_Menu");
    public bool MenuEnabled { get; private set; }
    /// <summary>The player is looking at something else, and nothing in the fight may burst in over it.</summary>
    public bool IsBoardCovered => MenuEnabled || OverlayLayer != null;

    /// <summary>The screen that ticks and gets the touches: the menu, otherwise what is open over the board, otherwise the one last given the focus.</summary>
    public SceneLayerBase? FocusedLayer
    {
        get
        {
            if (MenuEnabled) return MenuLayer;
            return OverlayLayer != null ? OverlayLayer : _focusedLayer == null ? null : _focusedLayer;
        }
    }

    /// <summary>Guides through a tutorial, or lets the fighters talk.</summary>
    public SceneLayerBase? AdditionalDisplayLayer { get; private set; }
    /// <summary>False: the scene's own procedures stand still.</summary>
    public bool TickEnabled { get; set; } = true;

    public T? GetLayer<T>(string name) where T : SceneLayerBase => LoadedLayers.GetValueOrDefault(name) as T;
    public void SetFocusLayer(SceneLayerBase? layer) => _focusedLayer = layer;
    public void SetAdditionalDisplayLayer(SceneLayerBase? layer) => AdditionalDisplayLayer = layer;
    public void RemoveLayer(SceneLayerBase? layer)
    {
        if (layer != null) LoadedLayers.Remove(layer.Name);
    }

    public void EnqueueOverlay(OverlayRequest request) => OverlayController?.Enqueue(request);
    public OverlayRequest DequeueOverlay() => OverlayController?.Dequeue() ?? default;

    /// <summary>The menu also closes itself with this.</summary>
    public void SetMenuEnable(bool value)
    {
        if (MenuEnabled == value || value && MenuLayer == null) return;
        MenuEnabled = value;
        if (value) MenuLayer?.Initialize([this]);
    }
}
