using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A friend's invitation to a fight: the figure announces it, a tap on its balloon answers.</summary>
public sealed partial class LayerHomeTop
{
    /// <summary>Seconds between two checks for an invitation: most players are already at home when a friend invites them.</summary>
    private const float LookSeconds = 8;

    [Scene] private Atlas? _emblemAtlas, _honourAtlas;
    private float _lookedAgo;

    /// <summary>The first invitation that is still waiting for an answer.</summary>
    public static gv.InviteRoomFightData? Invitation => gv.Instance?.InviteRoomFightList?.FirstOrDefault(invitation => !IsOld(invitation));

    /// <summary>Checks for an invitation now and then. The figure announces a new one at once.</summary>
    private void HearInvitation()
    {
        if ((_lookedAgo += Director.RealTime) > LookSeconds)
        {
            _lookedAgo = 0;
            Model!.Reader.Ask(HomeTopic.Invitations);
        }

        if (HomeCharacterManager == null || HomeCharacterManager.StatusFriendFight == (Invitation != null)) return;
        HomeCharacterManager.SetStatusFriendFight(Invitation != null);
        HomeCharacterManager.StartTalk(ModelMenuBase.HomeTopScene.Home);
    }

    /// <summary>After two hours an invitation has expired.</summary>
    private static bool IsOld(gv.InviteRoomFightData invitation) =>
        (int)(Director.CurrentTime - invitation.ReceiveDate).TotalHours > MenuDefines.InviteRoomFightDeleteHour;

    private static IEnumerator CoForgetOldInvitation(StateStack s)
    {
        if (gv.Instance?.InviteRoomFightList?.FirstOrDefault(IsOld) is { } old)
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestDeleteInviteRoomFight(level, old.FriendId));
    }

    private IEnumerator SqStateFriendInvite(StateStack s)
    {
        if (Invitation is { } invitation)
        {
            var answer = PushStateAsk(s, invitation);
            yield return null;
            yield return CoAnswer(s, invitation, answer.Button);
        }

        HomeCharacterManager?.StartTalk(ModelMenuBase.HomeTopScene.Home);
    }

    /// <summary>Answers an invitation: the second button accepts, the first one declines. Both remove it, unless the rooms service can't be reached.</summary>
    private IEnumerator CoAnswer(StateStack s, gv.InviteRoomFightData invitation, DialogButtonId answer)
    {
        if (answer == DialogButtonId.Button1) yield return CoTakeAway(s, invitation);
        if (answer != DialogButtonId.Button2) yield break;
        if (!RoomFightUtil.GetHasUserDeck())
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "FRIENDFIGHT_JOIN_FAILED_BYDECK");
            yield return null;
            yield break;
        }

        yield return RoomSearch.CoStateJoinLoby(s);
        var why = RoomSearch.WhyNot(Director.CommManager!, invitation.RoomId, sitsDown: true);
        if (why != RoomSearch.NoService) yield return CoTakeAway(s, invitation);
        if (why != null) MenuStateDelegates.PushStateShowDialog(s, this, why);
        else if (s.Error == 0) RoomSearch.Go(s, invitation.RoomId, sitsDown: true);
        yield return null;
        SharedStateDelegates.PushStateDisconnectFromRooms(s);
        yield return null;
    }

    private IEnumerator CoTakeAway(StateStack s, gv.InviteRoomFightData invitation)
    {
        HomeCharacterManager?.SetStatusFriendFight(false);
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestDeleteInviteRoomFight(level, invitation.FriendId));
    }

    private Answer PushStateAsk(StateStack s, gv.InviteRoomFightData invitation)
    {
        var pool = Model!.SpritePool;
        var friend = new RoomFightFriendRecord(
            pool.GetSpriteFromAtlas(GameData.EmblemSpriteName(invitation.Emblem), _emblemAtlas), invitation.Name, pool.GetSpriteFromAtlas(
                GameData.HonourSpriteName(invitation.Title), _honourAtlas),
            invitation.LastLoginDate, invitation.FriendId, null, RoomFightFriendEntity.InviteState.Hide);
        return LayerHomeFriendInviteResponse.Open(s, this, invitation.ReceiveDate, friend);
    }

    [MadeUp("Home_FriendInviteResponse")]
    private static void Invited(StateStack s, SceneLayerBase from, ModelHome m) =>
        ((LayerHomeTop)from).PushStateAsk(s, new()
        {
            ReceiveDate = m.CurrentTime,
            Name = "Paper Moth",
            Emblem = gv.Instance!.My!.Emblem,
            Title = gv.Instance.My.Title,
            LastLoginDate = m.CurrentTime.AddMinutes(-3),
            FriendId = 1,
        });
}
