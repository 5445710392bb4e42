using Nexa;

namespace Server.Request;

/// <summary>Friends.</summary>
public static partial class WebAPI
{
    public static GetFriendListResponse parseGvGetFriendListResponse(GetFriendListResponse response) =>
        Keep(response, player => player.setFriendList(response.FriendList));

    public static GetFriendRequestListResponse parseGvGetFriendRequestListResponse(GetFriendRequestListResponse response) => Keep(response, player =>
        player.setFriendRequestList(response.FriendList));

    public static ApprovalFriendResponse parseGvApprovalFriendResponse(ApprovalFriendResponse response) => Keep(response, player =>
    {
        player.removeFriendRequestList(response.FriendId);
        player.KeepAchieved(response.AchievedCountFightersQuest, response.AchievedCountOtherQuest);
    });

    public static RemoveFriendResponse parseGvRemoveFriendResponse(RemoveFriendResponse response) =>
        Keep(response, player => player.removeFriendList(response.FriendId));
}
