using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Over_Limit_Possession, Not_Enough_Coin, Not_Enough_Gem, Already_Finished_Event)]
public sealed record BuyMyRoomItemRequest(long MyRoomShopId, long Count, bool IsDiscount) : HttpRequest<BuyMyRoomItemResponse>;

public sealed class BuyMyRoomItemResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
