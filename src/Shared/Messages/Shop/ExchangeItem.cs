using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(
    Already_Finished_Event, Over_Limit_Possession, Not_Enough_Gem, Not_Enough_Stamina,
    Not_Enough_Coin, Not_Enough_Material, Not_Enough_Item, Not_Exist_Master)]
public sealed record ExchangeItemRequest(long PrizeExchangeId, int Count) : HttpRequest<ExchangeItemResponse>;

public sealed class ExchangeItemResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
}
