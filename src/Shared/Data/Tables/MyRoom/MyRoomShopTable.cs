namespace Client.DataModel.Tables;

/// <summary>An entry of the furniture shop.</summary>
public sealed class MyRoomShopRecord : MasterRecord<long>
{
    public int Type;
    /// <summary>A piece or a figure.</summary>
    public long FurnitureId;
    public int StockCount;
    public bool LimitedFlag;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [Reward("ConsumptionItemType", "ConsumptionCount")] public long ConsumptionItemId;
    public int ConsumptionItemType;
    public int ConsumptionCount;
}

public sealed class MyRoomShopTable : MasterTable<long, MyRoomShopRecord>;
