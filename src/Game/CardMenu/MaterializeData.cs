using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>What a card yields when it is dissolved.</summary>
public sealed class MaterializeData
{
    public MaterializeData(long materializeId, List<ReturnMaterial> returnMaterials) => Setup(materializeId, returnMaterials);

    public MaterializeData(MaterializeRecord record, SpritePool? icons) : this(record.Id, [.. Materials(record, icons)]) { }

    public long MaterializeId { get; private set; }
    public List<ReturnMaterial> ReturnMaterials { get; private set; } = [];

    public long ClanId => Record?.Clan ?? GameData.ClanDataTable?.Records.FirstOrDefault()?.Id ?? 0;
    public int Rarity => Record?.Rarity ?? 1;

    private MaterializeRecord? Record => MaterializeId > 0 ? GameData.MaterializeTable?[MaterializeId] : null;

    private static IEnumerable<ReturnMaterial> Materials(MaterializeRecord record, SpritePool? icons) => record.Type.TakeWhile(type => type > 0)
        .Select((type, i) => new ReturnMaterial(type, record.ItemId[i], icons?.GetItemIconSprite(record.ItemId[i]), record.Count[i]));

    public void Setup(long materializeId, List<ReturnMaterial> returnMaterials) => (MaterializeId, ReturnMaterials) = (materializeId, returnMaterials);

    public void Reset()
    {
        foreach (var material in ReturnMaterials) material.Reset();
        (MaterializeId, ReturnMaterials) = (0, []);
    }
}

public sealed class ReturnMaterial(long type, long itemId, Sprite? itemIcon, int count)
{
    public long Type { get; private set; } = type;
    public long ItemId { get; private set; } = itemId;
    /// <summary>Borrowed from the scene's sprites.</summary>
    public Sprite? ItemIcon { get; private set; } = itemIcon;
    public int Count { get; private set; } = count;

    public void Reset() => (Type, ItemId, ItemIcon, Count) = (0, 0, null, 0);
}
