namespace Client.DataModel.Tables;

/// <summary>A reward of a quest.</summary>
public sealed class QuestItemRecord : MasterRecord<long>
{
    [Group("Quest.QuestItemGroupId", "EventQuest.QuestItemGroupId")] public long QuestItemGroupId;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class QuestItemTable : MasterTable<long, QuestItemRecord>;
