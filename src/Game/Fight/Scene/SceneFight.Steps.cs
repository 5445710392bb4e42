namespace Client.Scenes.Fight;

/// <summary>
/// How every phase is played: a step hands over commands and lets them run; the procedure then runs again and finds the progress that they set.
/// </summary>
public sealed partial class SceneFight
{
    private delegate StateStackResult Step(StateStack s, PlayerContext player);

    private static CommandTurnProgress Go(TurnProgressId next) => new(next);
    private static CommandCheckProgress Go(CheckProgressId next) => new(next);

    /// <summary>Leaves when the phase is over, or when it has no such step.</summary>
    private StateStackResult Play(StateStack s, FightPhase phase, PlayerContext player, Step? step)
    {
        if (Context.FightPhase != phase) return Leave(s);
        if (MayOpenDebug)
        {
            s.Push(SqStateDebug);
            return StateStackResult.Continue;
        }

        TriggerToAdditionalDisplay(Context.TurnProgress);
        return step == null ? Leave(s) : step(s, player);
    }

    /// <summary>The commands run before the procedure runs again.</summary>
    private StateStackResult Issue(StateStack s, params ReadOnlySpan<ICommand?> commands)
    {
        CommandManager.SendAndEnqueueImmediate(commands);
        return Execute(s);
    }

    /// <summary>The same for commands that every client issues itself.</summary>
    private StateStackResult IssueHere(StateStack s, params ReadOnlySpan<ICommand?> commands)
    {
        CommandManager.Enqueue(commands);
        return Execute(s);
    }

    /// <summary>The procedure ends with these commands.</summary>
    private StateStackResult IssueLast(StateStack s, params ReadOnlySpan<ICommand?> commands)
    {
        s.Pull();
        return Issue(s, commands);
    }

    /// <summary>The commands are followed by a check timing.</summary>
    private StateStackResult IssueAndCheck(StateStack s, params ReadOnlySpan<ICommand?> commands)
    {
        s.Push(SqStateCheck);
        return Issue(s, [.. commands, CommandManager.CreateCheckTiming()]);
    }

    private StateStackResult Execute(StateStack s) => Push(s, SqStateCommandExecutor);

    /// <summary>The procedure runs at once, and the one that pushed it continues after it.</summary>
    private static StateStackResult Push(StateStack s, StateStackDelegate procedure)
    {
        s.Push(procedure);
        return StateStackResult.Continue;
    }

    private static StateStackResult Leave(StateStack s)
    {
        s.Pull();
        return StateStackResult.Continue;
    }
}
