namespace Client.DataModel.Tables;

/// <summary>A quest that a day may bring.</summary>
public sealed class DailyQuestRecord : MasterRecord<long>
{
    public int DailyCategory;
    [Ref("Quest")] public long QuestId;
    public int Probability;
}

public sealed class DailyQuestTable : MasterTable<long, DailyQuestRecord>;
