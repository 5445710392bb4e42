using Client.Scenes.Fight;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The way into the room, and onto a seat or a cushion.</summary>
public sealed partial class LayerFriendFightTop
{
    /// <summary>Seconds after which the player gets a message and goes back.</summary>
    private const float Patience = 10;
    private const string Full = "FRIENDFIGHT_JOIN_FAILED_BYFULL";

    private IEnumerator SqStateConnectToRooms(StateStack s)
    {
        SystemUI.SetConnectingEnabled(true);
        var name = GameData.JoinRoomName != ""
            ? GameData.JoinRoomName
            : RoomIdConverter.AddEnvironmentRoomName(RoomIdConverter.EncodeChars(RoomIdConverter.Generate()));
        for (var began = Clock.SinceStart; !Comm.InRoom && Clock.SinceStart - began < Patience;)
        {
            if (Comm.Connected && !Comm.InLobby) SharedStateDelegates.PushStateDisconnectFromRooms(s);
            else if (!Comm.Connected) SharedStateDelegates.PushStateConnectToRooms(s, removeProperties: false, autoJoinLobby: true);
            else SharedStateDelegates.PushStateJoinOrCreateRoomsRoom(s, name, RoomFightUtil.Options);
            yield return null;
            if (!Comm.InRoom) yield return SharedCoroutines.WaitForRealSeconds(0.1f);
        }

        SystemUI.SetConnectingEnabled(false);
        if (!Comm.InRoom)
        {
            CoStateRoomExit(s, RoomSearch.NoService);
            yield break;
        }

        RoomFightUtil.SetFightRole(IsSpectator ? FightRole.Spectator : FightRole.Player);
        RoomFightUtil.SetMyId();
        RoomFightUtil.SetIsBuilding(false);
        RoomFightUtil.TrySetUseTimer();
        RoomFightUtil.InitSetNextRoomId();
        RoomFightUtil.InitSetRandSeed();
        GameData.SetUseTimerRoom(RoomFightUtil.GetUseTimer());
        // A player who loses the connection comes back here.
        GameData.SetJoinRoomName(name);
        if (IsSpectator && RoomFightUtil.GetIsSpectable()) RoomFightUtil.SetRoomPropSpectatorUserId();
        else if (IsSpectator) CoStateRoomExit(s, Full);
        else yield return InitCommitMyPlayerData(s);
    }

    /// <summary>Takes a seat. If two players want the same one, the room decides, and the other tries again.</summary>
    private IEnumerator InitCommitMyPlayerData(StateStack s)
    {
        while (Comm.InRoom)
        {
            if (RoomFightUtil.GetOwnSeat() is not { } seat)
            {
                CoStateRoomExit(s, Full);
                yield break;
            }

            _seat = seat;
            var seed = (uint)Comm.GetRoomCustomProperty(seat + MenuDefines.RoomPropFieldRandSeed, 1);
            if (_me == null || _me.RandSeed != seed) _me = Me(seed);
            var before = Comm.GetRoomCustomProperty<byte[]?>(seat, null);
            Comm.SetRoomCustomProperty(seat, _me.ToBytes(), expectedValue: before);
            for (var left = 1f; left > 0 && Comm.InRoom && Comm.GetRoomCustomProperty<byte[]?>(seat, null) == before; left -= Clock.Delta) yield return null;
            if (GetPlayerDataFromRooms(seat)?.UserId == _me.UserId) yield break;
        }
    }

    private SettingData.Player Me(uint seed)
    {
        var my = gv.Instance!.My!;
        var me = new SettingData.Player
        {
            UserName = my.Name,
            UserId = my.Id,
            FriendId = my.FriendId,
            Rank = my.Rank,
            HonourId = my.Title,
            EmblemId = my.Emblem,
            Comment = my.Comment,
            IsCpu = false,
        };
        if (RoomFightUtil.GetFirstUserDeck() is { } deck) me.Setup(deck);
        (me.RandSeed, me.ShouldShowHand, me.ShouldShuffle) = (seed, false, true);
        return me;
    }

    /// <summary>Updates the player's data on their seat. False: it isn't the player's seat any more.</summary>
    private bool CommitMyPlayerData()
    {
        if (IsSpectator || _me == null || !Comm.InRoom || GetPlayerDataFromRooms(_seat)?.UserId != _me.UserId) return false;
        Comm.SetRoomCustomProperty(_seat, _me.ToBytes(), masterOnly: false);
        return true;
    }
}
