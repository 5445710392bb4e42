namespace Nexa;

public sealed record BuyGemCompleteRequest(string? StoreResult, string? TransactionID, string? Payload) : HttpRequest<BuyGemCompleteResponse>;

public sealed class BuyGemCompleteResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public long PurchaseAmountTotal { get; set; }
    public long PurchaseAmountPresentMonth { get; set; }
    public long PurchaseAmountLastMonth { get; set; }
    public long PurchaseAmountMonthBeforeLast { get; set; }
    public bool IsActiveDailyPass { get; set; }
    public DateTime DailyPassLimitDate { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
