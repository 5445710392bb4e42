namespace Nexa;

public sealed record SyncMyRoomRequest : HttpRequest<SyncMyRoomResponse>;

public sealed class SyncMyRoomResponse : SuccessResponse
{
    public bool IsReceive { get; set; }
    public DateTime AvailableDate { get; set; }
    public int GoodCount { get; set; }
}
