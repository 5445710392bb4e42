using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>What the computer chooses for an ability. Its graphs think on a copy, so their answers are unique ids.</summary>
public sealed partial class SceneFight
{
    private StateStackResult Cost_SelectTarget_AI(StateStack s, AbilityContext ability)
    {
        if (ability.GetShouldSelectTargetCost() is not { } cost || CardSelectorManager.Create(cost, ability, Context) is not { AppropriateTargets: true } selector)
        {
            s.Phase = 0;
            return Skip(AbilityProgressId.Invoke_End);
        }

        if (s.Phase == 0)
        {
            var own = s.Top;
            own.Phase = 2;
            own.Extra = AIManager.PushCostAbilityTargetAI(s, ability, Context);
            return StateStackResult.Continue;
        }

        var paid = Payment(selector, ((AIResult)s.Extra!).CommandTargetContext.UniqueIds);
        s.Phase = 0;
        return IssueBeforeEffect(s, new CommandSetCostTarget(paid));
    }

    /// <summary>Whoever chooses too little, or what can't be taken, would get the ability for nothing.</summary>
    private UnitContext[] Payment(ICardSelector selector, int[] ids)
    {
        var units = AbilityManager.GetUnitsFrom(ids);
        var needed = selector.MaxCount == 0 ? selector.SelectableUnits.Count : Math.Min(selector.MaxCount, selector.SelectableUnits.Count);
        return units.Distinct().Count() == needed && Array.TrueForAll(units, selector.SelectableUnits.Contains) ? units : selector.AutoResolverFunc();
    }

    /// <summary>Targets, circles and option of an effect at once.</summary>
    private StateStackResult Effect_Select_AI(StateStack s, AbilityContext ability)
    {
        if (ability.GetShouldResolveAbilityEffect() is not { } effect) return Skip(AbilityProgressId.Invoke_End);
        if (s.Phase == 0 && !AbilityManager.MeetCondition(effect.Condition, ability)) return Skip(AbilityProgressId.Effect_End);
        if (s.Phase == 0 && (effect.NeedUnitTarget || effect.NeedOptionSelect))
        {
            var own = s.Top;
            own.Phase = 11;
            own.Extra = AIManager.PushStateAbilityTargetAI(s, ability, Context);
            return StateStackResult.Continue;
        }

        if (s.Phase == 11)
        {
            var decision = (AIResult)s.Extra!;
            effect.SetCommandTarget(decision.CommandTargetContext);
            effect.SetOption(decision.AbilityOption);
        }

        (s.Phase, s.Extra) = (0, null);
        return Skip(ability.NeedChooseTargetsAfterCostPay ? AbilityProgressId.Cost_Pay : AbilityProgressId.Effect_Resolve);
    }

    private StateStackResult Effect_Resolve(StateStack s, AbilityContext ability)
    {
        if (ability.GetShouldResolveAbilityEffect() is not { } effect) return Skip(AbilityProgressId.Invoke_End);
        var commands = AbilityManager.CreateIssuer(effect, ability, Context)?.Issue() ?? [];
        return IssueInEffect(s, [.. commands, new CommandAbilityProgress(effect.NeedConfirmWithResolveAfter ? AbilityProgressId.Effect_SelectConfirm : AbilityProgressId.Effect_End)]);
    }
}
