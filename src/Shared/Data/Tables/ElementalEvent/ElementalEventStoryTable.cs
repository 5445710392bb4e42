/*
 * Lists story chapters with their rewards.
 */
namespace Client.DataModel.Tables;

/// <summary>A chapter of the event's story.</summary>
public sealed class ElementalEventStoryRecord : MasterRecord<long>
{
    /// <summary>
    /// Its mark ties it to the event's Id, so compare it with that.
    /// </summary>
    [Group("ElementalEvent.Id")] public long StoryGroupId;
    public long FightLevelId;
    public byte PlayType;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class ElementalEventStoryTable : MasterTable<long, ElementalEventStoryRecord>;
