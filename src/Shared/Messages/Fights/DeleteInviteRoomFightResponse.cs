namespace Nexa;

public sealed class DeleteInviteRoomFightResponse : SuccessResponse
{
    public long FriendId { get; set; }
}
