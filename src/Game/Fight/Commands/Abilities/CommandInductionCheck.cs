namespace Client.Scenes.Fight;

/// <summary>Finds the automatic abilities that recent events trigger.</summary>
public sealed class CommandInductionCheck : CommandBase
{
    public override CommandId Id => CommandId.InductionCheck;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
