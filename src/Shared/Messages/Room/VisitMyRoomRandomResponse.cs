namespace Nexa;

public sealed class VisitMyRoomRandomResponse : SuccessResponse
{
    public UserMyRoomParam? UserMyRoom { get; set; }
    public FriendDataParam? FriendData { get; set; }

    public sealed class UserMyRoomParam : RoomRow;
    public sealed class FriendDataParam : PlayerRow;
}
