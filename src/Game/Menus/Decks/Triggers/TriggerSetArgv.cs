using Client.Scripts;
using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>The cards whose triggers the player is to choose.</summary>
public sealed class TriggerSetArgv(SceneLayerMap? layerMap, UIMenuHeader? header, ItemKit? itemKit)
{
    public SceneLayerMap? LayerMap { get; } = layerMap;
    public UIMenuHeader? Header { get; } = header;
    public ItemKit? ItemKit { get; } = itemKit;
    public IllustKit? IllustKit => ItemKit?.IllustKit;
    public Dictionary<int, Gesture> Gestures { get; } = [];
    public ModelCard[] Cards { get; private set; } = [];
    /// <summary>The guide opens it. Who comes back by himself is free to choose.</summary>
    public bool IsLesson { get; init; }

    public void Setup(ModelCard[] cards) => Cards = cards;
}

/// <summary>The screen that takes the chosen triggers, by card.</summary>
public interface ITriggerSet
{
    void UpdateTriggerSet(Dictionary<long, TriggerId> cards);
}
