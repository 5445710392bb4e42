namespace Client.Scenes.Fight;

/// <summary>Whether it can be cancelled, and when the player must be asked.</summary>
public sealed partial class AbilityContext
{
    /// <summary>Once false, it stays false: what an effect is about to show can't be taken back.</summary>
    public bool GetIsCancelable(bool isCost)
    {
        var isSettled = IsMust || !isCost && (NeedChooseEffectBeforeCostPay || NextEffect?.IsPrivateAreaByEffect == true);
        if (isSettled) CanCancel = false;
        return CanCancel;
    }

    /// <summary>The first choice is shown even if it is forced: it is the player's chance to decline.</summary>
    public bool GetShouldPlusSelectOption(bool isCost) => IsAutomatic && GetIsCancelable(isCost) && !WasChosen;

    /// <summary>No other choice is put to the player, so a separate question must be.</summary>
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
