namespace Client.Scenes.Fight;

/// <summary>A mark that changes nothing and is never queued.</summary>
public sealed class CommandEndOfCheck : CommandBase
{
    public override CommandId Id => CommandId.EndOfCheck;
}
