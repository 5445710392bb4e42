/*
 * Forms the middle of a draw's chain: rows with one LotteryGroupId carry the probabilities, and
 * LotteryRewardGroupId leads to the prizes.
 */
namespace Client.DataModel.Tables;

/// <summary>The odds of an event's draw.</summary>
public sealed class ClanEventLotteryGroupRecord : MasterRecord<long>
{
    [Group("ClanEventGachaGroup.LotteryGroupId")] public long LotteryGroupId;
    public long LotteryRewardGroupId;
    public int Probability;
}

public sealed class ClanEventLotteryGroupTable : MasterTable<long, ClanEventLotteryGroupRecord>;
