namespace Client.DataModel.Tables;

/// <summary>A quest.</summary>
public sealed class QuestRecord : MasterRecord<long>
{
    public int Category;
    public int Order;
    [Ref("QuestCondition")] public int Condition;
    public long OpenCondition;
    public long[] SubCondition = new long[5];
    public int Times;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public long QuestItemGroupId;
    [TextId] public string DispStr = "";
}

public sealed class QuestTable : MasterTable<long, QuestRecord>;
