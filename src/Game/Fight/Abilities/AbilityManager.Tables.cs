namespace Client.Scenes.Fight;

/// <summary>From the numbers of ability data to code. Each table stands beside what it names, and all engines share it.</summary>
public sealed partial class AbilityManager
{
    public delegate bool ConditionDelegate(AbilityContext ability, ConditionContext condition, IFightContext context);
    /// <summary>The target is valid.</summary>
    public delegate bool CardFilterDelegate(UnitContext target, AbilityContext ability, CardFilterContext filter);

    /// <summary>None for executions that do nothing.</summary>
    public static IIssuerOfCommand? CreateIssuer(ExecutionContext execution, AbilityContext ability, IFightContext context, bool isCost)
    {
        if (!TypeOfIssuer.TryGetValue(execution.Type, out var make)) return null;
        var issuer = make();
        issuer.SetUp(execution, ability, context, isCost);
        return issuer;
    }

    public static IIssuerOfCommand? CreateIssuer(AbilityEffectContext effect, AbilityContext ability, IFightContext context) =>
        CreateIssuer(effect.Execution, ability, context, isCost: false);

    /// <summary>A kind that nobody knows never holds.</summary>
    public bool MeetCondition(ConditionContext condition, AbilityContext ability) =>
        condition.Type == ConditionType.None || ConditionDelegates.TryGetValue(condition.Type, out var meets) && meets(ability, condition, Context!);

    /// <summary>Filters that nobody knows are passed over. A card that isn't there passes only where nothing is asked.</summary>
    public static bool MeetCardFilters(UnitContext? target, AbilityContext ability, CardFilterContext[] filters)
    {
        if (filters.Length == 0) return true;
        if (!UnitContext.IsValid(target)) return false;
        foreach (var filter in filters)
            if (CardFilterDelegates.TryGetValue(filter.Type, out var meets) && !meets(target, ability, filter)) return false;
        return true;
    }
}
