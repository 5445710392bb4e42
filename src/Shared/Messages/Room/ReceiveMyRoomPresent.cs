using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Receive_Present)]
public sealed record ReceiveMyRoomPresentRequest : HttpRequest<ReceiveMyRoomPresentResponse>;

public sealed class ReceiveMyRoomPresentResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public bool IsReceive { get; set; }
    public DateTime AvailableDate { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
