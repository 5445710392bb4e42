/*
 * Each row holds a product's store id, price, dates and stock settings, while its contents are
 * kept apart in PurchaseGroup.
 */
namespace Client.DataModel.Tables;

/// <summary>A product for money. The client only takes its order from here.</summary>
public sealed class GemShopRecord : MasterRecord<int>
{
    public string Platform = "";
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public string ProductId = "";
    public int ProductType;
    public int ExpirationDays;
    public int StockCount;
    public bool IsStockLimited;
    public bool IsStockResetMonthly;
    public int DailyPassId;
    /// <summary>
    /// Matches PurchaseGroup.PurchaseGroupId, where several rows can share the number, so one
    /// product can hold several things.
    /// </summary>
    public int PurchaseGroupId;
    public int Price;
    public int Order;
    [TextId] public string Name = "";
    [TextId] public string Description = "";
}

public sealed class GemShopTable : MasterTable<int, GemShopRecord>;
