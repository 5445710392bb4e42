namespace Nexa;

public sealed record GetMyRoomRequest : HttpRequest<GetMyRoomResponse>;

public sealed class GetMyRoomResponse : SuccessResponse
{
    public UserMyRoomParam? UserMyRoom { get; set; }
    public UserMySetListParam[] UserMySetList { get; set; }
    public bool IsReceive { get; set; }
    public DateTime AvailableDate { get; set; }
    public int GoodCount { get; set; }

    public sealed class UserMyRoomParam : RoomRow;
    public sealed class UserMySetListParam : RoomSetRow;
}
