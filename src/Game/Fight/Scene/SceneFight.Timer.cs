namespace Client.Scenes.Fight;

public sealed partial class SceneFight
{
    /// <summary>True when somebody's thinking time has just run out.</summary>
    private bool UpdateTimer()
    {
        var player = Context.InitiativePlayer;
        if (!LoadingFinished || !Context.IsPlayerRole || Context.HasTimedOut || !Context.IsTimeOut) return false;
        if (Context.InMulliganProgress)
        {
            Context.SetTimeOut(true);
            return true;
        }

        if (Context.IsSinglePlayer ? !Context.StandUpFinished : !MayTellTimeOut(player)) return false;
        var command = new CommandTimeOut(Context.TurnCount, player.PreemptiveId);
        Model!.SendRPCCommand(command);
        if (Context.IsMultiPlayer && player.IsOwner) Model.CommManager.SetPlayerCustomProperty(FightDefines.PlayerPropTimeOutTurn, command.TurnCount);
        command.Redo(Context, Model);
        InstantMessageHelper.TryRequestWhenTimeOut(Model, player);
        return true;
    }

    /// <summary>Shown whenever the bubble is free, as long as time is short: a player who comes back late has to see it, too.</summary>
    private void WarnOfLastTimeOut()
    {
        if (!IsLastTimeShort(Context.P1)) Model!.TryHideInstantMessage(InstantMessageId.LastTimeRunsOut);
        else if (Model!.InstantMessage?.RequestId == InstantMessageId.None) Model.RequestInstantMessage(InstantMessageId.LastTimeRunsOut, isPerpetual: true);
    }

    /// <summary>Only one time-out counts per turn: a second one in the same turn can't lose the fight.</summary>
    private bool IsLastTimeShort(PlayerContext player) =>
        Context.StandUpFinished && Context.TimeLimitRequired && !Context.HasTimedOut && InstantMessageHelper.GetShouldShow(player)
        && Context.InitiativePlayer == player && player.IsTimerCountDown && player.RestTime < GameData.GetFightWarningSeconds(0)
        && player.TimeOutCount == GameData.GetFightTimeOutMax() - 1 && player.LastTurnCount < Context.TurnCount;

    /// <summary>The message may get lost, and then one side would end the fight alone. A property is sure to arrive.</summary>
    private void HearTimeOut()
    {
        if (!Context.StandUpFinished || !Context.IsPlayerRole) return;
        var turn = Model!.CommManager.GetPlayerCustomProperty(Model.OppoRoomsPlayer, FightDefines.PlayerPropTimeOutTurn, 0);
        if (turn > Context.P2.LastTurnCount) Obey(new CommandTimeOut(turn, Context.P2.PreemptiveId));
    }

    /// <summary>Each client reports its own time-out; for a player who has left, the other client does.</summary>
    private bool MayTellTimeOut(PlayerContext player) =>
        Model!.CommManager.ConnectedAndReady && Model.CommManager.InRoom && !Model.InResyncState
        && Model.CommEnabled && (player.IsOwner || Model.IsDisconnectedOthers);
}
