namespace Client.Scenes.Fight;

/// <summary>The screens that the scene has loaded, and which one has the player's attention.</summary>
public sealed partial class ModelFight
{
    private SceneLayerBase? _focusedLayer;

    /// <summary>By scene name, like "Fight_Menu".</summary>
    public Dictionary<string, SceneLayerBase> LoadedLayers { get; } = [];
    public SceneLayerBase? OverlayLayer => null;
    public SceneLayerBase? FocusedLayer => OverlayLayer != null ? OverlayLayer : _focusedLayer == null ? null : _focusedLayer;
    /// <summary>Guides through a tutorial, or lets the fighters talk.</summary>
    public SceneLayerBase? AdditionalDisplayLayer { get; private set; }
    /// <summary>Off: the scene's own procedures stand still.</summary>
    public bool TickEnabled { get; set; } = true;

    public T? GetLayer<T>(string name) where T : SceneLayerBase => LoadedLayers.GetValueOrDefault(name) as T;
    public void SetFocusLayer(SceneLayerBase? layer) => _focusedLayer = layer;
    public void SetAdditionalDisplayLayer(SceneLayerBase? layer) => AdditionalDisplayLayer = layer;
    public void EnqueueOverlay(OverlayRequest request) => NotBuilt.Answer();
}
