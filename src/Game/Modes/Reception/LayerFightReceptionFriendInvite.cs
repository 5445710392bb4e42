using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerInviteButtonId { None = 0, Close = 1, Invite = 2 }

/// <summary>The table to which friends are invited.</summary>
public sealed record FriendInviteArgv(string RoomName, SpritePool SpritePool);

/// <summary>Friends who can be invited to the player's table.</summary>
public sealed class LayerFightReceptionFriendInvite : LayerMenuButtonsDialog<LayerInviteButtonId>
{
    [Scene] private CircularViewerMenu? _friendListViewer;
    [Scene] private Label? _resultLabel;

    private int _selected = -1;

    /// <summary>A seat is still free: somebody may have sat down in the meantime.</summary>
    private static bool IsInvitable => RoomFightUtil.GetSettingPlayerData(MenuDefines.RoomPropPlayerData1) == null
        || RoomFightUtil.GetSettingPlayerData(MenuDefines.RoomPropPlayerData2) == null;

    public FriendInviteArgv Handle { get; private set; } = null!;

    public static Answer Open(StateStack s, IOpener from, FriendInviteArgv table) =>
        WayIn.Dialog<LayerFightReceptionFriendInvite>(s, from, "FightReception_FriendInvite", table);

    /// <param name="argv">Answer, camera, the table.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        Handle = (FriendInviteArgv)argv![2]!;
        _friendListViewer?.SetRecords([]);
        _resultLabel?.Text = "";
        Fsm.Init(StateIdle_);
        Fsm.Push(StateShowFriendList_(Fsm));
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(StateInit_);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _friendListViewer?.Tick();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerInviteButtonId.Invite)
        {
            SoundManager.PlayCommon("select");
            s.Push(SqStateInvite(s));
        }
        else if (Clicked.Id == LayerInviteButtonId.Close || IsClickedClose)
        {
            SoundManager.PlayCommon("cancel");
            if (Result != null) Result.ResultDialogButtonId = DialogButtonId.Button1;
            Close(s);
        }

        return StateStackResult.Yield;
    }

    private IEnumerator StateShowFriendList_(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestGetFightableFriendListApi(level, Handle.RoomName));
        var friends = GameData.Answer<GetFightableFriendListResponse>()?.FriendList ?? [];
        var sprites = Handle.SpritePool;
        _friendListViewer?.SetRecords([.. friends.OrderByDescending(friend => friend.LastLoginDate).Select(friend => new RoomFightFriendRecord(
            sprites.GetSprite(GameData.EmblemSpriteName(friend.Emblem)), friend.Name, sprites.GetSprite(GameData.HonourSpriteName(friend.Title)),
            friend.LastLoginDate, friend.FriendId, OnInviteClicked, RoomFightFriendEntity.InviteState.NotInvited)
        {
            PrefabKey = nameof(RoomFightFriendEntity),
        })]);
        _resultLabel?.Text = friends.Length == 0 ? GameData.GetLocalizedText("FIGHTRECEPTION_FIGHTABLELIST_EMPTY") : "";
        yield return null;
    }

    private void OnInviteClicked(int index)
    {
        _selected = index;
        OnClickedButton(nameof(LayerInviteButtonId.Invite));
    }

    private IEnumerator SqStateInvite(StateStack s)
    {
        if (_friendListViewer?.GetRecordAt(_selected) is not RoomFightFriendRecord friend) yield break;
        if (!IsInvitable)
        {
            Close(s);
            MenuStateDelegates.PushStateShowDialog(s, this, "FRIENDFIGHT_INVITE_FAILED");
            yield return null;
            yield break;
        }

        var answer = LayerFightReceptionFriendInviteSendConfirm.Open(s, this, friend);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        // Invitations are only announced at home: two friends who invite each other would both wait at their own tables.
        SharedStateDelegates.PushStateReadInvitations(s);
        yield return null;
        if (gv.Instance?.InviteRoomFightList?.Exists(invitation => invitation.FriendId == friend.FriendId) == true)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "FRIENDFIGHT_INVITED_ALREADY", [friend.UserName]);
            yield return null;
            yield break;
        }

        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestSendInviteRoomFight(level, friend.FriendId, Handle.RoomName));
        if (s.Error == 0) MenuStateDelegates.PushStateShowDialog(s, this, "FRIENDFIGHT_INVITED");
        yield return null;
        _selected = -1;
        yield return StateShowFriendList_(s);
    }
}
