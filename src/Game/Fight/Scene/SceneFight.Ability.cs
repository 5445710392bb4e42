namespace Client.Scenes.Fight;

/// <summary>
/// The course of one ability: its costs get their targets and are paid, then its effects are chosen and resolved one by one.
/// As long as it can be cancelled, its commands are held back from the other client, and a snapshot can restore the fight.
/// </summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateAbility(StateStack s)
    {
        if (!Context.InInvokeAbility) return Leave(s);
        var ability = AbilityManager.InvokatingAbility;
        if (!AbilityContext.IsValid(ability))
        {
            Context.ResetAbilityProgress();
            return Leave(s);
        }

        if (TryRejoin(s)) return StateStackResult.Continue;
        TriggerToAdditionalDisplay(Context.AbilityProgress);
        var thinks = Thinks(Context.TurnPlayer);
        return Context.AbilityProgress switch
        {
            AbilityProgressId.Invoke_Start => AbilityInvoke_Start(s, ability),
            AbilityProgressId.Invoke_Cancel => AbilityInvoke_Cancel(s, ability),
            AbilityProgressId.Cost_SelectTarget => thinks ? Cost_SelectTarget_AI(s, ability) : Cost_SelectTarget(s, ability),
            AbilityProgressId.Cost_Pay => IssueInEffect(s, new CommandCostsPay()),
            AbilityProgressId.Effect_Start => thinks ? Effect_Select_AI(s, ability) : IssueInEffect(s, new CommandStartOfEffect()),
            AbilityProgressId.Effect_SelectTarget => Effect_SelectTarget(s, ability),
            AbilityProgressId.Effect_SelectCircle => Effect_SelectCircle(s, ability),
            AbilityProgressId.Effect_SelectOption or AbilityProgressId.Effect_SelectConfirm => Effect_SelectOption(s, ability),
            AbilityProgressId.Effect_Resolve => Effect_Resolve(s, ability),
            AbilityProgressId.Effect_End => IssueInEffect(s, new CommandEndOfEffect()),
            _ => AbilityInvoke_End(s),
        };
    }

    private StateStackResult Skip(AbilityProgressId next)
    {
        Context.SetAbilityProgress(next);
        return StateStackResult.Continue;
    }

    private StateStackResult IssueBeforeEffect(StateStack s, params ICommand[] commands)
    {
        AbilityUtil.CommandsEnqueueSquenceBeforeEffect(Context, commands);
        return Execute(s);
    }

    private StateStackResult IssueInEffect(StateStack s, params ICommand[] commands)
    {
        AbilityUtil.CommandsEnqueueSquenceInEffect(Context, commands);
        return Execute(s);
    }

    private StateStackResult AbilityInvoke_Start(StateStack s, AbilityContext ability)
    {
        Model!.ResetActivatable();
        AbilityManager.ClearPoolCommands();
        return IssueBeforeEffect(s, new CommandInitializeInvoke(ability));
    }

    /// <summary>Restores everything except the time that the player took.</summary>
    private StateStackResult AbilityInvoke_Cancel(StateStack s, AbilityContext ability)
    {
        if (AbilityManager.GetSaveData() is { } before)
        {
            var rest = Context.TurnPlayer.RestTime;
            Context.Deserialize(before, 0, swap: false);
            Context.TurnPlayer.SetRestTime(rest);
            s.Push(SqStateRestore);
        }

        AbilityManager.Withdraw(ability);
        Context.ResetAbilityProgress();
        Model!.UpdateActivatable();
        return StateStackResult.Continue;
    }

    /// <summary>An ability may have changed anything, so a check timing follows.</summary>
    private StateStackResult AbilityInvoke_End(StateStack s)
    {
        CommandManager.Pool(AbilityManager.GetPoolCommands());
        AbilityManager.ClearPoolCommands();
        return Issue(s, new CommandFinalizeInvoke(), CommandManager.CreateCheckTiming());
    }
}
