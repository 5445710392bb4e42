namespace Client.Scenes.Fight;

/// <summary>Finds the selector for a kind of target.</summary>
public static class CardSelectorManager
{
    private static readonly Dictionary<TargetType, Func<CardSelectorBase>> TypeOf = [];

    public static CardSelectorBase? Create(AbilityContext.CostContext cost, AbilityContext ability, IFightContext context) => Create(cost.Target, cost.Execution, ability, context, isCost: true);
    public static CardSelectorBase? Create(AbilityEffectContext effect, AbilityContext ability, IFightContext context) => Create(effect.Target, effect.Execution, ability, context, isCost: false);

    private static CardSelectorBase? Create(TargetContext target, ExecutionContext execution, AbilityContext ability, IFightContext context, bool isCost)
    {
        if (!TypeOf.TryGetValue(target.Type, out var make)) return NotBuilt.Answer<CardSelectorBase>();
        var selector = make();
        selector.Setup(target, execution, ability, context, isCost);
        return selector;
    }
}
