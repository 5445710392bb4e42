namespace Client.DataModel.Tables;

/// <summary>The odds of a draw.</summary>
public sealed class LotteryGroupRecord : MasterRecord<long>
{
    [Group("GachaDataGroup.LotteryGroupId")] public long LotteryGroupId;
    public long LotteryRewardGroupId;
    public int Probability;
}

public sealed class LotteryGroupTable : MasterTable<long, LotteryGroupRecord>;
