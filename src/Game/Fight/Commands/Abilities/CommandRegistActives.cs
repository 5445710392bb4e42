namespace Client.Scenes.Fight;

/// <summary>Lines triggered abilities up for invocation.</summary>
public sealed class CommandRegistActives : CommandBase
{
    public override CommandId Id => CommandId.RegistActives;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
