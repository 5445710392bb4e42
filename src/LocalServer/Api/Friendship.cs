using System.Globalization;

namespace Sixfold.LocalServer.Api;

/// <summary>Friends: finding them, asking and answering.</summary>
internal static class Friendship
{
    private const int ById = 0, Accepted = 1, FoundOnPage = 10;

    public static GetFriendListResponse GetFriendList(Call c) => new() { FriendList = Rows<GetFriendListResponse.FriendListParam>(c, c.Friends.All) };
    public static GetFriendRequestListResponse GetFriendRequestList(Call c) =>
        new() { FriendList = Rows<GetFriendRequestListResponse.FriendListParam>(c, c.Friends.Requests) };
    public static GetFriendRequestSentListResponse GetFriendRequestSentList(Call c) => new() { FriendId = [.. c.Friends.Sent.Keys] };

    /// <summary>Finds players by their exact number or by any part of their name.</summary>
    public static SearchUserResponse SearchUser(Call c, int SearchType, string[] Ids, int Page)
    {
        var text = Ids.FirstOrDefault()?.Trim() ?? "";
        var invented = c.Server.Neighbours.All.Where(one => one.Name.Contains(text, StringComparison.OrdinalIgnoreCase));
        long[] found = SearchType == ById ? long.TryParse(text, CultureInfo.InvariantCulture, out var id) ? [id] : []
            : text == "" ? []
            : [.. invented.Select(one => one.FriendId), .. c.FindByName(text)];
        var others = found.Where(one => one != c.FriendId).Select(one => c.Person(one)).OfType<FriendRow>().ToArray();
        var pages = Math.Max((others.Length + FoundOnPage - 1) / FoundOnPage, 1);
        var page = Math.Clamp(Page, 1, pages);
        var shown = others.Skip((page - 1) * FoundOnPage).Take(FoundOnPage).Select(row => row.As<SearchUserResponse.FriendListParam>());
        return new() { FriendList = [.. shown], Page = page, MaxPage = pages };
    }

    /// <summary>Sends a friend request. Two players who have asked each other are friends at once.</summary>
    public static RequestFriendResponse RequestFriend(Call c, long FriendId)
    {
        var (own, me) = (c.Friends, c.FriendId);
        if (FriendId == me || c.Person(FriendId) == null) throw c.Refuse(ErrorCode.User_Not_Found);
        CheckRoom(c, FriendId);
        var hasAsked = own.Requests.ContainsKey(FriendId);
        if (hasAsked) Befriend(c, FriendId);
        else if (own.Sent.TryAdd(FriendId, c.Now) && c.Find(FriendId) is { } other) other.Friends.Requests[me] = c.Now;
        return new() { IsFriend = hasAsked };
    }

    public static ApprovalFriendResponse ApprovalFriend(Call c, long FriendId, int Propriety)
    {
        if (!c.Friends.Requests.ContainsKey(FriendId)) throw c.Refuse(ErrorCode.Not_Find_Request);
        if (Propriety == Accepted)
        {
            CheckRoom(c, FriendId);
            Befriend(c, FriendId);
        }
        else
        {
            c.Friends.Requests.Remove(FriendId);
            c.Find(FriendId)?.Friends.Sent.Remove(c.FriendId);
        }
        return new() { FriendId = FriendId };
    }

    /// <summary>Ends friendships; returns the ids of those who really were friends.</summary>
    public static RemoveFriendResponse RemoveFriend(Call c, long[] FriendId)
    {
        var removed = FriendId.Where(c.Friends.All.Remove).ToArray();
        foreach (var id in removed) c.Find(id)?.Friends.All.Remove(c.FriendId);
        return new() { FriendId = removed };
    }

    /// <summary>Befriends this many invented players, from the first one on, skipping those who are still waiting for an answer.</summary>
    [AccountWord]
    private static void Friends(Call c, long count)
    {
        foreach (var one in c.Server.Neighbours.All.Where(one => !c.Friends.Requests.ContainsKey(one.FriendId)).Take((int)count))
            c.Doc<Friends>().All[one.FriendId] = c.Now.AddDays(-one.Number);
    }

    /// <summary>Befriends the player with this account number on this server.</summary>
    [AccountWord]
    private static void Meets(Call c, long player)
    {
        var other = c.Of(player);
        (c.Doc<Friends>().All[other.FriendId], other.Doc<Friends>().All[c.FriendId]) = (c.Now, c.Now);
    }

    private static void CheckRoom(Call c, long other)
    {
        if (c.Friends.All.ContainsKey(other)) throw c.Refuse(ErrorCode.Already_Friends);
        if (c.Friends.All.Count >= c.MostFriends) throw c.Refuse(ErrorCode.Limit_Over_Self_Friend_Count);
        if (c.Server.Neighbours[other]?.HasNoRoomForFriends == true || c.Find(other) is { } player && player.Friends.All.Count >= player.MostFriends)
            throw c.Refuse(ErrorCode.Limit_Over_Target_Friend_Count);
    }

    private static void Befriend(Call c, long other)
    {
        Meet(c, other);
        if (c.Find(other) is { } player) Meet(player, c.FriendId);

        static void Meet(Call side, long id)
        {
            side.Friends.Requests.Remove(id);
            side.Friends.Sent.Remove(id);
            side.Friends.All[id] = side.Now;
        }
    }

    private static T[] Rows<T>(Call c, Dictionary<long, DateTime> people) where T : FriendRow, new() =>
        [.. people.Select(one => c.Person(one.Key, one.Value)).OfType<FriendRow>().Select(row => row.As<T>())];
}
