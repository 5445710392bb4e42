namespace Client.Scenes.Fight;

/// <summary>Turns the numbers in ability data into code. Each table is next to the code that it names, and all engines share it.</summary>
public sealed partial class AbilityManager
{
    public delegate bool ConditionDelegate(AbilityContext ability, ConditionContext condition, IFightContext context);
    /// <summary>The target is always valid.</summary>
    public delegate bool CardFilterDelegate(UnitContext target, AbilityContext ability, CardFilterContext filter);

    /// <summary>Null for executions that do nothing.</summary>
    public static IIssuerOfCommand? CreateIssuer(ExecutionContext execution, AbilityContext ability, IFightContext context, bool isCost)
    {
        if (!TypeOfIssuer.TryGetValue(execution.Type, out var make)) return null;
        var issuer = make();
        issuer.SetUp(execution, ability, context, isCost);
        return issuer;
    }

    public static IIssuerOfCommand? CreateIssuer(AbilityEffectContext effect, AbilityContext ability, IFightContext context) =>
        CreateIssuer(effect.Execution, ability, context, isCost: false);

    /// <summary>A condition of an unknown kind never holds.</summary>
    public bool MeetCondition(ConditionContext condition, AbilityContext ability) =>
        condition.Type == ConditionType.None || ConditionDelegates.TryGetValue(condition.Type, out var meets) && meets(ability, condition, Context!);

    /// <summary>Unknown filters are ignored. A missing card passes only if there are no filters.</summary>
    public static bool MeetCardFilters(UnitContext? target, AbilityContext ability, CardFilterContext[] filters)
    {
        if (filters.Length == 0) return true;
        if (!UnitContext.IsValid(target)) return false;
        foreach (var filter in filters)
            if (CardFilterDelegates.TryGetValue(filter.Type, out var meets) && !meets(target, ability, filter)) return false;
        return true;
    }
}
