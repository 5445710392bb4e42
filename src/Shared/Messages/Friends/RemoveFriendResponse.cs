namespace Nexa;

public sealed class RemoveFriendResponse : SuccessResponse
{
    public long[] FriendId { get; set; }
}
