using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Players whose rooms can be visited: friends, or those that a search found.</summary>
public sealed class UserInfoContainer
{
    public enum FriendState { None, Requested, Friend, max }

    public sealed class Content
    {
        public long FriendId { get; init; }
        public long EmblemId { get; init; }
        public string UserName { get; init; } = "";
        public long UserTitleId { get; init; }
        public int GoodCount { get; set; }
        public bool IsGood { get; set; }
        public FriendState FriendState { get; set; }

        public static Content Of(PlayerRow who) => new()
        {
            FriendId = who.FriendId,
            EmblemId = who.Emblem,
            UserName = who.Name,
            UserTitleId = who.Title,
            GoodCount = who.GoodCount,
            IsGood = who.IsGood,
        };
    }

    public List<Content> Contents { get; } = [];
    public int Page { get; private set; } = 1;
    public int MaxPage { get; private set; } = 1;

    public void PushReceiveFriendList(StateStack s) =>
        s.Push(CoReceive(s, SharedStateDelegates.PushStateRequestGetFriendListApi, () => GameData.Answer<GetFriendListResponse>()?.FriendList));

    public void PushReceiveSearchUser(StateStack s, int type, string text, int page) =>
        s.Push(CoReceive(s, stack => SharedStateDelegates.PushStateRequestSearchUserApi(stack, type, [text], page), () =>
        {
            var answer = GameData.Answer<SearchUserResponse>();
            (Page, MaxPage) = (answer?.Page ?? 1, answer?.MaxPage ?? 1);
            return answer?.FriendList;
        }));

    private IEnumerator CoReceive(StateStack s, Action<StateStack> request, Func<IEnumerable<PlayerRow>?> answer)
    {
        Contents.Clear();
        yield return MenuStateDelegates.CoRequest(s, request);
        Contents.AddRange((answer() ?? []).Select(Content.Of));
    }
}
