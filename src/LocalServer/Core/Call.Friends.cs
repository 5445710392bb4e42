namespace Sixfold.LocalServer;

/// <summary>Other players, invented ones among them.</summary>
internal sealed partial class Call
{
    private static readonly TimeSpan UntilAnswer = TimeSpan.FromMinutes(1);

    [PlayerFact] private static int FriendRequestCount(Call c) => c.Friends.Requests.Count;

    /// <summary>The player's friends, including invented players who have accepted since.</summary>
    public Friends Friends
    {
        get
        {
            var friends = Doc<Friends>();
            bool HasAgreed(KeyValuePair<long, DateTime> asked) =>
                asked.Value + UntilAnswer <= now && server.Neighbours[asked.Key] is { AcceptsFriends: true };
            foreach (var (id, sent) in friends.Sent.Where(HasAgreed).ToArray())
            {
                if (friends.All.Count >= MostFriends) break;
                friends.Sent.Remove(id);
                friends.All[id] = sent + UntilAnswer;
            }
            return friends;
        }
    }

    public int MostFriends => FriendLimits.At(Master.Get<FightersGradeTable>().Records, Player.Grade);

    /// <summary>A player as seen by others; null: nobody has this friend id.</summary>
    /// <param name="friendId">The number by which others find the player.</param>
    /// <param name="since">When the friendship or the request began.</param>
    public FriendRow? Person(long friendId, DateTime since = default)
    {
        if (server.Neighbours[friendId] is { } one)
        {
            // An invented player who has just fought somebody here was seen then.
            var fought = store.One<long>("SELECT id FROM account WHERE friend = @0", friendId) is var account and not 0
                ? Of(account).Player.LastVisit
                : default;
            return Person(friendId, one.Name, one.Emblem, one.Title, fought > one.LastVisit(now) ? fought : one.LastVisit(now), since);
        }

        return Find(friendId)?.Player is { } player ? Person(friendId, player.Name, player.Emblem, player.Title, player.LastVisit, since) : null;
    }

    private FriendRow Person(long id, string name, long emblem, long title, DateTime visit, DateTime since) => new()
    {
        FriendId = id,
        Name = name,
        Emblem = emblem,
        Title = title,
        LastLoginDate = visit,
        FriendRegDate = since,
        GoodCount = MyRooms.LikesOf(this, id),
        IsGood = Doc<OwnRoom>().Liked.Contains(id),
        IsRequesting = Doc<Friends>().Sent.ContainsKey(id),
    };
}
