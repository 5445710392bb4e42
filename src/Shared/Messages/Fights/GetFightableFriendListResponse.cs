namespace Nexa;

public sealed class GetFightableFriendListResponse : SuccessResponse
{
    public FriendListParam[] FriendList { get; set; }

    public sealed class FriendListParam : FriendRow;
}
