namespace Client.Scenes.Fight;

/// <summary>Ends what lasts for one battle.</summary>
public sealed class CommandDoCloseStep : CommandBase
{
    public override CommandId Id => CommandId.DoCloseStep;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
