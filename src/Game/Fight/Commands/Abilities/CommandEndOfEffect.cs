namespace Client.Scenes.Fight;

/// <summary>Counts an effect as resolved.</summary>
public sealed class CommandEndOfEffect : CommandBase
{
    public override CommandId Id => CommandId.EndOfEffect;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
