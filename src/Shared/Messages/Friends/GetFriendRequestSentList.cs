namespace Nexa;

public sealed record GetFriendRequestSentListRequest : HttpRequest<GetFriendRequestSentListResponse>;

public sealed class GetFriendRequestSentListResponse : SuccessResponse
{
    public long[] FriendId { get; set; }
}
