namespace Client.Scenes.Menus;

/// <summary>What a deck can wear, and what has been chosen.</summary>
public sealed class SupplyChangeArgv(SceneLayerMap? layerMap, ItemKit? itemKit)
{
    public SceneLayerMap? LayerMap { get; } = layerMap;
    public ItemKit? ItemKit { get; } = itemKit;
    public SpritePool? SpritePool => ItemKit?.SpritePool;

    /// <summary>The ids in each drawer, by <see cref="SupplyCategory"/>; the next property holds what is chosen there.</summary>
    public long[][] Ids { get; } = [[], [], []];
    public int[] SelectedIndexes { get; } = new int[3];
    /// <summary>The tab shown first.</summary>
    public SupplyCategory DefaultSelectedSupplyCategory { get; private set; }

    public long[] SkinIds => Ids[(int)SupplyCategory.Skin];
    public long[] SleeveIds => Ids[(int)SupplyCategory.Sleeve];
    public long[] FightBgIds => Ids[(int)SupplyCategory.FightBG];
    public int SelectedSkinIndex => SelectedIndexes[(int)SupplyCategory.Skin];
    public int SelectedSleeveIndex => SelectedIndexes[(int)SupplyCategory.Sleeve];
    public int SelectedFightBgIndex => SelectedIndexes[(int)SupplyCategory.FightBG];
    public long SelectedSkinId => SkinIds.ElementAtOrDefault(SelectedSkinIndex);
    public long SelectedSleeveId => SleeveIds.ElementAtOrDefault(SelectedSleeveIndex);
    public long SelectedFightBgId => FightBgIds.ElementAtOrDefault(SelectedFightBgIndex);
    public Sprite? SelectedSleeve => SpritePool?[GameData.SleeveIdToSleeveThumbnailAssetName(SelectedSleeveId)];
    public Sprite? SelectedFightBg => SpritePool?[GameData.FightBgIdToFightBgThumbnailAssetName(SelectedFightBgId)];

    public void SetIds(SupplyCategory category, long[] ids) => Ids[(int)category] = ids;
    public void SetDefaultSelectedCategory(SupplyCategory category) => DefaultSelectedSupplyCategory = category;
    public void SetSelected(SupplyCategory category, int index) => SelectedIndexes[(int)category] = index;
    /// <summary>An unknown id selects the first one.</summary>
    public void SetSelected(SupplyCategory category, long id) => SetSelected(category, Math.Max(0, Array.IndexOf(Ids[(int)category], id)));
}
