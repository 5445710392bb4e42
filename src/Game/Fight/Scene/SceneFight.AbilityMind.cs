using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>
/// What the computer chooses for an ability. Its graphs work on a copy of the fight, so their answers are unique ids. They run on a level of their own:
/// the answer waits in the asking level's Extra. That level is fetched before asking, since asking pushes another.
/// </summary>
public sealed partial class SceneFight
{
    private StateStackResult Cost_SelectTarget_AI(StateStack s, AbilityContext ability)
    {
        if (ability.GetShouldSelectTargetCost() is not { } cost
            || CardSelectorManager.Create(cost, ability, Context) is not { AppropriateTargets: true } selector)
        {
            s.Extra = null;
            return Skip(AbilityProgressId.Invoke_End);
        }

        var own = s.Top;
        if (own.Extra is not AIResult decision)
        {
            own.Extra = AIManager.PushCostAbilityTargetAI(s, ability, Context);
            return StateStackResult.Continue;
        }

        own.Extra = null;
        return IssueBeforeEffect(s, new CommandSetCostTarget(Payment(selector, decision.CommandTargetContext.UniqueIds)));
    }

    /// <summary>Too few cards, or ones that can't be taken, would give the ability away for nothing.</summary>
    private UnitContext[] Payment(ICardSelector selector, int[] ids)
    {
        var units = AbilityManager.GetUnitsFrom(ids);
        var needed = selector.MaxCount == 0 ? selector.SelectableUnits.Count : Math.Min(selector.MaxCount, selector.SelectableUnits.Count);
        return units.Distinct().Count() == needed && Array.TrueForAll(units, selector.SelectableUnits.Contains) ? units : selector.AutoResolverFunc();
    }

    /// <summary>Chooses an effect's targets, circles and option all at once.</summary>
    private StateStackResult Effect_Select_AI(StateStack s, AbilityContext ability)
    {
        if (ability.GetShouldResolveAbilityEffect() is not { } effect) return Skip(AbilityProgressId.Invoke_End);
        var own = s.Top;
        if (own.Extra is AIResult decision)
        {
            effect.SetCommandTarget(decision.CommandTargetContext);
            effect.SetOption(decision.AbilityOption);
            own.Extra = null;
        }
        else if (!AbilityManager.MeetCondition(effect.Condition, ability))
        {
            return Skip(AbilityProgressId.Effect_End);
        }
        else if (effect.NeedUnitTarget || effect.NeedOptionSelect)
        {
            own.Extra = AIManager.PushStateAbilityTargetAI(s, ability, Context);
            return StateStackResult.Continue;
        }

        return Skip(ability.NeedChooseTargetsAfterCostPay ? AbilityProgressId.Cost_Pay : AbilityProgressId.Effect_Resolve);
    }

    private StateStackResult Effect_Resolve(StateStack s, AbilityContext ability)
    {
        if (ability.GetShouldResolveAbilityEffect() is not { } effect) return Skip(AbilityProgressId.Invoke_End);
        var commands = AbilityManager.CreateIssuer(effect, ability, Context)?.Issue() ?? [];
        return IssueInEffect(s, [.. commands, new CommandAbilityProgress(effect.NeedConfirmWithResolveAfter ? AbilityProgressId.Effect_SelectConfirm : AbilityProgressId.Effect_End)]);
    }
}
