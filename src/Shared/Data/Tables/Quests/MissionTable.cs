namespace Client.DataModel.Tables;

/// <summary>A mission within a fight.</summary>
public sealed class MissionRecord : MasterRecord<long>
{
    public int Condition;
    public long[] SubCondition = new long[5];
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class MissionTable : MasterTable<long, MissionRecord>;
