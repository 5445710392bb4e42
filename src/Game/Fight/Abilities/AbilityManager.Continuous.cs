namespace Client.Scenes.Fight;

/// <summary>Abilities that hold as long as their conditions do. Each time, all of them are taken back and applied anew.</summary>
public sealed partial class AbilityManager
{
    /// <summary>Who is on his way through the cards has it; another one then takes a new list.</summary>
    private List<UnitContext>? _spare;

    public AbilityContext[] GetExistsContinuos(UnitContext unit, FightPhase phase) =>
        [.. AbilitiesOf(unit, AbilityType.Continuos).Where(ability => ability.MeetInvocatingArea && MeetRequirements_(ability))];

    /// <summary>Without a show.</summary>
    public void RedoContinuos(FightContext context, ModelFight? model)
    {
        foreach (var command in ContinuousCommands(context)) command.Redo(context, model);
        RemoveInvocatingAbility();
    }

    public IEnumerator SqSubStateResetContinuous(ModelFight model, FightContext context, StateStack state)
    {
        foreach (var command in ContinuousCommands(context)) yield return command.ExecuteCoroutine(model, context, state);
    }

    /// <summary>Each must be applied before the next is asked for: an ability may depend on what those before it did.</summary>
    private IEnumerable<ICommand> ContinuousCommands(FightContext context)
    {
        context.TurnPlayer.ResetContinuous();
        context.NonTurnPlayer.ResetContinuous();
        var units = _spare ?? new(100);
        _spare = null;
        context.GetSearchUnitsToList(units);
        foreach (var unit in units)
        {
            if (!HasAbilities(unit, AbilityType.Continuos)) continue;
            foreach (var ability in GetExistsContinuos(unit, context.FightPhase))
                foreach (var command in ContinuousCommands(ability)) yield return command;
        }
        _spare = units;
    }

    private IEnumerable<ICommand> ContinuousCommands(AbilityContext ability)
    {
        SetUpInvocatingAbility(ability);
        for (var i = 0; i < ability.Effects.Length; i++)
        {
            if (i > 0) ability.OnResolveEffect();
            var effect = ability.Effects[i];
            if (!MeetCondition(effect.Condition, ability)) continue;
            if (effect.NeedUnitTarget && CardSelectorManager.Create(effect, ability, Context!) is { } selector)
                ability.SetEffectTargetsAtIndex(FirstOf(selector), i);
            foreach (var command in CreateIssuer(effect, ability, Context!)?.Issue() ?? []) yield return command;
        }
    }

    /// <summary>Not by chance: both clients must take the same.</summary>
    private static UnitContext[] FirstOf(CardSelectorBase selector) =>
        [.. selector.MaxCount > 0 ? selector.SelectableUnits.Take(selector.MaxCount) : selector.SelectableUnits];
}
