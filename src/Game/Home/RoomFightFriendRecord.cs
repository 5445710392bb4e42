using static Client.Scenes.Menus.RoomFightFriendEntity;

namespace Client.Scenes.Menus;

/// <summary>A friend who can be invited to a fight.</summary>
/// <param name="inviteEvent">Receives the row's index.</param>
public sealed class RoomFightFriendRecord(
    Sprite? emblem, string userName, Sprite? honour, DateTime lastLoginDate, long friendId, Action<int>? inviteEvent, InviteState inviteState)
    : CircularRecordMenu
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
public sealed class RoomFightFriendEntity : CircularEntityMenu
{
    /// <summary>What is at the row's end: a button, a mark, or nothing.</summary>
    public enum InviteState { NotInvited, Invited, Hide }

    [Scene] private Image? _emblemImage, _honourImage;
    [Scene] private Label? _userNameLabel, _lastLoginDateLabel;
    [Scene] private SceneObject? _inviteButton, _invitedLabel;

    private RoomFightFriendRecord? _friend;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is RoomFightFriendRecord friend) Setup(friend);
    }

    /// <summary>Sets up a row outside a list.</summary>
    public void Setup(RoomFightFriendRecord friend)
    {
        _friend = friend;
        _emblemImage?.Sprite = friend.Emblem;
        _honourImage?.Sprite = friend.Honour;
        _userNameLabel?.Text = friend.UserName;
        _lastLoginDateLabel?.Text = FriendDates.GetTextLastLoginDate(Director.CurrentTime - friend.LastLoginDate);
        GameHelper.SetActive(_inviteButton, friend.InviteState == InviteState.NotInvited);
        GameHelper.SetActive(_invitedLabel, friend.InviteState == InviteState.Invited);
    }

    [SceneCall] private void OnClickedInvite() => _friend?.InviteEvent?.Invoke(Index);
}
