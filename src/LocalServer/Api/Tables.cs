namespace Sixfold.LocalServer.Api;

/// <summary>Friends invite each other to their tables. Invented friends come at once, the others when they see the invitation at home.</summary>
internal static class Tables
{
    /// <summary>The friends who haven't been asked to this table yet.</summary>
    public static GetFightableFriendListResponse GetFightableFriendList(Call c, string RoomId) => new()
    {
        FriendList = [.. c.Friends.All.Where(friend => c.Server.Neighbours[friend.Key] != null ? c.Server.Settings.StartPartner != null
            && !c.Server.Partners.IsInvited(friend.Key, RoomId) && !IsWithOthers(c, friend.Key)
                : c.Find(friend.Key) is { } other && other.Doc<Invitations>().All.GetValueOrDefault(c.FriendId)?.Room != RoomId)
            .Select(friend => c.Person(friend.Key, friend.Value)).OfType<FriendRow>().Select(row => row.As<GetFightableFriendListResponse.FriendListParam>())],
    };

    public static SendInviteRoomFightResponse SendInviteRoomFight(Call c, long FriendId, string RoomId)
    {
        if (!c.Friends.All.ContainsKey(FriendId)) throw c.Refuse(ErrorCode.User_Not_Found);
        if (c.Server.Neighbours[FriendId] == null)
            (c.Find(FriendId) ?? throw c.Refuse(ErrorCode.User_Not_Found)).Doc<Invitations>().All[c.FriendId] = new() { Room = RoomId, At = c.Now };
        else if (!IsWithOthers(c, FriendId)) c.Server.Partners.Invite(FriendId, RoomId);
        return new();
    }

    public static DeleteInviteRoomFightResponse DeleteInviteRoomFight(Call c, long FriendId)
    {
        c.Doc<Invitations>().All.Remove(FriendId);
        return new() { FriendId = FriendId };
    }

    public static GetInviteRoomFightListResponse GetInviteRoomFightList(Call c) => new() { InviteRoomFightList = InvitationsOf(c) };

    /// <summary>The invitations of friends who are still at their tables, for the home screen.</summary>
    public static SyncHomeResponse.InviteRoomFightListParam[] InvitationsOf(Call c)
    {
        var invitations = c.Doc<Invitations>().All
            .Where(asked => c.Find(asked.Key) is { } friend && c.Server.Rooms.IsIn(friend.Account, asked.Value.Room))
            .Select(asked => (asked.Value, Friend: c.Person(asked.Key)!));
        return [.. invitations.Select(asked => new SyncHomeResponse.InviteRoomFightListParam
        {
            FriendId = asked.Friend.FriendId,
            Name = asked.Friend.Name,
            Emblem = asked.Friend.Emblem,
            Title = asked.Friend.Title,
            LastLoginDate = asked.Friend.LastLoginDate,
            RoomId = asked.Value.Room,
            ReceiveDate = asked.Value.At,
        })];
    }

    /// <summary>Whether an invented friend is in a fight or at a table with another player, whom they would have to leave, or on the way there.</summary>
    private static bool IsWithOthers(Call c, long friend)
    {
        var (own, rooms) = (c.FindFighter(friend)?.Account ?? 0, c.Server.Rooms);
        return c.Server.Partners.TablesOf(friend).SelectMany(rooms.PlayersIn).Concat(rooms.CompanyOf(own)).Any(one => one != own && one != c.Account);
    }
}
