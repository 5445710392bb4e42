namespace Client.Scenes.Fight;

/// <summary>Ends a check: nothing waits any more.</summary>
public sealed class CommandEndOfAutoAbilities : CommandBase
{
    public override CommandId Id => CommandId.EndOfAutoAbilities;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
