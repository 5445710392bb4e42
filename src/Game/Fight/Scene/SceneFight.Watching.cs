namespace Client.Scenes.Fight;

/// <summary>
/// A spectator's fight: it runs what the players send and issues nothing. A spectator who comes early plays deal and mulligans from what the room knows;
/// one who comes later, or misses something, gets the whole fight from the turn player.
/// </summary>
public sealed partial class SceneFight
{
    private const int Replaying = 1, Replayed = 9, BothMulligans = 3;

    public StateStackResult SqStateSpectator(StateStack s)
    {
        if (Context.TimeLimitRequired) CountDownForOpponent(Context.TurnPlayer);
        if (CommandManager.NextAccepted() is { } command)
        {
            s.Push(SqStateRequestBgm);
            s.Push(CommandManager.Run(command, s));
            return StateStackResult.Continue;
        }

        if (Model!.DisconnectedFromRooms || Context.HasCommandLost)
        {
            s.Push(CoStateSyncAsSpectator(s));
            return StateStackResult.Continue;
        }

        return StateStackResult.Yield;
    }

    /// <summary>Up to the first turn: the same deal, then both mulligans in the order in which they become known.</summary>
    public StateStackResult SqStateSpectatorBeforeStandUp(StateStack s)
    {
        switch (s.Phase)
        {
            case 0:
                s.Phase = Replaying;
                Context.SetFightPhase(FightPhase.Deal);
                Phase_Deal(s, Context.TurnPlayer);
                s.Push(SqStateRequestBgm);
                break;
            case Replaying:
                FightUtil.TakeMulliganCommand(Context);
                foreach (var (i, player) in Context.Players.Index())
                {
                    if ((s.Index & 1 << i) != 0 || player.MulliganCommand is not { } mulligan) continue;
                    s.Index |= 1 << i;
                    s.Push(CoStateMulligan_Change(s, mulligan));
                    return StateStackResult.Yield;
                }

                if (s.Index == BothMulligans) s.Phase = Replayed;
                break;
            default:
                SelectedCard = BrowsingCard = null;
                CommandManager.Enqueue(new CommandStandUp());
                Model!.ShowZonePanel();
                s.Swap(SqStateCommandExecutor);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>Asks for the whole fight until the turn player has time to send it.</summary>
    public IEnumerator CoStateSyncAsSpectator(StateStack s)
    {
        SystemUI.SetProcessingIndicatorActive(true);
        SystemUI.SetConnectingEnabled(true);
        _isCatchingUp = true;
        var pause = 1f;
        while (!Context.HasErrorOccurred && !Context.HasJudged)
        {
            var (self, oppo) = (Model!.CommManager.PlayerId, Model.TurnRoomsPlayer?.Id ?? -1);
            if (FightUtil.GetRoomSyncId(Context, FightSyncId.Default) == FightSyncId.EndOfGame)
            {
                Context.ResetErrorCode(FightErrorCode.JoinRoomFailure, "FRIENDFIGHT_WATCH_FAILED_BYFINISH");
                break;
            }

            if (self >= 0 && oppo >= 0 && !Model.IsDisconnectedOthers)
            {
                Model.ResetResyncState();
                Send(ResyncPhase.ContextRequest, self, oppo);
                yield return CoWaitForSync(() => Is(ResyncPhase.ContextResponse), self, oppo);
                if (Is(ResyncPhase.ContextResponse))
                {
                    yield return CoAdopt(s, self, oppo);
                    break;
                }
            }
            else if (!Model.CommManager.InRoom)
            {
                yield return null;
                continue;
            }

            yield return SharedCoroutines.WaitForSeconds(pause);
            pause = Math.Min(pause + 0.5f, 5);
        }

        SystemUI.SetConnectingEnabled(false);
        SystemUI.SetProcessingIndicatorActive(false);
        _isCatchingUp = false;
        Model!.ResetResyncState();
        if (Context.HasErrorOccurred)
        {
            s.Push(CoStateExit(s));
            yield break;
        }

        Model.SetConnectionPhase(ConnectionPhase.Connected);
        Model.SetCommEnable(true);
        Context.Validate();
    }
}
