namespace Client.Scenes.Fight;

/// <summary>Runs commands: those of this side, and in an online fight those that the opponent sends.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateCommandExecutor(StateStack s) => CommandManager.SqStateExecute(s);

    /// <summary>Stands in for a phase that the opponent plays, until the command that ends it.</summary>
    public StateStackResult SqStateSync(StateStack s)
    {
        if (Context.IsSpectatorRole)
        {
            s.Swap(CoStateSyncAsSpectator(s));
            return StateStackResult.Continue;
        }
        if (Context.IsSinglePlayer) return Leave(s);
        if (Context.TimeLimitRequired) CountDownForOpponent(Context.TurnPlayer);
        CompareTurn();
        // Commands that have already arrived are executed before the fight is handed on.
        if (CommandManager.IsEmpty && TryResync(s)) return StateStackResult.Continue;
        if (CommandManager.NextAccepted() is { } command)
        {
            if (command is CommandEndOfPhase) s.Pull();
            s.Push(CommandManager.Run(command, s));
            return StateStackResult.Continue;
        }
        _follows = true;
        return Model!.IsDisconnecting && Context.HasTimedOut ? TakeOver(s) : StateStackResult.Yield;
    }

    /// <summary>True when another client, or this one, has to catch up, and the stack starts over for that.</summary>
    private bool TryResync(StateStack s) => TryHelpPeer(s) || TryRejoin(s);
    private bool TryHelpPeer(StateStack s) => Model!.InResyncState && StartOver(s, CoStateSyncAsHost(s));
    private bool TryRejoin(StateStack s) => (Model!.DisconnectedFromRooms || _isApart) && StartOver(s, CoStateSyncAsGuest(s, reboot: false));

    private bool StartOver(StateStack s, IEnumerator routine)
    {
        s.Init(SqStateStartAsPlayer);
        s.Push(routine);
        return true;
    }

    private void CountDownForOpponent(PlayerContext player)
    {
        if (Context.StandUpFinished && Model!.IsDisconnectedOthers && !player.TimerStarted) player.StartAndPauseCountDown();
        player.PauseCountDown(!((Context.IsPlayableTiming || Model!.IsDisconnectedOthers) && player.TimerStarted && CommandManager.IsEmpty));
    }

    /// <summary>The opponent has left and run out of time: this client finishes the phase.</summary>
    private StateStackResult TakeOver(StateStack s)
    {
        s.Pull();
        if (ProcedureOf(Context.FightPhase) is { } procedure) s.Push(procedure);
        if (Context.InInvokeAbility) s.Flow(SqStateAbility, SqStateCheck);
        else if (Context.InCheckTiming) s.Push(SqStateCheck);
        return StateStackResult.Continue;
    }

    /// <summary>
    /// Acknowledges what has arrived, and resends what the other client hasn't received yet:
    /// even after a judgement, or one client would never learn of it.
    /// </summary>
    private void UpdateShippingNo()
    {
        if (Context.IsSinglePlayer || !Model!.CommManager.ConnectedAndReady) return;
        if (!_isCatchingUp) CommandManager.Resend();
        HearTimeOut();
        WatchGap();
        WatchSilence();
        WatchStandstill();
        WatchEnd();
        if (Clock.SinceStart - _toldAt >= ReachSeconds && (FightUtil.GetRoomSyncId(Context, FightSyncId.Default) < _reached || _reached == FightSyncId.EndOfGame && !HasToldVerdict)) Reach(_reached);
        var told = Model.CommManager.GetPlayerCustomProperty(Model.CommManager.Player, FightDefines.PlayerPropShippingNo, 0);
        if (told < Context.LatestShippingNo) Model.CommManager.SetPlayerCustomProperty(FightDefines.PlayerPropShippingNo, Context.LatestShippingNo);
    }
}
