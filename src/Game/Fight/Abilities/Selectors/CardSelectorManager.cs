namespace Client.Scenes.Fight;

/// <summary>Finds the selector for a kind of target.</summary>
public static class CardSelectorManager
{
    internal static readonly Dictionary<TargetType, Func<CardSelectorBase>> TypeOf = new()
    {
        [TargetType.Cards] = () => new CardSelector(ZoneId.None, player => player.Units),
        [TargetType.FromLibrary] = () => new CardSelectorSemiAutoBase(ZoneId.Library, player => player.LibraryUnits),
        [TargetType.FromLibraryTop] = () => new LibraryTopCardSelector(),
        [TargetType.FromHand] = () => new HandCardSelector(),
        [TargetType.FromSoul] = () => new CardSelectorSemiAutoBase(ZoneId.Soul, player => player.SoulUnits),
        [TargetType.SoulBlast] = () => new SoulBlastSelector(),
        [TargetType.FromDamageZone] = () => new CardSelector(ZoneId.Damage, player => player.DamagedUnits),
        [TargetType.CounterBlast] = () => new CounterBlastCardSelector(),
        [TargetType.CounterCharge] = () => new CounterChargeCardSelector(),
        [TargetType.Heal] = () => new HealCardSelector(),
        [TargetType.FromTriggerZone] = () => new TriggerCardSelector(),
        [TargetType.FromDropZone] = () => new CardSelectorSemiAutoBase(ZoneId.Drop, player => player.DropUnits),
        [TargetType.BindBySelfAbility] = () => new BindCardBySelfAbilitySelector(),
        [TargetType.OutSideCard] = () => new OutSideCardSelector(),
        [TargetType.FromDisplay] = () => new CardSelectorSemiAutoBase(ZoneId.None, player => player.DisplayingUnits),
        [TargetType.FromDisplayLestRef] = () => new DisplayingLestRefCardSelector(),
        [TargetType.OneSelf] = () => new OneSelfSelector(),
        [TargetType.Unit] = () => new UnitSelector(),
        [TargetType.UnitToRearPref] = () => new UnitSelectorByRearPreferred(),
        [TargetType.Rearguard] = () => new UnitSelector(unit => unit.IsRearguard),
        [TargetType.Spearhead] = () => new SpearheadSelector(),
        [TargetType.RefCards] = () => new ReferenceCardSelector(),
        [TargetType.FromCostTarget] = () => new KnownSelector((ability, index) => ability.Costs.ElementAtOrDefault(index)?.Execution.UniqueIds),
        [TargetType.FromExecutionTarget] = () => new KnownSelector((ability, index) => ability.Effects.ElementAtOrDefault(index)?.Execution.UniqueIds),
    };

    /// <summary>Null for targets that can't be chosen.</summary>
    public static CardSelectorBase? Create(AbilityContext.CostContext cost, AbilityContext ability, IFightContext context) =>
        Create(cost.Target, cost.Execution, ability, context, isCost: true);
    public static CardSelectorBase? Create(AbilityEffectContext effect, AbilityContext ability, IFightContext context) =>
        Create(effect.Target, effect.Execution, ability, context, isCost: false);

    internal static CardSelectorBase? Create(TargetContext target, ExecutionContext execution, AbilityContext ability, IFightContext context, bool isCost)
    {
        if (!TypeOf.TryGetValue(target.Type, out var make)) return null;
        var selector = make();
        selector.Setup(target, execution, ability, context, isCost);
        return selector;
    }
}
