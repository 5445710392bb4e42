using Nexa;

namespace Client.Scenes.FightResult;

/// <summary>Something that a fight dropped.</summary>
public sealed class DropItemData
{
    public int ItemType { get; set; }
    public long ItemId { get; set; }
    public long Count { get; set; }
    /// <summary>Of several fights at once: which one, from 1.</summary>
    public int Index { get; set; }

    /// <summary>From 1; what has none of its own lies in plain paper.</summary>
    public int Rarity => Math.Clamp(GameData.GetItemRarity((Server.Common.gv.ItemType)ItemType, ItemId), 1, 4);

    /// <summary>The fight's own drops, what events add, and what a boss has left.</summary>
    public static DropItemData[] Of(ResultFightResponse answer, bool withBoss) =>
    [
        .. (answer.DropItemList ?? []).Select(Of),
        .. (answer.EventDropItemList ?? []).Select(Of),
        .. (withBoss ? answer.SeasonEventBossRewardResultList ?? [] : []).Select(row => new DropItemData { ItemType = row.Type, ItemId = row.ObjectId, Count = row.Count, Index = 1 }),
    ];

    /// <summary>One of each thing, with the sum.</summary>
    public static DropItemData[] Sum(IEnumerable<DropItemData> drops) =>
        [.. drops.GroupBy(drop => drop.ItemId).Select(same => new DropItemData { ItemType = same.First().ItemType, ItemId = same.Key, Count = same.Sum(drop => drop.Count), Index = same.First().Index })];

    private static DropItemData Of(DropRow row) => new() { ItemType = row.Type != 0 ? row.Type : (int)GameData.ItemObjectIdToItemType(row.ItemId), ItemId = row.ItemId, Count = row.Count, Index = row.Index };
}
