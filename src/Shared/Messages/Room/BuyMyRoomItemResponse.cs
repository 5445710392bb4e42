namespace Nexa;

public sealed class BuyMyRoomItemResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
