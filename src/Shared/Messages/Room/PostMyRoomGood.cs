using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(User_Not_Found)]
public sealed record PostMyRoomGoodRequest(long FriendId) : HttpRequest<PostMyRoomGoodResponse>;

public sealed class PostMyRoomGoodResponse : SuccessResponse
{
    public long FriendId { get; set; }
    public int GoodCount { get; set; }
}
