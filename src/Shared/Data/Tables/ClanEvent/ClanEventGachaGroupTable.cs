/*
 * Begins the chain of a draw: the event's GachaGroupId picks rows here, and LotteryGroupId leads
 * on to the odds.
 */
namespace Client.DataModel.Tables;

/// <summary>What an event's draw draws from.</summary>
public sealed class ClanEventGachaGroupRecord : MasterRecord<long>
{
    [Group("ClanEvent.GachaGroupId")] public long GachaGroupId;
    public long LotteryGroupId;
    public int LotteryCount;
}

public sealed class ClanEventGachaGroupTable : MasterTable<long, ClanEventGachaGroupRecord>;
