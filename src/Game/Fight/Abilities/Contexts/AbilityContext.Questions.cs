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

    /// <summary>
    /// It happens anyway, asks nothing, and another of its kind couldn't tell whether it has happened yet: units get stronger, a card is drawn,
    /// damage is restored. Among such abilities the order changes nothing.
    /// </summary>
    public bool IsUnnoticed(FightContext context) =>
        IsMust && !ExistsCost && !Array.Exists(Requirements, Notices) && Array.TrueForAll(Effects, effect =>
            (effect.IsPower || effect.ExecutionType is ExecutionType.Draw or ExecutionType.CounterCharge
                || effect.ExecutionType == ExecutionType.SoulCharge && IsDeckUnseen(context))
            && effect.ExecutionType is not (ExecutionType.RefTargetBPower or ExecutionType.RefDrawCount) && effect.TargetType is not (TargetType.FromHand or TargetType.FromDamageZone)
            && !Notices(effect.Condition) && CardSelectorManager.Create(effect, this, context) is not { ShouldSkipUI: false });

    /// <summary>In the first lead phases nobody has looked into his deck yet: drawing before storing or after it makes no difference.</summary>
    private static bool IsDeckUnseen(FightContext context) => context.TurnCount <= 2 && context.FightPhase == FightPhase.Ride;

    /// <summary>The same, for the unit itself, its lead, or who stands before or behind it: whatever else may happen first, it is as good now.</summary>
    public bool IsAsGoodNow(FightContext context) =>
        IsUnnoticed(context)
        && Array.TrueForAll(Effects, effect => effect.ExecutionType is ExecutionType.AddPower or ExecutionType.AddCritical && IsFixed(effect.Target));

    private static bool IsFixed(TargetContext target) =>
        target.Type is TargetType.OneSelf or TargetType.Spearhead
        || Array.Exists(target.CardFilters, filter => filter.Type is CardFilterType.FronSelf or CardFilterType.BackSelf);

    /// <summary>It looks at power, at hands, or at which damage is spent.</summary>
    private static bool Notices(ConditionContext condition) =>
        condition.Type is ConditionType.BeforeAttackPower or ConditionType.BattlePowerCompToDefence or ConditionType.HandCount or ConditionType.HandCountCompToOppo
        || Array.Exists(condition.CardFilters, filter => filter.Type is CardFilterType.FaceUp or CardFilterType.FaceDown);

    public bool ShouldEffectSkipSelectUI(FightContext context) =>
        NextEffect is { } effect && (!effect.NeedUnitTarget || (CardSelectorManager.Create(effect, this, context)?.ShouldSkipUI ?? true));

    private AbilityEffectContext? NextEffect => EffectAt(ShouldResolveEffectIndex);
}
