using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Limit_Over_Self_Friend_Count, Limit_Over_Target_Friend_Count, Already_Friends, Not_Find_Request)]
public sealed record ApprovalFriendRequest(long FriendId, int Propriety) : HttpRequest<ApprovalFriendResponse>;

public sealed class ApprovalFriendResponse : SuccessResponse
{
    public long FriendId { get; set; }
    public int AchievedCountFightersQuest { get; set; }
    public int AchievedCountOtherQuest { get; set; }
}
