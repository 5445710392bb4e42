namespace Nexa;

public sealed class GetFriendRequestSentListResponse : SuccessResponse
{
    public long[] FriendId { get; set; }
}
