namespace Client.Scenes.Fight;

/// <summary>Applies the continuous abilities anew.</summary>
public sealed class CommandResetContinuous : CommandBase
{
    public override CommandId Id => CommandId.ResetContinuous;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
