namespace Client.Scenes.Fight;

/// <summary>How far an invocation has got: costs get their targets one by one, then effects are resolved one by one.</summary>
public sealed partial class AbilityContext
{
    /// <summary>-1 = none; one beyond the last = all are paid.</summary>
    public int LastSelectedCostIndex { get; private set; } = -1;
    public int LastResolvedEffectIndex { get; private set; } = -1;
    /// <summary>Resolved although its first effect finds no target.</summary>
    public bool IsImproper { get; private set; }

    // Built when first needed: most abilities are only checked, and fail at a requirement.
    [AllowNull] public CostContext[] Costs { get => field ??= CostContext.CreateArrayFromIds(Record?.InvokeCostIds ?? []); private set; }
    [AllowNull] public AbilityEffectContext[] Effects { get => field ??= AbilityEffectContext.CreateArrayFromIds(Record?.AbilityEffectIds ?? []); private set; }

    public bool ExistsCost => Costs.Length > 0;
    public int ShouldSelectCostIndex => LastSelectedCostIndex + 1;
    public bool IsAllSelectedCosts => ShouldSelectCostIndex == Costs.Length;
    public int ShouldResolveEffectIndex => LastResolvedEffectIndex + 1;
    public bool IsAllResolveEffects => ShouldResolveEffectIndex == Effects.Length;
    /// <summary>Counts from 1.</summary>
    public int EffectNo => LastResolvedEffectIndex + 2;

    public bool MayResolveImproper => Array.Exists(Costs, cost => cost.MayResolveImproper);
    /// <summary>The costs are paid before anything is chosen for the effects.</summary>
    public bool NeedChooseEffectBeforeCostPay => Array.Exists(Costs, cost => cost.ShouldPriorCostPay);
    /// <summary>The costs are still unpaid when an effect's choices are complete. That may be a later effect, if the first was skipped.</summary>
    public bool NeedChooseTargetsAfterCostPay => ExistsCost && LastSelectedCostIndex < Costs.Length && !NeedChooseEffectBeforeCostPay;

    public CostContext? GetShouldSelectTargetCost() => Costs.ElementAtOrDefault(ShouldSelectCostIndex);
    public AbilityEffectContext? GetShouldResolveAbilityEffect() => Effects.ElementAtOrDefault(ShouldResolveEffectIndex);

    public void OnCostTargetSelect(UnitContext[] units) => OnCostTargetSelect(new IssuerOfCommandData(units));

    public void OnCostTargetSelect(IssuerOfCommandData data)
    {
        GetShouldSelectTargetCost()?.SetIssuerData(data);
        LastSelectedCostIndex++;
    }

    public void OnCostsPaid() => (LastSelectedCostIndex, CanCancel) = (Costs.Length, false);

    public void OnResolveEffect() => LastResolvedEffectIndex++;

    public void ResetProgress()
    {
        (RefValue, RefUniqueIds) = (0, []);
        (LastSelectedCostIndex, LastResolvedEffectIndex) = (-1, -1);
    }

    /// <summary>Null when nothing was chosen.</summary>
    public int[]? GetEffectUniqueIdsAtIndex(int index) => EffectAt(index)?.GetTargetIds() is { Length: > 0 } ids ? ids : null;
    public void SetEffectTargetsAtIndex(UnitContext[] units, int index) => EffectAt(index)?.SetCommandTarget(units, null);

    /// <summary>A cost that lets the ability resolve without a target is paid with cards that would have suited the effect.</summary>
    public void AddCardFilterOfCostWhenImproper()
    {
        if (IsImproper) return;
        IsImproper = true;
        NarrowCosts();
    }

    private void NarrowCosts()
    {
        if (EffectAt(0) is not { } effect) return;
        foreach (var cost in Costs)
            if (cost.MayResolveImproper) cost.Narrow(effect.Target.CardFilters);
    }

    private AbilityEffectContext? EffectAt(int index) =>
        Effects.ElementAtOrDefault(index) is var effect && AbilityEffectContext.IsVaild(effect) ? effect : null;
}
