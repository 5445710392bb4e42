namespace Client.Scenes.Fight;

/// <summary>Shows who begins, and turns both lead units up.</summary>
public sealed class CommandStandUp : CommandBase
{
    public override CommandId Id => CommandId.StandUp;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
