using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Ways from the table: into the fight, to watch it, or home.</summary>
public sealed partial class LayerFriendFightTop
{
    private IEnumerator SqStateStartFightWithPlayer(StateStack s)
    {
        var other = RoomFightUtil.ReadPlayer(Comm.GetRoomCustomProperty<byte[]?>(RoomFightUtil.OtherSeat(_seat), null) ?? []);
        if (other == null && Above != null)
        {
            // A player who can't fight here but reports that the fight has begun would keep the other waiting at the table.
            CoStateRoomExit(s, "FIGHT-ROOM_NOT_FOUND");
            yield break;
        }

        if (other != null) SharedStateDelegates.PushStateRequestStartFightApi(s, _me!.DeckId, other.FriendId, other.ClanId);
        yield return null;
        if (other == null || s.Error != 0 || GameData.Answer<StartFightResponse>()?.FightSessionId is not { } session)
        {
            // Otherwise a fight that can't begin would be tried again and again.
            SqStateReady(s, false);
            yield break;
        }

        _me!.SessionId = session;
        GameData.SetLastSelectedDeckId(FightType.Friend, _me.DeckId);
        Comm.KeepPlace(SceneFight.PlaceSeconds);
        RoomFightUtil.SetIsFighting();
        var settings = SetupFightSettingData(_me, other);
        FightUtil.SaveSettings(settings, SaveDataFormat.Encrypted);
        Go(s, settings);
        yield return null;
    }

    private void SqStateStartFightWithSpectator(StateStack s)
    {
        if (Below != null && Above != null) Go(s, SetupFightSettingData(Below, Above));
    }

    private static SettingData SetupFightSettingData(SettingData.Player below, SettingData.Player above)
    {
        (below.ShouldShowHand, above.ShouldShowHand, below.IsCpu, above.IsCpu) = (true, false, false, false);
        var settings = new SettingData
        {
            FightType = FightType.Friend,
            IsSinglePlayer = false,
            Role = IsSpectator ? FightRole.Spectator : FightRole.Player,
            Players = [below, above],
            RoomName = Comm.CurrentRoom!.Name,
            NextRoomName = RoomFightUtil.GetNextRoomId(),
            TimerMode = RoomFightUtil.GetUseTimer() ? 1 : 0,
        };
        SceneFight.CommitPreemptive(settings);
        return settings;
    }

    private static void Go(StateStack s, SettingData settings)
    {
        ModelFight.SetSettingData(settings);
        GameData.ResetRetryFightParcel();
        GameData.ResetJoinRoomName();
        MenuStateDelegates.PushStateTransition(s, "Fight");
    }

    private void CoStateRoomExit(StateStack s, string why)
    {
        SqStateExit(s);
        MenuStateDelegates.PushStateShowDialog(s, this, why);
    }

    private void SqStateExit(StateStack s)
    {
        if (!IsSpectator && GetPlayerDataFromRooms(_seat)?.UserId == _me?.UserId && _me != null) Comm.SetRoomCustomProperty(_seat, null, masterOnly: false);
        GameData.ResetJoinRoomName();
        GameData.ResetRetryFightParcel();
        s.Init(static _ => StateStackResult.Yield);
        MenuStateDelegates.PushStateTransition(s, MenuDefines.GetMenuSceneNames(MenuScenes.Home), new(new FightTopParcel((RankFightParcel?)null)));
        SharedStateDelegates.PushStateDisconnectFromRooms(s);
        SharedStateDelegates.PushStateLeaveRoomsRoom(s, becomeInactive: false);
    }
}
