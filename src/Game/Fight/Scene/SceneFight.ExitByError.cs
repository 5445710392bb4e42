using Client.Scenes.FightResult;
using Client.Scenes.Parcels;

namespace Client.Scenes.Fight;

/// <summary>Errors that end a fight from outside. The player gets a message, the server a report where it counts, and the saved fight is deleted.</summary>
public sealed partial class SceneFight
{
    /// <summary>Null when all went well.</summary>
    private IEnumerator? ExitByError(StateStack s, ExitData exit) => Context.ErrorCode switch
    {
        FightErrorCode.JoinRoomFailure => ExitWithJoinRoomFailureError(s, exit),
        FightErrorCode.InvalidMatch => ExitWithInvalidMatchError(s, exit),
        FightErrorCode.OpponentDidNotReturn => ExitWithOpponentDidNotReturnError(s, exit),
        FightErrorCode.UnreadableSave => ExitWithUnreadableSaveError(s, exit),
        _ => null,
    };

    private IEnumerator ExitWithJoinRoomFailureError(StateStack s, ExitData exit)
    {
        yield return CoTellError(
            s, () => SharedStateDelegates.PushStateRequestResultFightApi(s, NewResult((result, session) => result.SetRetire(session, Context.FightType))));
        if (Context.IsFriendFight) GoHome(exit);
    }

    private IEnumerator ExitWithInvalidMatchError(StateStack s, ExitData exit)
    {
        // If the report doesn't get through, the title repeats it. It recognises the saved fight by the missing room.
        Context.Settings!.RoomName = "";
        FightUtil.SaveSettings(Context.Settings, SaveDataFormat.Encrypted);
        yield return CoTellError(s, () => SharedStateDelegates.PushStateRequestCheckFightDisconnectApi(s, isInvalidMatch: true));
        if (Context.IsFriendFight || Context.IsRankFight || FightUtil.IsShopFight(Context.FightType)) GoHome(exit);
    }

    /// <summary>The player who stayed has won.</summary>
    private IEnumerator ExitWithOpponentDidNotReturnError(StateStack s, ExitData exit)
    {
        yield return CoTellError(s, () => SharedStateDelegates.PushStateRequestResultFightApi(s, NewResult((result, session) =>
        {
            Context.CollectedData!.Apply(Context, Context.P1);
            result.SetCollectedData(session, Context.Settings!, Context.CollectedData);
            result.SwitchToWin();
        })));
        if (Context.IsFriendFight) GoHome(exit);
    }

    /// <summary>There was no fight, so there is no result. The server only knows of an interrupted one.</summary>
    private IEnumerator ExitWithUnreadableSaveError(StateStack s, ExitData exit)
    {
        // An update may have removed some of its cards. If it stayed open, it would be lost as soon as the next fight starts.
        if (Context.Settings!.Reboot) SharedStateDelegates.PushStateRequestCheckFightDisconnectApi(s, isInvalidMatch: true);
        yield return null;
        yield return CoTellError(s, null);
        if (exit.NextScene == "FightResult") exit.GoTo("Home", new(new FightTopParcel((RankFightParcel?)null)));
    }

    private IEnumerator CoTellError(StateStack s, Action? request)
    {
        yield return CoStateSystemDialog(s, Context.ErrorDialogPreset);
        if (request != null && Context.IsPlayerRole
            && (Context.IsRankFight || Context.IsFriendFight || Context.IsDebugFight || FightUtil.IsShopFight(Context.FightType)))
        {
            request();
            yield return null;
        }

        FightUtil.DeleteFightDataFiles();
    }

    /// <summary>The dialog is modal: the caller continues when the player has closed it.</summary>
    private IEnumerator CoStateSystemDialog(StateStack s, string presetName)
    {
        Model!.SetRoomsDisable();
        SharedStateDelegates.PushStateLeaveRoomsRoom(s, becomeInactive: true);
        yield return null;
        SystemUI.Dialog(presetName);
        yield return null;
    }

    private void GoHome(ExitData exit)
    {
        exit.GoTo("Home", new(new FightTopParcel((RankFightParcel?)null)));
        if (Context.IsFriendFight) GameData.ResetRetryFightParcel();
    }

    private ResultFightRequestApiData NewResult(Action<ResultFightRequestApiData, string> fill)
    {
        var result = new ResultFightRequestApiData();
        fill(result, Context.Settings!.Players[0].SessionId);
        return result;
    }
}
