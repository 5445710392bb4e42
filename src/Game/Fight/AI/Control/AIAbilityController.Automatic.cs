namespace Client.Scenes.Fight.AI;

/// <summary>Choices without a graph.</summary>
public sealed partial class AIAbilityController
{
    private AbilityContext Ability => Context.AbilityContext!;

    private void ResolveEffect()
    {
        if (Context.TargetContext is not { TargetUnits: not null } target || Ability.GetShouldResolveAbilityEffect() is not { } effect) return;
        var units = CardSelectorManager.Create(effect, Ability, Context.OriginalFightContext)?.AutoResolverFunc() ?? [];
        Result.CommandTargetContext = new(units);
        if (target.TargetCircles == null) return;
        effect.SetCommandTarget(units, null);
        ChooseCircles(effect.Execution);
    }

    private void ResolveCost()
    {
        if (Context.TargetContext is not { TargetUnits: not null } target || Ability.GetShouldSelectTargetCost() is not { } cost) return;
        var units = CardSelectorManager.Create(cost, Ability, Context.OriginalFightContext)?.AutoResolverFunc() ?? [];
        Result.CommandTargetContext = new(units);
        if (target.TargetCircles == null || cost.Execution.CircleIds.Length == 0) return;
        cost.SetIssuerData(units);
        ChooseCircles(cost.Execution);
    }

    private void ChooseCircles(ExecutionContext execution)
    {
        if (CircleSelectorManager.CreateSelector(execution, Ability, Ability.Master!) is { } selector) Result.CommandTargetContext.CircleIds = selector.AutoResolverFunc();
    }
}
