using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A friend's invitation to a fight: the figure tells of it, a tap on its balloon answers.</summary>
public sealed partial class LayerHomeTop
{
    [Scene] private Atlas? _emblemAtlas, _honourAtlas;
    private string _invitedTo = "";

    private static gv.InviteRoomFightData? Invitation => gv.Instance?.InviteRoomFightList?.FirstOrDefault();

    /// <summary>After two hours nobody waits any more.</summary>
    private StateStackResult StateCheckFriendInvite_(StateStack s)
    {
        if (s.Phase++ == 0 && Invitation is { } old && (int)(Director.CurrentTime - old.ReceiveDate).TotalHours > MenuDefines.InviteRoomFightDeleteHour)
        {
            SharedStateDelegates.PushStateRequestDeleteInviteRoomFight(s, old.FriendId);
            return StateStackResult.Yield;
        }

        var reply = s.Reply;
        s.Pull();
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, reply);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateFriendInvite(StateStack s)
    {
        const int Answered = 1, Joining = 2, Lobby = 3, Search = 4, Leave = 5, End = 6;
        switch (s.Phase)
        {
            case 0 when Invitation is { } invitation:
                s.Phase = Answered;
                PushStateAsk(s, invitation.ReceiveDate, invitation.Name, invitation.Emblem, invitation.Title, invitation.LastLoginDate, invitation.FriendId);
                break;
            case Answered:
                // The answer takes the invitation away.
                _invitedTo = Invitation?.RoomId ?? "";
                var answer = Model!.ResultDialogButtonId;
                var joins = answer == DialogButtonId.Button2;
                s.Phase = joins ? Joining : End;
                if (joins && !RoomFightUtil.GetHasUserDeck())
                {
                    s.Phase = End;
                    MenuStateDelegates.PushStateShowDialog(s, this, Model, "FRIENDFIGHT_JOIN_FAILED_BYDECK");
                }
                else if (joins || answer == DialogButtonId.Button1)
                {
                    HomeCharacterManager?.SetStatusFriendFight(false);
                    SharedStateDelegates.PushStateRequestDeleteInviteRoomFight(s, Invitation?.FriendId ?? 0);
                }

                break;
            case Joining:
                s.Phase = s.Error == 0 ? Lobby : End;
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case Lobby:
                s.Phase = Search;
                s.Push(RoomSearch.CoStateJoinLoby(s));
                break;
            case Search:
                s.Phase = Leave;
                Join(s);
                break;
            case Leave:
                s.Phase = End;
                SharedStateDelegates.PushStateDisconnectFromRooms(s);
                break;
            default:
                HomeCharacterManager?.StartTalk(ModelMenuBase.HomeTopScene.Home);
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private void PushStateAsk(StateStack s, DateTime asked, string name, long emblem, long title, DateTime lastLogin, long friendId)
    {
        var pool = Model!.SpritePool;
        var friend = new RoomFightFriendRecord(
            pool.GetSpriteFromAtlas(GameData.EmblemSpriteName(emblem), _emblemAtlas), name, pool.GetSpriteFromAtlas(GameData.HonourSpriteName(title), _honourAtlas),
            lastLogin, friendId, null, RoomFightFriendEntity.InviteState.Hide);
        MenuStateDelegates.PushStateMigrationLayer(s, this, Model.LoadedLayerMap, "Home_FriendInviteResponse", false, Model.ResultDialog, Model.UICamera, asked, friend);
    }

    [MadeUp("Home_FriendInviteResponse")]
    private static void Invited(StateStack s, SceneLayerBase from, ModelHome m) =>
        ((LayerHomeTop)from).PushStateAsk(s, m.CurrentTime, "Paper Moth", gv.Instance!.My!.Emblem, gv.Instance.My.Title, m.CurrentTime.AddMinutes(-3), 1);

    private void Join(StateStack s)
    {
        var name = _invitedTo;
        if (RoomSearch.WhyNot(Director.CommManager!.Rooms, name, sitsDown: true) is { } why) MenuStateDelegates.PushStateShowDialog(s, this, Model!, why);
        else RoomSearch.Go(s, name, sitsDown: true);
    }
}
