using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Client.Scenes.Parcels;
using Sixfold.Shared.Rooms;

namespace Client.Scenes.Title;

/// <summary>The way back into the room in which friends fight.</summary>
public sealed partial class LayerMain
{
    /// <summary>Seconds after which joining has failed: there is no connection, or the room refuses for a reason unknown to us.</summary>
    private const float JoinSeconds = 10;

    /// <summary>In an older fight there is no longer an opponent who could come back, too.</summary>
    private static readonly TimeSpan LongestFight = TimeSpan.FromHours(1);

    /// <summary>The service's answer to the last join that failed.</summary>
    public (short Code, string Message) JoinResult { get; private set; } = (0, "");

    private bool IsRoomGone => JoinResult.Code is RoomRefusal.Closed or RoomRefusal.Unknown;

    /// <summary>Enters the room. Also ends, outside it, when there is no more hope.</summary>
    private IEnumerator CoEnterRoom(StateStack s, string room, SettingData? fight = null)
    {
        var (rooms, began) = (Director.CommManager!, Clock.SinceStart);
        JoinResult = (0, "");
        rooms.JoinFailed += OnJoinFailed;
        while (!rooms.InRoom && !IsRoomGone && Clock.SinceStart - began < JoinSeconds)
        {
            if (Director.InternetReachability == NetworkReachability.NotReachable) yield return SharedCoroutines.WaitForRealSeconds(0.1f);
            else if (!rooms.InLobby) SharedStateDelegates.PushStateConnectToRooms(s, true, true);
            else
            {
                yield return SharedCoroutines.WaitForRealSeconds(0.5f);
                JoinResult = (0, "");
                SharedStateDelegates.PushStateJoinRoomsRoom(s, room);
                yield return null;
                if (JoinResult.Code != RoomRefusal.Unknown || fight == null || Director.CurrentTime - fight.StartTime > LongestFight) continue;
                JoinResult = (0, "");
                yield return rooms.CoMakeRoomAgain(room, SceneFight.RoomOf(fight));
            }

            yield return null;
        }

        rooms.JoinFailed -= OnJoinFailed;
    }

    private void OnJoinFailed(short code, string message) => JoinResult = (code, message);

    private IEnumerator CoStateRestoreJoinRoom(StateStack s)
    {
        var (rooms, answer) = (Director.CommManager!, No);
        SystemUI.Ask(s, "UNFINISHED_REJOINROOM_EXISTS", chosen => answer = chosen);
        yield return null;
        if (answer == No)
        {
            GameData.ResetJoinRoomName();
            yield break;
        }

        yield return CoEnterRoom(s, GameData.JoinRoomName);
        if (WhyNot(rooms) is { } why)
        {
            if (rooms.InRoom || IsRoomGone)
            {
                GameData.ResetJoinRoomName();
                GameData.ResetRetryFightParcel();
            }

            SystemUI.Ask(s, why);
            yield return null;
            SharedStateDelegates.PushStateDisconnectFromRooms(s);
            yield return null;
            yield break;
        }

        // The next scene enters the room by itself.
        GoTo(s, MenuScenes.FightReception, new(new RetryFightParcel(FightType.Friend, 0, false)));
        SharedStateDelegates.PushStateDisconnectFromRooms(s);
        yield return null;
    }

    /// <summary>The dialog that says why the player can't continue there; null: the player can.</summary>
    private string? WhyNot(Plinth.Networking.CommManager rooms)
    {
        if (!rooms.InRoom) return IsRoomGone ? "UNFINISHED_REJOINROOM_FAILED_BY_MISSING" : "FIGHTRECEPTION_ROOMS-NETWORK_CONNECTION_FAILED";
        if (GameData.IsEntry) return !RoomFightUtil.GetIsEntrable() || RoomFightUtil.GetIsFighting() ? "UNFINISHED_REJOINROOM_FAILED_BY_FULL" : null;
        return rooms.GetRoomCustomProperty(FightDefines.RoomPropSync, FightSyncId.Default) == FightSyncId.EndOfGame
            ? "FRIENDFIGHT_ROOM_DISMISSED_FIGHT_FINISH"
            : null;
    }
}
