using Nexa;

namespace Client.Scenes.FightResult;

/// <summary>Something that a fight dropped.</summary>
public sealed class DropItemData
{
    public int ItemType { get; set; }
    public long ItemId { get; set; }
    public long Count { get; set; }
    /// <summary>The number of the fight, from 1, where several are shown at once.</summary>
    public int Index { get; set; }

    /// <summary>How rare an item is according to a clan event, which has its own rarities; null elsewhere.</summary>
    public int? BoxRarity { get; set; }

    /// <summary>How rare the item is, from 1; items without a rarity come in plain paper.</summary>
    public int Rarity => Math.Clamp(BoxRarity ?? GameData.GetItemRarity((Server.Common.gv.ItemType)ItemType, ItemId), 1, 4);

    /// <summary>The fight's own drops, those that events add, and a boss's.</summary>
    public static DropItemData[] Of(ResultFightResponse answer, bool withBoss) =>
    [
        .. (answer.DropItemList ?? []).Select(drop => Of(drop, answer)),
        .. (answer.EventDropItemList ?? []).Select(drop => Of(drop, answer)),
        .. (withBoss ? answer.SeasonEventBossRewardResultList ?? [] : [])
            .Select(row => new DropItemData { ItemType = row.Type, ItemId = row.ObjectId, Count = row.Count, Index = 1 }),
    ];

    /// <summary>Each item once, with the sum of its counts.</summary>
    public static DropItemData[] Sum(IEnumerable<DropItemData> drops) =>
        [.. drops.GroupBy(drop => drop.ItemId).Select(same => new DropItemData
        {
            ItemType = same.First().ItemType,
            ItemId = same.Key,
            Count = same.Sum(drop => drop.Count),
            Index = same.First().Index,
            BoxRarity = same.First().BoxRarity,
        })];

    private static DropItemData Of(DropRow row, ResultFightResponse answer) => new()
    {
        BoxRarity = BoxRarityOf(row, answer),
        ItemType = row.Type != 0 ? row.Type : (int)GameData.ItemObjectIdToItemType(row.ItemId),
        ItemId = row.ItemId,
        Count = row.Count,
        Index = row.Index,
    };

    private static int? BoxRarityOf(DropRow row, ResultFightResponse answer)
    {
        if (answer.ClanEventGradeList is not [var grade, ..] || GameData.ClanEventFightDeckTable?[grade.ClanEventFightDeckId] is not { } fought) return null;
        var drops = GameData.ClanEventDropItemTable?.Records;
        return drops?.Find(drop => drop.DropItemId == fought.DropItemId && drop.ItemId == row.ItemId && drop.Count == row.Count)?.BoxRarity ?? 1;
    }
}
