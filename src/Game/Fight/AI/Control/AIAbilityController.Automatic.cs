namespace Client.Scenes.Fight.AI;

/// <summary>Choices that no graph makes.</summary>
public sealed partial class AIAbilityController
{
    private AbilityContext Ability => Context.AbilityContext!;

    private void ResolveEffect()
    {
        if (Context.TargetContext is not { TargetUnits: not null } target || Ability.GetShouldResolveAbilityEffect() is not { } effect) return;
        var units = CardSelectorManager.Create(effect, Ability, Context.OriginalFightContext)?.AutoResolverFunc() ?? [];
        Result.CommandTargetContext = new(units);
        if (target.TargetCircles == null) return;
        effect.SetCommandTarget(units, null);
        ChooseCircles(effect.Execution);
    }

    private void ResolveCost()
    {
        if (Context.TargetContext is not { TargetUnits: not null } target || Ability.GetShouldSelectTargetCost() is not { } cost) return;
        var units = CardSelectorManager.Create(cost, Ability, Context.OriginalFightContext)?.AutoResolverFunc() ?? [];
        Result.CommandTargetContext = new(units);
        if (target.TargetCircles == null || cost.Execution.CircleIds.Length == 0) return;
        cost.SetIssuerData(units);
        ChooseCircles(cost.Execution);
    }

    /// <summary>
    /// A graph may name only the units to call; this picks their circles. Fighters go to the front and boosters behind another unit,
    /// but grade 0 leaves the circle behind the lead to something stronger. No unit is replaced while a circle is empty.
    /// </summary>
    private void PlaceCalled()
    {
        if (Context.TargetContext is not { TargetCircles: { } circles, TargetUnits: { } units } || Result.CommandTargetContext is not { CircleIds: [] } chosen)
            return;
        bool IsEmpty(CircleId circle) => Ability.Master!.GetFieldUnitAt(circle) == null;
        var free = circles.ToList();
        foreach (var called in chosen.UniqueIds.Select(id => units.Find(unit => unit.UniqueId == id)!).Take(circles.Count))
        {
            var best = free.OrderByDescending(IsEmpty)
                .ThenBy(circle => FightUtil.IsFrontCircle(circle) == called.HasBoostSkill)
                .ThenBy(circle => circle == CircleId.R3 && called.Grade == 0)
                .ThenBy(circle => called.HasBoostSkill && IsEmpty(FightUtil.SwapCircleId(circle))).First();
            chosen.CircleIds = [.. chosen.CircleIds, best];
            free.Remove(best);
        }
    }

    private void ChooseCircles(ExecutionContext execution)
    {
        if (CircleSelectorManager.CreateSelector(execution, Ability, Ability.Master!) is { } selector)
            Result.CommandTargetContext.CircleIds = selector.AutoResolverFunc();
    }
}
