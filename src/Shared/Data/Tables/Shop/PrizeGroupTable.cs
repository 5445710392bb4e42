/*
 * Rows with the same PrizeGroupId are given by one offer, and offers that carry the same number
 * share them.
 */
namespace Client.DataModel.Tables;

/// <summary>A prize of an offer.</summary>
public sealed class PrizeGroupRecord : MasterRecord<int>
{
    [Group("PrizeExchange.PrizeGroupId")] public long PrizeGroupId;
    public int PrizeItemType;
    [Reward("PrizeItemType", "PrizeCount")] public long PrizeItemId;
    public int PrizeCount;
}

public sealed class PrizeGroupTable : MasterTable<int, PrizeGroupRecord>;
