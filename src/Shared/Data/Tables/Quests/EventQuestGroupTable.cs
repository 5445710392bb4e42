namespace Client.DataModel.Tables;

/// <summary>The days of an event's quests.</summary>
public sealed class EventQuestGroupRecord : MasterRecord<long>
{
    [Group("EventQuest.EventQuestGroupId")] public long EventQuestGroupId;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public string EventQuestBanner = "";
}

public sealed class EventQuestGroupTable : MasterTable<long, EventQuestGroupRecord>;
