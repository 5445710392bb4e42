using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(User_Not_Found, Not_Find_Random_Visit)]
public sealed record VisitMyRoomRandomRequest : HttpRequest<VisitMyRoomRandomResponse>;

public sealed class VisitMyRoomRandomResponse : SuccessResponse
{
    public UserMyRoomParam? UserMyRoom { get; set; }
    public FriendDataParam? FriendData { get; set; }

    public sealed class UserMyRoomParam : RoomRow;
    public sealed class FriendDataParam : PlayerRow;
}
