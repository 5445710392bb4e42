namespace Nexa;

public sealed class GetFriendListRequest() : HttpRequest<GetFriendListResponse>();
public sealed class GetFriendRequestListRequest() : HttpRequest<GetFriendRequestListResponse>();
public sealed class GetFriendRequestSentListRequest() : HttpRequest<GetFriendRequestSentListResponse>();
public sealed class SearchUserRequest(int searchType, string[] ids, int page) : HttpRequest<SearchUserResponse>(("SearchType", searchType), ("Ids", ids), ("Page", page));
public sealed class RequestFriendRequest(long friendId) : HttpRequest<RequestFriendResponse>(("FriendId", friendId));
public sealed class ApprovalFriendRequest(long friendId, int propriety) : HttpRequest<ApprovalFriendResponse>(("FriendId", friendId), ("Propriety", propriety));
public sealed class RemoveFriendRequest(long[] friendIds) : HttpRequest<RemoveFriendResponse>(("FriendId", friendIds));
