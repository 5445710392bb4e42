namespace Client.DataModel.Tables;

/// <summary>A reward for season points.</summary>
public sealed class ShpRewardGroupRecord : MasterRecord<long>
{
    [Group("SeasonReward.ShpRewardGroupId")] public int ShpRewardGroupId;
    public int Points;
    public bool RecommendFlag;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class ShpRewardGroupTable : MasterTable<long, ShpRewardGroupRecord>;
