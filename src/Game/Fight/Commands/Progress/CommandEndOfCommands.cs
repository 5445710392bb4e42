namespace Client.Scenes.Fight;

/// <summary>Id 0: a received buffer ends here.</summary>
public sealed class CommandEndOfCommands : CommandBase
{
    public override CommandId Id => CommandId.EOC;
}
