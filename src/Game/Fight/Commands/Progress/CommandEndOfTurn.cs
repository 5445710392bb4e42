namespace Client.Scenes.Fight;

/// <summary>A mark that changes nothing and is never queued.</summary>
public sealed class CommandEndOfTurn : CommandBase
{
    public override CommandId Id => CommandId.EndOfTurn;
}
