namespace Client.DataModel.Tables;

/// <summary>A quest of an event.</summary>
public sealed class EventQuestRecord : MasterRecord<long>
{
    public long EventQuestGroupId;
    public bool DailyResetFlag;
    public int Order;
    [Ref("QuestCondition")] public int Condition;
    public long OpenCondition;
    public long[] SubCondition = new long[5];
    public int Times;
    public long QuestItemGroupId;
    [TextId] public string DispStr = "";
}

public sealed class EventQuestTable : MasterTable<long, EventQuestRecord>;
