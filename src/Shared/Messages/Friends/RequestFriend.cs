using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(User_Not_Found, Limit_Over_Self_Friend_Count, Limit_Over_Target_Friend_Count, Already_Friends)]
public sealed record RequestFriendRequest(long FriendId) : HttpRequest<RequestFriendResponse>;

public sealed class RequestFriendResponse : SuccessResponse
{
    /// <summary>The other player had already asked: they are friends now.</summary>
    public bool IsFriend { get; set; }
}
