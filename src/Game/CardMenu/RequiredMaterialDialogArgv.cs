namespace Client.Scenes.Menus;

/// <summary>The input of the dialog that shows the total cost of several cards.</summary>
public sealed class RequiredMaterialDialogArgv(SceneLayerMap? layerMap, ItemKit? itemKit, UIMenuHeader? header, IEnumerable<CraftData> craftDataList)
{
    public SceneLayerMap? LayerMap { get; } = layerMap;
    public ItemKit? ItemKit { get; } = itemKit;
    public UIMenuHeader? Header { get; } = header;
    public CraftData TotalCraftData { get; } = new(craftDataList);
    /// <summary>How many of the missing cards can't be crafted.</summary>
    public int Uncraftable { get; init; }
}
