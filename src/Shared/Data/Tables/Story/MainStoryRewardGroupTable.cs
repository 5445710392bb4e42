namespace Client.DataModel.Tables;

/// <summary>What the first clearing of an episode gives.</summary>
public sealed class MainStoryRewardGroupRecord : MasterRecord<long>
{
    [Group("MainStoryData.RewordGroupId")] public long RewordGroupId;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class MainStoryRewardGroupTable : MasterTable<long, MainStoryRewardGroupRecord>;
