namespace Client.DataModel.Tables;

/// <summary>The rewards of a kind of season.</summary>
public sealed class SeasonRewardRecord : MasterRecord<long>
{
    [Group("Season.SeasonRewardId")] public int SeasonRewardId;
    public int ShpRewardGroupId;
    public int LegendRewardGroupId;
    public int RankingRewardGroupId;
}

public sealed class SeasonRewardTable : MasterTable<long, SeasonRewardRecord>;
