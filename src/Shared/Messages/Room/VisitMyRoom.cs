using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(User_Not_Found, Not_Find_Random_Visit)]
public sealed record VisitMyRoomRequest(long FriendId) : HttpRequest<VisitMyRoomResponse>;

public sealed class VisitMyRoomResponse : SuccessResponse
{
    public UserMyRoomParam? UserMyRoom { get; set; }
    public FriendDataParam? FriendData { get; set; }

    public sealed class UserMyRoomParam : RoomRow;
    public sealed class FriendDataParam : PlayerRow;
}
