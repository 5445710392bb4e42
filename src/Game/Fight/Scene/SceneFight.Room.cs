using Plinth.Networking;
using Sixfold.Shared.Rooms;

namespace Client.Scenes.Fight;

/// <summary>Keeps this client in its room for as long as the fight needs it.</summary>
public sealed partial class SceneFight
{
    /// <summary>How long a spectator, who can't remake a lost room, waits for the players to do so.</summary>
    private const float WatcherSeconds = 20;

    /// <summary>The service's answer to the last join that failed.</summary>
    public (short Code, string Message) JoinResult { get; private set; } = (0, "");

    private IEnumerator CoStateJoinRoom(StateStack s)
    {
        var own = s.Top;
        own.Error = 0;
        yield return null;
        var settings = Context.Settings!;
        if (settings.IsSinglePlayer || settings.RoomName == "")
        {
            Model!.SetConnectionPhase(ConnectionPhase.Connected);
            Context.Validate();
            yield break;
        }

        var lost = 0.0;
        while (Model!.RoomsEnabled)
        {
            if (Model.CommManager.InRoom)
            {
                lost = Clock.SinceStart;
                yield return null;
                continue;
            }

            var online = Director.InternetReachability != NetworkReachability.NotReachable;
            yield return SharedCoroutines.WaitForSeconds(0.1f);
            if (!online) continue;
            if (!Model.CommManager.InLobby)
            {
                SharedStateDelegates.PushStateConnectToRooms(s, removeProperties: false, autoJoinLobby: true);
                yield return null;
                continue;
            }

            yield return SharedCoroutines.WaitForSeconds(0.1f);
            JoinResult = (0, "");
            SharedStateDelegates.PushStateJoinRoomsRoom(s, settings.RoomName);
            yield return null;
            if (JoinResult.Code == RoomRefusal.Unknown && Context.IsPlayerRole)
            {
                JoinResult = (0, "");
                yield return Model.CommManager.CoMakeRoomAgain(settings.RoomName, RoomOf(settings));
            }

            // A client that has judged the fight itself only comes back to report it.
            if (JoinResult.Code == RoomRefusal.Full || Context.HasJudged) continue;
            if (FightUtil.GetRoomSyncId(Context, FightSyncId.Default) == FightSyncId.EndOfGame)
            {
                if (Context.IsPlayerRole) TakeVerdict();
                else Context.SetErrorCode(FightErrorCode.JoinRoomFailure, "FIGHT-ROOM_NOT_FOUND");
            }
            else if (JoinResult.Code == RoomRefusal.Closed || JoinResult.Code == RoomRefusal.Unknown && Clock.SinceStart - lost > WatcherSeconds)
            {
                Context.SetErrorCode(FightErrorCode.JoinRoomFailure, "FIGHT-ROOM_NOT_FOUND");
            }
            else
            {
                continue;
            }

            own.Error = RoomRefusal.Closed;
            yield break;
        }
    }

    /// <summary>To remake the room of a fight under way. Fights between friends may have spectators.</summary>
    public static RoomOptions RoomOf(SettingData fight) => new()
    {
        MaxPlayers = (byte)(fight.FightType == FightType.Friend ? 0 : 2),
        Properties = { [FightRoom.Fighters] = new[] { fight.P1!.UserId, fight.P2!.UserId } },
        LobbyProperties = FightRoom.OfTable,
    };
}
