namespace Client.Scenes.Fight.AI;

/// <summary>Tries an ability on a copy of the fight, but only its effects on power and critical. Its costs are chosen, not paid.</summary>
internal static class PowerTrial
{
    public static void Invoke(AbilityManager engine, AbilityContext ability, Func<ICardSelector?, UnitContext[]> pay)
    {
        var fight = engine.Context!;
        engine.SetUpInvocatingAbility(ability);
        foreach (var cost in ability.Costs) ability.OnCostTargetSelect(pay(CardSelectorManager.Create(cost, ability, fight)));
        for (var i = 0; i < ability.Effects.Length; i++)
        {
            if (i > 0) ability.OnResolveEffect();
            var effect = ability.Effects[i];
            if (effect.NeedUnitTarget) ability.SetEffectTargetsAtIndex(Strongest(CardSelectorManager.Create(effect, ability, fight)), i);
            if (!effect.IsPower || !engine.MeetCondition(effect.Condition, ability)) continue;
            foreach (var command in AbilityManager.CreateIssuer(effect, ability, fight)?.Issue() ?? []) command.Redo(fight, null);
        }
        engine.RemoveInvocatingAbility();
    }

    public static UnitContext[] Strongest(ICardSelector? selector) => Choose(selector, unit => unit.TotalPower);
    public static UnitContext[] Weakest(ICardSelector? selector) => Choose(selector, unit => -unit.TotalPower);

    private static UnitContext[] Choose(ICardSelector? selector, Func<UnitContext, int> score)
    {
        var units = selector?.SelectableUnits.OrderByDescending(score) ?? Enumerable.Empty<UnitContext>();
        return [.. selector?.MaxCount > 0 ? units.Take(selector.MaxCount) : units];
    }
}
