namespace Client.Scenes.Fight;

/// <summary>May it be cancelled, and who must be asked?</summary>
public sealed partial class AbilityContext
{
    /// <summary>Once the answer is no, it stays no: what an effect is about to show can't be taken back.</summary>
    public bool GetIsCancelable(bool isCost)
    {
        var isSettled = IsMust || !isCost && (NeedChooseEffectBeforeCostPay || NextEffect?.IsPrivateAreaByEffect == true);
        if (isSettled) CanCancel = false;
        return CanCancel;
    }

    /// <summary>The first choice is shown even if it is forced: there the player may still decline.</summary>
    public bool GetShouldPlusSelectOption(bool isCost) => IsAutomatic && GetIsCancelable(isCost) && !WasChosen;

    /// <summary>No other choice asks the player, so a question of its own must.</summary>
    public bool NeedChooseInvokeAbility(FightContext context)
    {
        if (IsMust) return false;
        if (Array.Exists(Costs, cost => CardSelectorManager.Create(cost, this, context) is { ShouldSkipUI: false })) return false;
        return ExistsCost && NextEffect?.IsPrivateAreaByEffect == true || ShouldEffectSkipSelectUI(context);
    }

    public bool ShouldEffectSkipSelectUI(FightContext context) =>
        NextEffect is { } effect && (!effect.NeedUnitTarget || (CardSelectorManager.Create(effect, this, context)?.ShouldSkipUI ?? true));

    private AbilityEffectContext? NextEffect => EffectAt(ShouldResolveEffectIndex);
}
