namespace Nexa;

public sealed record GetFriendListRequest : HttpRequest<GetFriendListResponse>;

public sealed class GetFriendListResponse : SuccessResponse
{
    public FriendListParam[] FriendList { get; set; }

    public sealed class FriendListParam : FriendRow;
}
