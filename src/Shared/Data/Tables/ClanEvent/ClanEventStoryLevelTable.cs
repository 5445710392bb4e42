/*
 * Lists the story points that each level needs; the event's StoryLevelGroupId picks its set of
 * rows.
 */
namespace Client.DataModel.Tables;

/// <summary>A level of story points.</summary>
public sealed class ClanEventStoryLevelRecord : MasterRecord<long>
{
    [Group("ClanEvent.StoryLevelGroupId")] public int GroupId;
    public int Level;
    public int NeedStoryPoint;
}

public sealed class ClanEventStoryLevelTable : MasterTable<long, ClanEventStoryLevelRecord>;
