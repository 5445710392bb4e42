using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Already_Finished_Event, Over_Limit_Possession)]
public sealed record ExchangeChargePointItemRequest(long ChargePointExchangeId, int Count) : HttpRequest<ExchangeChargePointItemResponse>;

public sealed class ExchangeChargePointItemResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
}
