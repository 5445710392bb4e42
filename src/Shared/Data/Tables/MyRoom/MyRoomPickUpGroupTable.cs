namespace Client.DataModel.Tables;

/// <summary>An entry of the shop's selection.</summary>
public sealed class MyRoomPickUpGroupRecord : MasterRecord<long>
{
    [Group("MyRoomPickUp.PickUpGroupId")] public long PickUpGroupId;
    [Ref("MyRoomShop")] public long MyRoomShopId;
    public bool RepriceFlag;
    public int DiscountStockCount;
    [Reward("ConsumptionItemType", "ConsumptionCount")] public long ConsumptionItemId;
    public int ConsumptionItemType;
    public int ConsumptionCount;
}

public sealed class MyRoomPickUpGroupTable : MasterTable<long, MyRoomPickUpGroupRecord>;
