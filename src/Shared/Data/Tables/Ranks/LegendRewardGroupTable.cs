namespace Client.DataModel.Tables;

/// <summary>A reward for a legend stage.</summary>
public sealed class LegendRewardGroupRecord : MasterRecord<long>
{
    [Group("SeasonReward.LegendRewardGroupId")] public int LegendRewardGroupId;
    public int EndStage;
    public bool RecommendFlag;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class LegendRewardGroupTable : MasterTable<long, LegendRewardGroupRecord>;
