using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Pack)]
public sealed record ExchangePackTicketRequest(long PackTicketExchangeId, int Count) : HttpRequest<ExchangePackTicketResponse>;

public sealed class ExchangePackTicketResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
