namespace Client.Scenes.Fight;

/// <summary>The battle phase around its attacks.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateBattlePhase(StateStack s) => Play(s, FightPhase.Battle, Context.TurnPlayer, Context.TurnProgress switch
    {
        TurnProgressId.BattlePhase_Start => BattlePhase_Start,
        TurnProgressId.StartStep_Check1 => StartStep_Check1,
        TurnProgressId.BattlePhase_Playable => BattlePhase_Playable,
        TurnProgressId.BattlePhase_End => BattlePhase_End,
        _ when Context.InBattle => GoOnWithAttack,
        _ => null,
    });

    /// <summary>Attacks get thinking time of their own.</summary>
    private StateStackResult BattlePhase_Start(StateStack s, PlayerContext player)
    {
        var extension = Context.HasTimedOut
            ? null
            : new CommandExtendTime(player.PreemptiveId, GameData.GetFightExtendSecondsWhenBattle(player.TimeOutCount), resetTimeOut: true);
        return Issue(s, new CommandChangePhase(FightPhase.Battle, player.PreemptiveId), extension, Go(TurnProgressId.StartStep_Check1));
    }

    private StateStackResult StartStep_Check1(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.BattlePhase_Playable));

    private StateStackResult BattlePhase_Playable(StateStack s, PlayerContext player)
    {
        s.Push(Context.IsTutorialFight && !player.IsOwner ? SqStateBattle_TutorialIdle
            : Context.HasTimedOut || !player.AttackEnable ? SqStateBattle_Exit
            : player.IsManualOperation ? SqStateBattle_Idle : SqStateBattle_AI);
        return StateStackResult.Continue;
    }

    private StateStackResult BattlePhase_End(StateStack s, PlayerContext player) => Issue(s, new CommandEndOfPhase(FightPhase.Battle, FightPhase.End));

    /// <summary>Resumes a fight that was saved in the middle of an attack.</summary>
    private StateStackResult GoOnWithAttack(StateStack s, PlayerContext player)
    {
        s.Push(SqStateBattle_Attack);
        return StateStackResult.Continue;
    }
}
