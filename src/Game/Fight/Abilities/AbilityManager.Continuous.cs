namespace Client.Scenes.Fight;

/// <summary>Abilities that hold as long as their conditions do, and those that players activate.</summary>
public sealed partial class AbilityManager
{
    public AbilityContext[] GetActivatableAbilities(UnitContext unit) => NotBuilt.Answer<AbilityContext[]>([]);
    public bool HasActivatableAbility(UnitContext unit) => GetActivatableAbilities(unit).Length > 0;
    public AbilityContext[] GetExistsContinuos(UnitContext unit, FightPhase phase) => NotBuilt.Answer<AbilityContext[]>([]);

    /// <summary>Applies all of them anew, without a show.</summary>
    public void RedoContinuos(FightContext context, ModelFight? model)
    {
        context.TurnPlayer.ResetContinuous();
        context.NonTurnPlayer.ResetContinuous();
        NotBuilt.Answer();
    }

    public IEnumerator SqSubStateResetContinuous(ModelFight model, FightContext context, StateStack state)
    {
        RedoContinuos(context, model);
        yield break;
    }
}
