/*
 * Each row holds the price, stock and dates of an offer, while what the player receives is listed
 * in PrizeGroup.
 */
namespace Client.DataModel.Tables;

/// <summary>An offer of the exchange.</summary>
public sealed class PrizeExchangeRecord : MasterRecord<int>
{
    /// <summary>
    /// Can match several PrizeGroup rows, so one offer may give several prizes.
    /// </summary>
    public long PrizeGroupId;
    public long ReleaseCondition;
    public int StockCount;
    public int RequiredItemType;
    [Reward("RequiredItemType", "RequiredCount")] public long RequiredItemId;
    public int RequiredCount;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public int PickUpFlag;
    public long CategoryId;
}

public sealed class PrizeExchangeTable : MasterTable<int, PrizeExchangeRecord>;
