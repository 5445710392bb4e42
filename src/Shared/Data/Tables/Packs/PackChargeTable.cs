namespace Client.DataModel.Tables;

/// <summary>A reward for charge points.</summary>
public sealed class PackChargeRecord : MasterRecord<long>
{
    public long PackChargeGroupId;
    public int ChargeLevel;
    public int ChargePoint;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class PackChargeTable : MasterTable<long, PackChargeRecord>;
