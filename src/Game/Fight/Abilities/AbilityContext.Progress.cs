namespace Client.Scenes.Fight;

/// <summary>How far an invocation is, and what its record says.</summary>
public sealed partial class AbilityContext
{
    /// <summary>-1 = none.</summary>
    public int LastSelectedCostIndex { get; private set; } = -1;
    public int LastResolvedEffectIndex { get; private set; } = -1;

    public CostContext[] Costs { get; private set; } = [];
    public AbilityEffectContext[] Effects { get; private set; } = [];

    public bool ExistsCost => Costs.Length > 0;
    public bool IsAllSelectedCosts => LastSelectedCostIndex + 1 == Costs.Length;
    public bool IsAllResolveEffects => LastResolvedEffectIndex + 1 == Effects.Length;
    public bool NeedChooseEffectBeforeCostPay => NotBuilt.Answer(false);
    public bool NeedChooseTargetsAfterCostPay => NotBuilt.Answer(false);

    public AbilityKeyword Keyword => NotBuilt.Answer(AbilityKeyword.None);
    public AbilityType Type => NotBuilt.Answer(AbilityType.None);
    public bool IsActivated => NotBuilt.Answer(false);
    public bool IsInvocation => NotBuilt.Answer(false);
    public bool IsTimedTrigger => NotBuilt.Answer(false);
    public bool ShouldShowInfo => NotBuilt.Answer(false);
    public bool ShouldUseExternalReference => NotBuilt.Answer(false);

    public void OnCostTargetSelect(IssuerOfCommandData data) => NotBuilt.Answer();
    public AbilityEffectContext? GetShouldResolveAbilityEffect() => NotBuilt.Answer<AbilityEffectContext>();
    public void OnResolveEffect() => LastResolvedEffectIndex++;

    /// <summary>One cost of the ability.</summary>
    public sealed partial class CostContext
    {
        public ActionKeyword Keyword => NotBuilt.Answer(ActionKeyword.None);
        public ExecutionContext Execution { get; private set; } = new();
    }
}
