namespace Nexa;

public sealed record BuyCoinRequest(int Count) : HttpRequest<BuyCoinResponse>;

public sealed class BuyCoinResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
