namespace Nexa;

public sealed record RemoveFriendRequest(long[] FriendId) : HttpRequest<RemoveFriendResponse>;

public sealed class RemoveFriendResponse : SuccessResponse
{
    public long[] FriendId { get; set; }
}
