namespace Client.Scenes.Menus;

/// <summary>The input of the dialog that crafts all missing cards of a deck.</summary>
/// <param name="others">How many of them can't be crafted.</param>
public sealed class BulkCraftDialogArgv(SceneLayerMap? layerMap, ItemKit? itemKit, UIMenuHeader? header, List<CraftData> craftData, int others)
{
    public SceneLayerMap? LayerMap { get; set; } = layerMap;
    public ItemKit? ItemKit { get; set; } = itemKit;
    public UIMenuHeader? Header { get; set; } = header;
    /// <summary>One entry for each copy.</summary>
    public List<CraftData> CraftData { get; set; } = craftData;
    public int Others { get; } = others;
    public bool ContainsNotCraftCard => Others > 0;

    public void Reset()
    {
        foreach (var cost in CraftData) cost.Reset();
        CraftData.Clear();
        LayerMap = null;
    }
}

/// <summary>The input of the dialog that dissolves a card.</summary>
public sealed class MaterializeDialogArgv(SceneLayerMap? layerMap, ItemKit? itemKit, UIMenuHeader? header, MaterializeData? materializeData)
{
    public SceneLayerMap? LayerMap { get; set; } = layerMap;
    public ItemKit? ItemKit { get; set; } = itemKit;
    public UIMenuHeader? Header { get; set; } = header;
    public MaterializeData? MaterializeData { get; set; } = materializeData;
    /// <summary>The card, and how many copies of it there are.</summary>
    public ModelCard? Card { get; init; }

    public void Reset()
    {
        MaterializeData?.Reset();
        (LayerMap, MaterializeData) = (null, null);
    }
}
