namespace Client.Scenes.Fight;

/// <summary>Keeps this client in its room for as long as the fight wants it.</summary>
public sealed partial class SceneFight
{
    /// <summary>Answers of the online rooms to a join.</summary>
    private const short RoomFull = 32765, RoomClosed = 32764, RoomUnknown = 32758;

    /// <summary>What the rooms said to the last join that failed.</summary>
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

        while (Model!.RoomsEnabled)
        {
            if (Model.CommManager.InRoom)
            {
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
            // Who has judged the fight himself only comes back to tell it.
            if (JoinResult.Code == RoomFull || Context.HasJudged) continue;
            if (FightUtil.GetRoomSyncId(Context, FightSyncId.Default) == FightSyncId.EndOfGame)
            {
                if (Context.IsPlayerRole) TakeVerdict();
                else Context.SetErrorCode(FightErrorCode.JoinRoomFailure, "FIGHT-ROOM_NOT_FOUND");
            }
            else if (JoinResult.Code is RoomClosed or RoomUnknown)
            {
                Context.SetErrorCode(FightErrorCode.JoinRoomFailure, "FIGHT-ROOM_NOT_FOUND");
            }
            else
            {
                continue;
            }

            own.Error = RoomClosed;
            yield break;
        }
    }
}
