using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>The crafting cost of one card, or of several together.</summary>
public sealed class CraftData
{
    public CraftData(long craftId, List<RequiredMaterial> requiredMaterials) => (CraftId, RequiredMaterials) = (craftId, requiredMaterials);

    /// <summary>The total: each material once, in the order of first appearance. The individual costs stay unchanged.</summary>
    public CraftData(IEnumerable<CraftData> craftDataList)
    {
        foreach (var material in craftDataList.SelectMany(cost => cost.RequiredMaterials))
        {
            if (RequiredMaterials.Find(own => own.ItemId == material.ItemId) is { } known) known.AddData(material);
            else RequiredMaterials.Add(new(material.ItemId, material.ItemIcon, material.RequiredCount));
        }
    }

    public CraftData(CraftRecord record, SpritePool? icons) : this(record.Id, [.. Materials(record, icons)]) { }

    /// <summary>0 for a total.</summary>
    public long CraftId { get; }
    public List<RequiredMaterial> RequiredMaterials { get; } = [];

    public long ClanId => Record?.ClanId ?? GameData.ClanDataTable?.Records.FirstOrDefault()?.Id ?? 0;
    public bool IsSp => Record?.SpCard ?? false;
    public int Rarity => Record?.Rarity ?? 1;

    private CraftRecord? Record => CraftId > 0 ? GameData.CraftTable?[CraftId] : null;

    private static IEnumerable<RequiredMaterial> Materials(CraftRecord record, SpritePool? icons) => record.Type.TakeWhile(type => type > 0)
        .Select((_, i) => new RequiredMaterial(record.ItemId[i], icons?.GetItemIconSprite(record.ItemId[i]), record.Count[i]));

    public void Reset()
    {
        foreach (var material in RequiredMaterials) material.Reset();
        RequiredMaterials.Clear();
    }
}

public sealed class RequiredMaterial(long itemId, Sprite? itemIcon, int requiredCount)
{
    public long ItemId { get; } = itemId;
    /// <summary>Borrowed from the scene's sprites.</summary>
    public Sprite? ItemIcon { get; private set; } = itemIcon;
    public int RequiredCount { get; private set; } = requiredCount;

    public void AddData(RequiredMaterial other)
    {
        if (other.ItemId == ItemId) RequiredCount += other.RequiredCount;
    }

    public void Reset() => ItemIcon = null;
}
