using Nexa;

namespace Server.Common;

/// <summary>Friends, invitations and outside sign-ins.</summary>
public sealed partial class gv
{
    public enum InheritSNSTypes
    {
        None = 0,
        Facebook = 1,
        Twitter = 2,
        Google = 3,
    }

    /// <summary>Another player.</summary>
    public sealed class FriendData
    {
        public long FriendId { get; internal set; }
        public string Name { get; internal set; } = "";
        public long Title { get; internal set; }
        public long Emblem { get; internal set; }
        public DateTime LastLoginDate { get; internal set; }
        public DateTime FriendRegDate { get; internal set; }
    }

    /// <summary>Another player is waiting in a room for a fight.</summary>
    public sealed class InviteRoomFightData
    {
        public long FriendId { get; internal set; }
        public string Name { get; internal set; } = "";
        public long Title { get; internal set; }
        public long Emblem { get; internal set; }
        public DateTime LastLoginDate { get; internal set; }
        public string RoomId { get; internal set; } = "";
        public DateTime ReceiveDate { get; internal set; }
    }

    public sealed class LinkSNSInfo
    {
        public int InheritSNSType { get; internal set; }
        public bool IsAlreadyLinked { get; internal set; }
    }

    public List<FriendData>? FriendList { get; private set; }
    /// <summary>Requests that others have sent.</summary>
    public List<FriendData>? FriendRequestList { get; private set; }
    public int FriendRequestCount { get; private set; }
    public List<InviteRoomFightData>? InviteRoomFightList { get; private set; }
    public List<LinkSNSInfo>? LinkSNSInfoList { get; private set; }

    public void setFriendList(FriendRow[] rows) => FriendList = Refill(FriendList, rows, Friend);

    public void removeFriendList(long[] friendIds)
    {
        foreach (var id in friendIds) Remove(FriendList, friend => friend.FriendId == id);
    }

    public void setFriendRequestList(FriendRow[] rows)
    {
        FriendRequestList = Refill(FriendRequestList, rows, Friend);
        FriendRequestCount = FriendRequestList.Count;
    }

    public void setFriendRequestCount(int count) => FriendRequestCount = count;

    public void removeFriendRequestList(long friendId)
    {
        if (FriendRequestList == null) return;
        Remove(FriendRequestList, friend => friend.FriendId == friendId);
        FriendRequestCount = FriendRequestList.Count;
    }

    public void setInviteRoomFightList(SyncHomeResponse.InviteRoomFightListParam[] rows) =>
        InviteRoomFightList = Refill(InviteRoomFightList, rows, row => new InviteRoomFightData
        {
            FriendId = row.FriendId,
            Name = row.Name,
            Title = row.Title,
            Emblem = row.Emblem,
            LastLoginDate = row.LastLoginDate,
            RoomId = row.RoomId,
            ReceiveDate = row.ReceiveDate,
        });

    public void removeInviteRoomFightData(long friendId) => Remove(InviteRoomFightList, invitation => invitation.FriendId == friendId);

    public void updateLinkSNSInfo(int inheritSNSType, bool isAlreadyLinked)
    {
        var links = LinkSNSInfoList ??= [];
        (links.Find(link => link.InheritSNSType == inheritSNSType) ?? Added(links, new LinkSNSInfo { InheritSNSType = inheritSNSType })).IsAlreadyLinked =
            isAlreadyLinked;
    }

    private static void Remove<T>(List<T>? list, Predicate<T> which)
    {
        if (list?.FindIndex(which) is >= 0 and var at) list.RemoveAt(at);
    }

    public static FriendData Friend(FriendRow row) => new()
    {
        FriendId = row.FriendId,
        Name = row.Name,
        Title = row.Title,
        Emblem = row.Emblem,
        LastLoginDate = row.LastLoginDate,
        FriendRegDate = row.FriendRegDate,
    };
}
