namespace Nexa;

public sealed record ReceiveEmblemRequest : HttpRequest<ReceiveEmblemResponse>;

public sealed class ReceiveEmblemResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
