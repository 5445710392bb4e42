namespace Client.Scenes.Fight;

/// <summary>Who chooses which cards go back: a person on a screen, the computer by its graph, or the other client.</summary>
public sealed partial class SceneFight
{
    private IEnumerator CoStateMulligan_Manual(StateStack s, PlayerContext player)
    {
        LayerMulligan? screen = null;
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(s, FightBundle, "Fight_Mulligan", loaded =>
        {
            screen = (LayerMulligan)loaded!;
            screen.Initialize([Model, player]);
            Model!.SetFocusLayer(screen);
        });
        while (screen == null || screen.ExitCode == 0) yield return null;
        Context.StoreMulliganCommand(screen.MulliganCommand);
        SceneHelper.UnloadSceneWithName(screen.Object.Name);
        yield return CoStateMulligan_Publish(s, player);
    }

    /// <summary>
    /// The room keeps the first choice that it receives, and only that one counts:
    /// a connection lost at this moment must not let the two clients change different cards.
    /// </summary>
    private IEnumerator CoStateMulligan_Publish(StateStack s, PlayerContext player)
    {
        while (true)
        {
            yield return null;
            if (Context.IsMultiPlayer && !Context.IsTimeOut && !Model!.CommManager.InRoom) continue;
            FightUtil.TakeMulliganCommand(Context);
            if (Context.P1.MulliganCommand is { } known)
            {
                yield return CoStateMulligan_Change(s, known);
                yield break;
            }

            FightUtil.SetMulliganCommand(Model, Context, player, Context.MulliganCommand!);
        }
    }

    private StateStackResult SqStateMulligan_AI(StateStack s)
    {
        var player = (PlayerContext)s.Extra!;
        switch (s.Phase)
        {
            case 0:
                s.Phase = (Context.Settings!.MulliganMode & (player.IsOwner ? 1 : 2)) != 0 ? 1 : HaveChosen;
                break;
            case 1:
                s.Phase = HaveChosen;
                if (!DebugOptions.GetFightQuickAI)
                    player.AIController?.PushStateMulliganPhaseAI(s, Context, player.Index, command => Choose(player, (CommandMulligan)command));
                break;
            default:
                if (player.MulliganCommand == null && (Context.IsSinglePlayer || Context.MulliganCommand == null))
                    Choose(player, FightUtil.EmptyMulligan(player));
                s.Swap(Context.IsMultiPlayer ? CoStateMulligan_Publish(s, player) : CoStateMulligan_Change(s, player.MulliganCommand!));
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The computer may play this client's side of an online fight.</summary>
    private void Choose(PlayerContext player, CommandMulligan command)
    {
        if (Context.IsMultiPlayer) Context.StoreMulliganCommand(command);
        else player.RequestMulligan(command);
    }

    private IEnumerator CoStateMulligan_Sync(StateStack s)
    {
        var own = s.Top;
        Model!.RequestInstantMessage(InstantMessageId.OppoMulliganWait, isPerpetual: true);
        while (true)
        {
            FightUtil.TakeMulliganCommand(Context);
            if (Context.P1.MulliganCommand != null && Context.P2.MulliganCommand != null) break;
            // A player who has taken over the opponent's fight without having chosen keeps the hand.
            if (Context.P1.MulliganCommand == null)
                FightUtil.SetMulliganCommand(Model, Context, Context.P1, Context.MulliganCommand ?? FightUtil.EmptyMulligan(Context.P1));
            if (Context.P2.MulliganCommand == null && HasGivenUpMulligan()) FightUtil.SetEmptyMulliganCommand(Model, Context, Context.P2);
            yield return null;
        }

        Model.ResetInstantMessage();
        // Usually this client's own has been played. In a fight taken over from the opponent, it is the opponent's.
        foreach (var player in Context.Players)
            if (!player.MulliganCommand!.IsDone(player)) yield return CoStateMulligan_Change(s, player.MulliganCommand);
        s.Push(CoStateSyncing(
            s, own, FightSyncId.EndOfMulligan, _ => Context.TimeLimitRequired ? Context.IsTimeOut : Model.IsDisconnectedOthers, setIndicator: true));
        Context.SetTurnProgress(TurnProgressId.Mulligan_Changed);
    }

    /// <summary>An opponent who has to catch up, or who has left and run out of time, keeps the hand.</summary>
    private bool HasGivenUpMulligan() => Model!.GetResyncState() is { PlayerRole: FightRole.Player } || Context.IsTimeOut && Model.IsDisconnectedOthers;
}
