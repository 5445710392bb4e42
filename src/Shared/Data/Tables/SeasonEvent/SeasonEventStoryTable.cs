/*
 * Chapters are joined by StoryGroupId, which SeasonEvent names, while SeasonEventOpen.FirstStoryId
 * points at a single chapter by its row id.
 */
namespace Client.DataModel.Tables;

/// <summary>A chapter of the board's story.</summary>
public sealed class SeasonEventStoryRecord : MasterRecord<long>
{
    [Group("SeasonEvent.StoryGroupId")] public long StoryGroupId;
    public int ReleaseCondition;
    public int SubCondition;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class SeasonEventStoryTable : MasterTable<long, SeasonEventStoryRecord>;
