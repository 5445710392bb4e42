namespace Client.Scenes.Fight;

/// <summary>The spine: phase after phase, saved at each change, until a judgement replaces the whole stack.</summary>
public sealed partial class SceneFight
{
    /// <summary>Off where thousands of fights are played.</summary>
    public bool ShouldSave = true;

    /// <summary>Raised where the fight can be resumed: whenever a phase begins, and in the middle of the mulligan and end phases.</summary>
    public event Action? Saving;

    public StateStackResult SqStateTurn(StateStack s)
    {
        var player = Context.TurnPlayer;
        if (Context.FightPhase == FightPhase.None) Context.SetFightPhase(FightPhase.Deal);
        else if (SharesOneScreen(player)) return TurnBoard(s);
        if (Context.FightPhase == FightPhase.Stand && Context.TurnProgress <= TurnProgressId.StandPhase_Start) PublishTurn();
        Save();
        return Context.FightPhase switch
        {
            FightPhase.Deal => Phase_Deal(s, player),
            FightPhase.Mulligan => Phase_Mulligan(s, player),
            FightPhase.StandUp => Phase_StandUp(s, player),
            FightPhase.Stand => Phase_Stand(s, player),
            FightPhase.Draw => Phase_Draw(s, player),
            FightPhase.Ride => Phase_Ride(s, player),
            FightPhase.Main => Phase_Main(s, player),
            FightPhase.Battle => Phase_Battle(s, player),
            FightPhase.End => Phase_End(s, player),
            FightPhase.Loop => Phase_Loop(s, player),
            _ => StateStackResult.Yield,
        };
    }

    // The last one pushed runs first: music before the mulligan and the stand-up, after a stand or battle phase.
    private StateStackResult Phase_Deal(StateStack s, PlayerContext player) => Enter(s, TurnProgressId.Deal_Start, TurnProgressId.Deal_End, SqStateDeal);
    private StateStackResult Phase_Mulligan(StateStack s, PlayerContext player) =>
        Enter(s, TurnProgressId.Mulligan_Start, TurnProgressId.Mulligan_End, SqStateMulligan, SqStateRequestBgm);
    private StateStackResult Phase_StandUp(StateStack s, PlayerContext player) =>
        Enter(s, TurnProgressId.StandUp_Start, TurnProgressId.StandUp_End, SqStateStandUp, SqStateRequestBgm);
    private StateStackResult Phase_Stand(StateStack s, PlayerContext player) =>
        Enter(s, TurnProgressId.StandPhase_Start, TurnProgressId.StandPhase_End, SqStateRequestBgm, Own(player, SqStateStandPhase));
    private StateStackResult Phase_Draw(StateStack s, PlayerContext player) =>
        Enter(s, TurnProgressId.DrawPhase_Start, TurnProgressId.DrawPhase_End, Own(player, SqStateDrawPhase));
    private StateStackResult Phase_Ride(StateStack s, PlayerContext player) =>
        Enter(s, TurnProgressId.RidePhase_Start, TurnProgressId.RidePhase_End, Own(player, SqStateRidePhase));
    private StateStackResult Phase_Main(StateStack s, PlayerContext player) =>
        Enter(s, TurnProgressId.MainPhase_Start, TurnProgressId.MainPhase_End, Own(player, SqStateMainPhase));
    private StateStackResult Phase_Battle(StateStack s, PlayerContext player) =>
        Enter(s, TurnProgressId.BattlePhase_Start, TurnProgressId.BattlePhase_End, SqStateRequestBgm, Own(player, SqStateBattlePhase));
    private StateStackResult Phase_End(StateStack s, PlayerContext player) =>
        Enter(s, TurnProgressId.EndPhase_Start, TurnProgressId.EndPhase_End, Own(player, SqStateEndPhase));
    private StateStackResult Phase_Loop(StateStack s, PlayerContext player) =>
        Enter(s, Context.TurnProgress, Context.TurnProgress, Own(player, SqStateLoopPhase));

    /// <summary>A phase that was interrupted continues where it was.</summary>
    private StateStackResult Enter(StateStack s, TurnProgressId first, TurnProgressId last, params StateStackDelegate[] procedures)
    {
        if (Context.TurnProgress < first || Context.TurnProgress > last) Context.SetTurnProgress(first);
        foreach (var procedure in procedures) s.Push(procedure);
        return StateStackResult.Continue;
    }

    /// <summary>Only one client issues a phase's commands. The other one follows.</summary>
    private StateStackDelegate Own(PlayerContext player, StateStackDelegate procedure) =>
        Context.IsPlayerRole && (Context.IsSinglePlayer || player.IsOwner) ? procedure : SqStateSync;

    private StateStackDelegate? ProcedureOf(FightPhase phase) => phase switch
    {
        FightPhase.StandUp => SqStateStandUp,
        FightPhase.Stand => SqStateStandPhase,
        FightPhase.Draw => SqStateDrawPhase,
        FightPhase.Ride => SqStateRidePhase,
        FightPhase.Main => SqStateMainPhase,
        FightPhase.Battle => SqStateBattlePhase,
        FightPhase.End => SqStateEndPhase,
        FightPhase.Loop => SqStateLoopPhase,
        _ => null,
    };

    /// <summary>Hands the turn over, and waits until the opponent has received all its commands.</summary>
    public StateStackResult SqStateLoopPhase(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            if (Context.FightPhase != FightPhase.Loop) s.Pull();
            else Issue(s, new CommandPhaseLoop(Context.TurnPlayer.PreemptiveId), Go(TurnProgressId.StandPhase_Start), new CommandEndOfPhase(FightPhase.Loop, FightPhase.Stand));
        }
        // An opponent who asks for the whole fight accepts no commands until it has arrived.
        else if (TryResync(s)) return StateStackResult.Continue;
        else if (CommandManager.IsSendBufferEmpty) s.Pull();
        else
        {
            CommandManager.Resend();
            _handsOver = true;
        }

        return StateStackResult.Yield;
    }

    private void Save()
    {
        Saving?.Invoke();
        if (!ShouldSave) return;
        FightUtil.TrySaveContext(Context, SaveDataFormat.Encrypted);
        _savedNow = true;
    }

    /// <summary>Developers may play both sides by hand: the turn player's is always at the bottom.</summary>
    private bool SharesOneScreen(PlayerContext player) => DebugHelper.IsDebugBuild && DebugOptions.GetFightFixManualPlayer && Context.FightPhase == FightPhase.Stand
        && Context.IsSinglePlayer && Context.IsPlayerRole && !player.IsOwner && Context.Players.All(FightUtil.IsManualOperation);

    private StateStackResult TurnBoard(StateStack s)
    {
        var bytes = new byte[16];
        Model!.Serialize(ref bytes, 0, saveSettings: true);
        Model.Deserialize(bytes, 0, swap: true);
        s.Push(SqStateRestore);
        return StateStackResult.Yield;
    }
}
