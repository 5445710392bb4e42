namespace Client.Scenes.Fight;

/// <summary>Abilities that hold as long as their conditions do. Each time, all of them are revoked and applied again.</summary>
public sealed partial class AbilityManager
{
    /// <summary>Null while a loop over the cards is using it; another loop then makes a new list.</summary>
    private List<UnitContext>? _spare;

    public AbilityContext[] GetExistsContinuos(UnitContext unit, FightPhase phase) =>
        [.. AbilitiesOf(unit, AbilityType.Continuos).Where(ability => ability.MeetInvocatingArea && MeetRequirements_(ability))];

    /// <summary>Without animations.</summary>
    public void RedoContinuos(FightContext context, ModelFight? model)
    {
        foreach (var command in ContinuousCommands(context)) command.Redo(context, model);
        RemoveInvocatingAbility();
    }

    public IEnumerator SqSubStateResetContinuous(ModelFight model, FightContext context, StateStack state)
    {
        foreach (var command in ContinuousCommands(context)) yield return command.ExecuteCoroutine(model, context, state);
    }

    /// <summary>Each must be applied before the next is requested: an ability may depend on what those before it did.</summary>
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

    /// <summary>Never random: both clients must take the same cards.</summary>
    private static UnitContext[] FirstOf(CardSelectorBase selector) =>
        [.. selector.MaxCount > 0 ? selector.SelectableUnits.Take(selector.MaxCount) : selector.SelectableUnits];
}
