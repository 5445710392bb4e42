namespace Client.Scenes.Fight;

/// <summary>Takes the next effect and finds out what must be chosen for it.</summary>
public sealed class CommandStartOfEffect : CommandBase
{
    public override CommandId Id => CommandId.StartOfEffect;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
