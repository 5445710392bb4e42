namespace Nexa;

public sealed class UpdateMyRoomResponse : SuccessResponse
{
    public UserMyRoomParam? UserMyRoom { get; set; }

    public sealed class UserMyRoomParam : RoomRow;
}
