namespace Nexa;

public sealed class ExchangePackTicketResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
