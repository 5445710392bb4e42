using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>
/// The computer's decisions: its mind is asked, and the answer becomes the commands that a player's touches would give.
/// A side without a mind plays by the quick rules.
/// </summary>
public sealed partial class SceneFight
{
    /// <summary>No sensible phase needs more: a computer that exceeds this is going in circles.</summary>
    private const int MaxActions = 40;
    /// <summary>How far the mind has got with a phase.</summary>
    private const int Undecided = 0, Deciding = 1, Decided = 9;

    // Catching up with another client restarts a phase, which must not restart this count.
    private (PlayerContext? Player, int Turn, FightPhase Phase) _acting;
    private int _actions;

    public StateStackResult SqStateRide_AI(StateStack s)
    {
        var player = Context.TurnPlayer;
        switch (s.Phase)
        {
            case Undecided:
                return Begin(s, player, SqStateRide_QuickAI, SqStateRide_Idle);
            case Deciding:
                ProgrammableWaitEnd("ride");
                s.Phase = Decided;
                player.AIController!.PushStateRidePhaseAI(s, Context, player.Index, commands => IssueLast(s, commands));
                return StateStackResult.Yield;
            default:
                ProgrammableWaitEnd("ride_end");
                return Become(s, SqStateRide_Exit);
        }
    }

    /// <summary>One action after the other, until the mind has had enough.</summary>
    public StateStackResult SqStateMain_AI(StateStack s)
    {
        var player = Context.TurnPlayer;
        if (s.Phase == Undecided) return Begin(s, player, SqStateMain_QuickAI, SqStateMain_Idle);
        if (s.Phase == Decided || Context.HasTimedOut || GoesInCircles()) return Become(s, SqStateMain_Exit);
        var own = s.Top;
        player.AIController!.PushStateMainPhaseAI(s, Context, player.Index, commands => Act(s, own, player.AIController.Result, commands));
        return StateStackResult.Yield;
    }

    /// <summary>The mind has decided on an action. It runs above the routine that reports the decision.</summary>
    private void Act(StateStack s, StateValue own, AIResult result, ICommand[] commands)
    {
        if (result.MainPhaseAction != MainPhaseAction.None) own.Phase = result.MainPhaseAction == MainPhaseAction.End ? Decided : Undecided;
        switch (result.MainPhaseAction)
        {
            case MainPhaseAction.Move:
                s.Push(SqStateMain_AI_Move, value => value.Extra = commands);
                break;
            case MainPhaseAction.Call:
                s.Push(SqStateMain_AI_Call, value => value.Extra = commands);
                break;
            case MainPhaseAction.ActivateAbility:
                s.Push(SqStateMain_AI_ActivateAbility, value => value.Extra = result.InvokeActivatedAbilityContext);
                break;
        }
    }

    private StateStackResult SqStateMain_AI_Move(StateStack s)
    {
        var commands = (ICommand[])s.Extra!;
        return Context.TurnPlayer.SpearheadUnit == null ? Leave(s) : IssueLast(s, commands);
    }

    private StateStackResult SqStateMain_AI_Call(StateStack s)
    {
        var commands = (ICommand[])s.Extra!;
        ProgrammableWaitEnd("call");
        s.Pull();
        if (Context.TurnPlayer.SpearheadUnit == null) return StateStackResult.Continue;
        s.Push(SqStateMain_CallEnd);
        s.Push(SqStateCheck);
        return Issue(s, commands);
    }

    /// <summary>The mind worked on a copy: the fight's own ability with the same id is used, if possible.</summary>
    private StateStackResult SqStateMain_AI_ActivateAbility(StateStack s)
    {
        var wanted = s.Extra as AbilityContext;
        s.Pull();
        var owner = Context.UniqueIdToUnit(wanted?.OwnerId ?? 0);
        var ability = owner == null ? null : AbilityManager.GetActivatableAbilities(owner).FirstOrDefault(ability => ability.Id == wanted!.Id);
        if (ability == null || Context.TurnPlayer.SpearheadUnit == null) return StateStackResult.Continue;
        Context.TurnPlayer.SetActivatableCards();
        s.Push(SqStateCheck);
        return Invoke(s, ability);
    }

    public StateStackResult SqStateBattle_AI(StateStack s)
    {
        var player = Context.TurnPlayer;
        if (s.Phase == Undecided)
        {
            var began = Begin(s, player, SqStateBattle_QuickAI, SqStateBattle_Idle);
            if (s.Phase == Deciding) player.AIController!.PushStateBattlePhaseAI(s, Context, player.Index);
            return began;
        }

        var attack = player.AIController?.Result.ResultSimulationAttack?.AttackUnitsData;
        if (attack == null || Context.HasTimedOut || GoesInCircles()) return Become(s, SqStateBattle_Exit);
        s.Phase = Undecided;
        return DeclareAttack(s, attack.OffenceUniqueId, Math.Max(attack.BoostUniqueId, 0), attack.DefenceUniqueId);
    }

    private StateStackResult DeclareAttack(StateStack s, int offence, int booster, int defence)
    {
        Attack.Initialize();
        (Attack.OffenceId, Attack.BoosterId, Attack.DefenceId) = (offence, booster, defence);
        s.Push(SqStateBattle_Attack);
        return StateStackResult.Continue;
    }

    /// <summary>Between two actions the player may take over.</summary>
    private StateStackResult Begin(StateStack s, PlayerContext player, StateStackDelegate quick, StateStackDelegate idle)
    {
        if (TryChangeMode(player) && player.IsManualOperation) return Become(s, idle);
        if (DebugOptions.GetFightQuickAI || player.AIController == null) return Become(s, quick);
        s.Phase = Deciding;
        return StateStackResult.Yield;
    }

    private bool GoesInCircles()
    {
        var now = (Context.TurnPlayer, Context.TurnCount, Context.FightPhase);
        if (_acting != now) (_acting, _actions) = (now, 0);
        if (++_actions <= MaxActions) return false;
        Log.Warn($"The computer has acted {MaxActions} times in one phase, and is stopped there");
        return true;
    }

    private static StateStackResult Become(StateStack s, StateStackDelegate next)
    {
        s.Swap(next);
        return StateStackResult.Continue;
    }
}
