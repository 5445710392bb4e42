using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(User_Not_Found)]
public sealed record SendInviteRoomFightRequest(long FriendId, string? RoomId) : HttpRequest<SendInviteRoomFightResponse>;

public sealed class SendInviteRoomFightResponse : SuccessResponse;
