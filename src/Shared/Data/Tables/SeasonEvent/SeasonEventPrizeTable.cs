/*
 * Several rows with the same PrizeGroupId make up the prizes of one fight.
 */
namespace Client.DataModel.Tables;

/// <summary>A prize of a fight on the board.</summary>
public sealed class SeasonEventPrizeRecord : MasterRecord<long>
{
    [Ref("SeasonEvent")] public long SeasonEventId;
    /// <summary>
    /// Fights and bosses share these numbers, so one used in both tables leads to the same prizes.
    /// </summary>
    [Group("SeasonEventFight.PrizeGroupId", "SeasonEventBoss.PrizeGroupId")] public long PrizeGroupId;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class SeasonEventPrizeTable : MasterTable<long, SeasonEventPrizeRecord>;
