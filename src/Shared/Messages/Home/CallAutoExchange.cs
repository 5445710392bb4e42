namespace Nexa;

public sealed record CallAutoExchangeRequest : HttpRequest<CallAutoExchangeResponse>;

public sealed class CallAutoExchangeResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
