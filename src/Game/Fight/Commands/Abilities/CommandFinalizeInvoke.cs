namespace Client.Scenes.Fight;

/// <summary>Ends an invocation, finished or cancelled.</summary>
public sealed class CommandFinalizeInvoke : CommandBase
{
    public override CommandId Id => CommandId.FinalizeInvoke;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
