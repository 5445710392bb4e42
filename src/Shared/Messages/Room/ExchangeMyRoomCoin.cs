using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Over_Limit_Possession, Not_Enough_Gem)]
public sealed record ExchangeMyRoomCoinRequest(int Type, long ItemId, long Count) : HttpRequest<ExchangeMyRoomCoinResponse>;

public sealed class ExchangeMyRoomCoinResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
