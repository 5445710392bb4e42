namespace Nexa;

public sealed class ApprovalFriendResponse : SuccessResponse
{
    public long FriendId { get; set; }
    public int AchievedCountFightersQuest { get; set; }
    public int AchievedCountOtherQuest { get; set; }
}
