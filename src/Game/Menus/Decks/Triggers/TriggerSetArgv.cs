using Client.Scripts;
using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>The cards whose triggers the player chooses.</summary>
public sealed class TriggerSetArgv(SceneLayerMap? layerMap, UIMenuHeader? header, ItemKit? itemKit)
{
    public SceneLayerMap? LayerMap { get; } = layerMap;
    public UIMenuHeader? Header { get; } = header;
    public ItemKit? ItemKit { get; } = itemKit;
    public IllustKit? IllustKit => ItemKit?.IllustKit;
    public Dictionary<int, Gesture> Gestures { get; } = [];
    public ModelCard[] Cards { get; private set; } = [];
    /// <summary>Opened by the guide. A player who returns on their own is free to choose.</summary>
    public bool IsLesson { get; init; }

    public void Setup(ModelCard[] cards) => Cards = cards;
}

/// <summary>The screen that receives the chosen triggers, by card.</summary>
public interface ITriggerSet
{
    void UpdateTriggerSet(Dictionary<long, TriggerId> cards);
}
