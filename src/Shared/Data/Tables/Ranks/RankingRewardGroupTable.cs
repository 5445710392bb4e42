namespace Client.DataModel.Tables;

/// <summary>A reward for a place in the season's ranking.</summary>
public sealed class RankingRewardGroupRecord : MasterRecord<long>
{
    [Group("SeasonReward.RankingRewardGroupId")] public int RankingRewardGroupId;
    public int MaxRank;
    public int MinRank;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class RankingRewardGroupTable : MasterTable<long, RankingRewardGroupRecord>;
