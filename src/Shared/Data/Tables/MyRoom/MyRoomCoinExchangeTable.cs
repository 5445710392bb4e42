namespace Client.DataModel.Tables;

/// <summary>How many coins a gem buys.</summary>
public sealed class MyRoomCoinExchangeRecord : MasterRecord<int>
{
    public int Type;
    [Reward] public long ItemId;
    public int Count;
    public int RequiredType;
    [Reward("RequiredType", "RequiredCount")] public long RequiredItemId;
    public int RequiredCount;
}

public sealed class MyRoomCoinExchangeTable : MasterTable<int, MyRoomCoinExchangeRecord>;
