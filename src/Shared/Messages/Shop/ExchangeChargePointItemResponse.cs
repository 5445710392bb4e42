namespace Nexa;

public sealed class ExchangeChargePointItemResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
}
