namespace Nexa;

public sealed record GetFightableFriendListRequest(string? RoomId) : HttpRequest<GetFightableFriendListResponse>;

public sealed class GetFightableFriendListResponse : SuccessResponse
{
    public FriendListParam[] FriendList { get; set; }

    public sealed class FriendListParam : FriendRow;
}
