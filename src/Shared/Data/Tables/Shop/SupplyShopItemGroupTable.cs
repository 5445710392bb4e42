/*
 * Articles with the same SupplyShopItemGroupId fill one shop, and each has its own
 * ConsumptionCount beside the Count of the item.
 */
namespace Client.DataModel.Tables;

/// <summary>An article of a supply shop.</summary>
public sealed class SupplyShopItemGroupRecord : MasterRecord<long>
{
    [Group("SupplyShop.SupplyShopItemGroupId")] public long SupplyShopItemGroupId;
    public int Type;
    [Reward] public long ItemId;
    public long ConsumptionCount;
    public int Count;
}

public sealed class SupplyShopItemGroupTable : MasterTable<long, SupplyShopItemGroupRecord>;
