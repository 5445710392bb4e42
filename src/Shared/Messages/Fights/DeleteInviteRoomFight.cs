using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(User_Not_Found)]
public sealed record DeleteInviteRoomFightRequest(long FriendId) : HttpRequest<DeleteInviteRoomFightResponse>;

public sealed class DeleteInviteRoomFightResponse : SuccessResponse
{
    public long FriendId { get; set; }
}
