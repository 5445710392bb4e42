/*
 * Offers are grouped by ChargePointExchangeGroupId, which a Gacha row names, and each sets a
 * required item against a prize.
 */
namespace Client.DataModel.Tables;

/// <summary>What charge points buy.</summary>
public sealed class ChargePointExchangeRecord : MasterRecord<long>
{
    [Group("Gacha.ChargePointExchangeGroupId")] public long ChargePointExchangeGroupId;
    public int RequiredItemType;
    /// <summary>
    /// Names its own type and count columns, so the price isn't mixed up with the prize.
    /// </summary>
    [Reward("RequiredItemType", "RequiredCount")] public long RequiredItemId;
    public int RequiredCount;
    public int PrizeItemType;
    [Reward("PrizeItemType", "PrizeCount")] public long PrizeItemId;
    public int PrizeCount;
}

public sealed class ChargePointExchangeTable : MasterTable<long, ChargePointExchangeRecord>;
