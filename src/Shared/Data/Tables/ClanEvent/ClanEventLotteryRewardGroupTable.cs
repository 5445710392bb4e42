/*
 * Ends a draw's chain with the prizes, grouped by LotteryRewardGroupId.
 */
namespace Client.DataModel.Tables;

/// <summary>A prize of an event's draw.</summary>
public sealed class ClanEventLotteryRewardGroupRecord : MasterRecord<long>
{
    [Group("ClanEventLotteryGroup.LotteryRewardGroupId")] public long LotteryRewardGroupId;
    public int Type;
    /// <summary>
    /// Text here, so it must be parsed before it can match a unit's long Id.
    /// </summary>
    public string UnitId = "";
    public int Count;
}

public sealed class ClanEventLotteryRewardGroupTable : MasterTable<long, ClanEventLotteryRewardGroupRecord>;
