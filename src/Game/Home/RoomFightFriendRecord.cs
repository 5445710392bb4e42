using static Client.Scenes.Menus.RoomFightFriendEntity;

namespace Client.Scenes.Menus;

/// <summary>A friend who can be invited to a fight.</summary>
/// <param name="inviteEvent">Told the row's place.</param>
public sealed class RoomFightFriendRecord(Sprite? emblem, string userName, Sprite? honour, DateTime lastLoginDate, long friendId, Action<int>? inviteEvent, InviteState inviteState) : CircularRecordMenu
{
    public Sprite? Emblem { get; set; } = emblem;
    public string UserName { get; set; } = userName;
    public Sprite? Honour { get; set; } = honour;
    public DateTime LastLoginDate { get; set; } = lastLoginDate;
    public long FriendId { get; set; } = friendId;
    public Action<int>? InviteEvent { get; set; } = inviteEvent;
    public InviteState InviteState { get; set; } = inviteState;
}

/// <summary>A row with a friend.</summary>
public sealed partial class RoomFightFriendEntity : CircularEntityMenu
{
    /// <summary>A button, a mark, or nothing.</summary>
    public enum InviteState { NotInvited, Invited, Hide }

    /// <summary>For a row outside a list.</summary>
    public void Setup(RoomFightFriendRecord record) => NotBuilt.Answer();
}
