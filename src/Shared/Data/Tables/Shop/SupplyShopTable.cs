/*
 * Each row holds a shop's dates, name and image, while its articles are the SupplyShopItemGroup
 * rows that carry the same group number.
 */
namespace Client.DataModel.Tables;

/// <summary>A supply shop.</summary>
public sealed class SupplyShopRecord : MasterRecord<long>
{
    public int SupplyShopItemGroupId;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [TextId] public string Name = "";
    public string Image = "";
    public int SupplyConsumptionType;
}

public sealed class SupplyShopTable : MasterTable<long, SupplyShopRecord>;
