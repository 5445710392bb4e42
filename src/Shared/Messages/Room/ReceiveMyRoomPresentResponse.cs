namespace Nexa;

public sealed class ReceiveMyRoomPresentResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public bool IsReceive { get; set; }
    public DateTime AvailableDate { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
