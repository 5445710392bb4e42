namespace Nexa;

public sealed record SearchUserRequest(int SearchType, string[] Ids, int Page) : HttpRequest<SearchUserResponse>;

public sealed class SearchUserResponse : SuccessResponse
{
    public FriendListParam[] FriendList { get; set; }
    public int Page { get; set; }
    public int MaxPage { get; set; }

    public sealed class FriendListParam : FriendRow;
}
