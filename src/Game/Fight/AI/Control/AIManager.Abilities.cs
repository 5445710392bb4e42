namespace Client.Scenes.Fight.AI;

/// <summary>Runs the graphs of abilities. The returned result is empty until they have ended.</summary>
public sealed partial class AIManager
{
    public AIResult PushStateShouldInvokeAbilityAI(StateStack stack, AbilityContext ability, FightContext context) =>
        PushStateShouldInvokeAbilityAI(stack, ability, Copy(context));
    public AIResult PushStateShouldInvokeAbilityAI(StateStack stack, AbilityContext ability, AIFightContext context) =>
        PushStateAbilityAI(stack, ability, context, null, AbilityAIState.ShouldInvoke);

    /// <summary>Decides what the next effect takes.</summary>
    public AIResult PushStateAbilityTargetAI(StateStack stack, AbilityContext ability, FightContext context) =>
        PushStateAbilityTargetAI(stack, ability, Copy(context));
    public AIResult PushStateAbilityTargetAI(StateStack stack, AbilityContext ability, AIFightContext context) =>
        PushStateAbilityAI(stack, ability, context, CreateTargetContext(ability, context), (AbilityAIState)ability.ShouldResolveEffectIndex);

    /// <summary>Decides what the next cost takes.</summary>
    public AIResult PushCostAbilityTargetAI(StateStack stack, AbilityContext ability, FightContext context) =>
        PushCostAbilityTargetAI(stack, ability, Copy(context));
    public AIResult PushCostAbilityTargetAI(StateStack stack, AbilityContext ability, AIFightContext context) =>
        PushCostAbilityAI(stack, ability, context, CreateSelectContext(ability, context), (CostAIState)ability.ShouldSelectCostIndex);

    public AIResult PushStateAbilityAI(StateStack stack, AbilityContext ability, AIFightContext context, AITargetContext? target, AbilityAIState state) =>
        Push(stack, ability, context, target, (mind, known, result) => mind.PushStateAbilityAI(stack, known, result, state));

    public AIResult PushCostAbilityAI(StateStack stack, AbilityContext ability, AIFightContext context, AITargetContext? target, CostAIState state) =>
        Push(stack, ability, context, target, (mind, known, result) => mind.PushCostAbilityAI(stack, known, result, state));

    private static AIFightContext Copy(FightContext context) => new(context, null, context.InitiativeIndex);

    private static AITargetContext CreateTargetContext(AbilityContext ability, AIFightContext context)
    {
        var target = new AITargetContext();
        if (ability.GetShouldResolveAbilityEffect() is not { } effect) return target;
        if (effect.NeedUnitTarget) target.TargetUnits = Candidates(CardSelectorManager.Create(effect, ability, context));
        // The unit under attack may fall at once: paralysing another one lasts longer.
        if (context.TurnProgress is >= TurnProgressId.Battle_Start and <= TurnProgressId.Battle_End
            && effect.ExecutionType == ExecutionType.Paralyze && target.TargetUnits is { Count: > 1 } units)
            target.TargetUnits = [.. units.Where(unit => unit.UniqueId != context.AttackContext.DefenceId)];
        if (AbilityDefines.IsNeedCircleSelect(effect.ExecutionType))
            target.TargetCircles = [.. CircleSelectorManager.CreateSelector(effect.Execution, ability, ability.Master!)?.SelectableCircles ?? []];
        return target;
    }

    private static AITargetContext CreateSelectContext(AbilityContext ability, AIFightContext context) =>
        new() { TargetUnits = ability.GetShouldSelectTargetCost() is { } cost ? Candidates(CardSelectorManager.Create(cost, ability, context)) : null };

    private static List<UnitContext>? Candidates(ICardSelector? selector) => selector?.AppropriateTargets == true ? selector.SelectableUnits : null;

    private AIResult Push(
        StateStack stack, AbilityContext ability, AIFightContext context, AITargetContext? target, Action<AIAbilityController, AIContext, AIResult> begin)
    {
        var name = GameData.AbilityIdToAbilityAIAssetName(ability.Id);
        var (known, result) = (new AIContext(), new AIResult());
        known.Setup(context, ability, target);
        stack.Push(Run(name, RootAbilityAI, (AIAbilityController mind) => begin(mind, known, result)));
        if (!ObjectPool.ContainsPrefab(name)) stack.Push(LoadAbilityAI([name]));
        return result;
    }

    /// <summary>Borrows a copy of the template until what it pushes has ended.</summary>
    private IEnumerator Run<T>(string name, Transform? root, Action<T> begin) where T : AIController
    {
        if (!ObjectPool.ContainsPrefab(name)) name = DefaultAbilityAI;
        var mind = ObjectPool.NewObjectAsComponent<T>(name);
        if (mind == null) yield break;
        GameHelper.SetActive(mind, true);
        GameHelper.SetParentAndResetSRT(mind.Transform, root);
        mind.SetManager(this);
        begin(mind);
        yield return null;
        ObjectPool.DelObject(mind.Object, name);
        yield return null;
    }
}
