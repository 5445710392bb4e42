namespace Client.Scenes.Fight;

/// <summary>The ability being invoked, and where its invocation goes next.</summary>
public abstract partial class CommandBase
{
    /// <summary>Without one, the commands of an invocation change nothing.</summary>
    protected static AbilityContext? InvokedAbility(IFightContext context) =>
        context.AbilityManager?.InvokatingAbility is var ability && AbilityContext.IsValid(ability) ? ability : null;

    /// <summary>The next step once everything is chosen for an effect: its cost may still have to be paid.</summary>
    protected static AbilityProgressId PayOrResolve(AbilityContext ability) =>
        ability.NeedChooseTargetsAfterCostPay ? AbilityProgressId.Cost_Pay : AbilityProgressId.Effect_Resolve;
}
