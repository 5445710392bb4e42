namespace Client.Scenes.Fight;

/// <summary>
/// Each side may change cards of its first hand. Choices travel as properties of the room: each client publishes its own,
/// and plays the other's when both are known.
/// </summary>
public sealed partial class SceneFight
{
    private const int HaveChosen = 9;

    public StateStackResult SqStateMulligan(StateStack s) => Play(s, FightPhase.Mulligan, Context.InitiativePlayer, Context.TurnProgress switch
    {
        TurnProgressId.Mulligan_Start => Mulligan_Start,
        TurnProgressId.Mulligan_Select => Mulligan_Select,
        TurnProgressId.Mulligan_Sync => Mulligan_Sync,
        TurnProgressId.Mulligan_Changed => Mulligan_Changed,
        TurnProgressId.Mulligan_End => Mulligan_End,
        _ => null,
    });

    private StateStackResult Mulligan_Start(StateStack s, PlayerContext player)
    {
        foreach (var side in Context.Players)
        {
            side.SetTimeLimit(GameData.GetFightMulliganSeconds());
            side.StartCountDown();
        }

        return GoOnAt(TurnProgressId.Mulligan_Select);
    }

    /// <summary>Leaves once the choices are made, so the fight is saved with them: a restored one doesn't ask again.</summary>
    private StateStackResult Mulligan_Select(StateStack s, PlayerContext player)
    {
        if (s.Phase == HaveChosen)
        {
            s.Pull();
            return GoOnAt(TurnProgressId.Mulligan_Sync);
        }

        s.Phase = HaveChosen;
        if (Context.IsSinglePlayer) PushMulligan(s, player.Oppo!);
        PushMulligan(s, player);
        return StateStackResult.Continue;
    }

    private StateStackResult Mulligan_Sync(StateStack s, PlayerContext player)
    {
        if (Context.IsSinglePlayer) return GoOnAt(TurnProgressId.Mulligan_Changed);
        s.Push(CoStateMulligan_Sync(s));
        return StateStackResult.Continue;
    }

    private StateStackResult Mulligan_Changed(StateStack s, PlayerContext player)
    {
        foreach (var side in Context.Players) side.StopCountDown();
        return GoOnAt(TurnProgressId.Mulligan_End);
    }

    private StateStackResult Mulligan_End(StateStack s, PlayerContext player)
    {
        Context.SetFightPhase(FightPhase.StandUp);
        return StateStackResult.Continue;
    }

    private StateStackResult GoOnAt(TurnProgressId progress)
    {
        Context.SetTurnProgress(progress);
        return StateStackResult.Continue;
    }

    private void PushMulligan(StateStack s, PlayerContext player)
    {
        if (player.IsManualOperation) s.Push(CoStateMulligan_Manual(s, player));
        else s.Push(SqStateMulligan_AI, value => value.Extra = player);
    }

    private IEnumerator CoStateMulligan_Change(StateStack s, CommandMulligan command) => command.ExecuteCoroutine(Model!, Context, s);
}
