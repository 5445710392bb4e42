using Client.Scenes.Menus;

namespace Client.Scenes.Parcels;

/// <summary>To a screen within a menu scene, which shares what the scene has loaded.</summary>
public abstract class SubScreenParcel
{
    public SceneLayerMap? LayerMap { get; private set; }
    public ItemKit? ItemKit { get; private set; }
    public UIMenuHeader? Header { get; private set; }

    public void Setup(ModelMenuBase model) => Setup(model.LoadedLayerMap, model.GetItemKit(), model.MenuHeader);
    public void Setup(SceneLayerMap? layerMap, ItemKit? itemKit, UIMenuHeader? header) => (LayerMap, ItemKit, Header) = (layerMap, itemKit, header);
}

/// <param name="id">Whose reward is looked at first.</param>
public sealed class ChallengeParcel(long id = 0) : SubScreenParcel
{
    public long ChallengeId { get; } = id;
}

/// <param name="id">Whose reward is looked at first.</param>
public sealed class TrainingParcel(long id = 0) : SubScreenParcel
{
    public long TrainingId { get; } = id;
}
