namespace Nexa;

public sealed record GetFriendRequestListRequest : HttpRequest<GetFriendRequestListResponse>;

public sealed class GetFriendRequestListResponse : SuccessResponse
{
    public FriendListParam[] FriendList { get; set; }

    public sealed class FriendListParam : FriendRow;
}
