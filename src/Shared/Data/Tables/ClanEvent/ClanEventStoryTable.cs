/*
 * Lists chapters with their order, story level and reward; the event's StoryGroupId picks the rows
 * whose GroupId is equal.
 */
namespace Client.DataModel.Tables;

/// <summary>A chapter of an event's story.</summary>
public sealed class ClanEventStoryRecord : MasterRecord<long>
{
    [Group("ClanEvent.StoryGroupId")] public int GroupId;
    public int Order;
    public int StoryLevel;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class ClanEventStoryTable : MasterTable<long, ClanEventStoryRecord>;
