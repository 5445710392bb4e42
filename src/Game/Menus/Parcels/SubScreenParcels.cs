using Client.Scenes.Menus;
using Nexa;

namespace Client.Scenes.Parcels;

/// <summary>Leads to a screen within a menu scene, which shares what the scene has loaded.</summary>
public abstract class SubScreenParcel
{
    public SceneLayerMap? LayerMap { get; private set; }
    public ItemKit? ItemKit { get; private set; }
    public UIMenuHeader? Header { get; private set; }

    public void Setup(ModelMenuBase model) => Setup(model.LoadedLayerMap, model.GetItemKit(), model.MenuHeader);
    public void Setup(SceneLayerMap? layerMap, ItemKit? itemKit, UIMenuHeader? header) => (LayerMap, ItemKit, Header) = (layerMap, itemKit, header);
}

/// <param name="id">The challenge whose reward is shown first.</param>
public sealed class ChallengeParcel(long id = 0) : SubScreenParcel
{
    public long ChallengeId { get; } = id;
}

/// <param name="id">The training whose reward is shown first.</param>
public sealed class TrainingParcel(long id = 0) : SubScreenParcel
{
    public long TrainingId { get; } = id;
}

/// <summary>Leads to the gem shop, and from there to one of its products.</summary>
public sealed class GemDialogParcel : SubScreenParcel
{
    /// <param name="defaultShowItemId">The product that is shown at once; 0: none.</param>
    public GemDialogParcel(long defaultShowItemId) => DefaultShowItemId = defaultShowItemId;
    public GemDialogParcel(ModelMenuBase model, long defaultShowItemId) => Setup(model, defaultShowItemId);
    public GemDialogParcel(ItemKit? itemKit, SceneLayerMap? layerMap, UIMenuHeader? header, long defaultShowItemId) =>
        Setup(itemKit, layerMap, header, defaultShowItemId);

    public GetBuyGemListResponse.GemShopListParam? GemShopListParam { get; private set; }
    public long DefaultShowItemId { get; private set; }

    public void Setup(ModelMenuBase model, long defaultShowItemId)
    {
        Setup(model);
        DefaultShowItemId = defaultShowItemId;
    }

    public void Setup(ItemKit? itemKit, SceneLayerMap? layerMap, UIMenuHeader? header, long defaultShowItemId)
    {
        Setup(layerMap, itemKit, header);
        DefaultShowItemId = defaultShowItemId;
    }

    public void SetParam(GetBuyGemListResponse.GemShopListParam? param) => GemShopListParam = param;
}
