using Nexa;

namespace Server.Request;

/// <summary>Friends.</summary>
public static partial class WebAPI
{
    public static ApiCall<GetFriendListResponse> getFriendList() => Post(new GetFriendListRequest(), parseGvGetFriendListResponse);
    public static ApiCall<GetFriendRequestListResponse> getFriendRequestList() => Post(new GetFriendRequestListRequest(), parseGvGetFriendRequestListResponse);
    public static ApiCall<GetFriendRequestSentListResponse> getFriendRequestSentList() => Post(new GetFriendRequestSentListRequest());
    public static ApiCall<SearchUserResponse> searchUser(int searchType, string[] ids, int page) => Post(new SearchUserRequest(searchType, ids, page));
    public static ApiCall<RequestFriendResponse> requestFriend(long friendId) => Post(new RequestFriendRequest(friendId));
    public static ApiCall<ApprovalFriendResponse> approvalFriend(long friendId, int propriety) => Post(new ApprovalFriendRequest(friendId, propriety), parseGvApprovalFriendResponse);
    public static ApiCall<RemoveFriendResponse> removeFriend(long[] friendIds) => Post(new RemoveFriendRequest(friendIds), parseGvRemoveFriendResponse);

    public static GetFriendListResponse parseGvGetFriendListResponse(GetFriendListResponse response) => Keep(response, player => player.setFriendList(response.FriendList));

    public static GetFriendRequestListResponse parseGvGetFriendRequestListResponse(GetFriendRequestListResponse response) => Keep(response, player =>
        player.setFriendRequestList(response.FriendList));

    public static ApprovalFriendResponse parseGvApprovalFriendResponse(ApprovalFriendResponse response) => Keep(response, player =>
    {
        player.removeFriendRequestList(response.FriendId);
        player.KeepAchieved(response.AchievedCountFightersQuest, response.AchievedCountOtherQuest);
    });

    public static RemoveFriendResponse parseGvRemoveFriendResponse(RemoveFriendResponse response) => Keep(response, player => player.removeFriendList(response.FriendId));
}
