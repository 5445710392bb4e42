namespace Client.Scenes.Fight;

/// <summary>Turns a cost or an effect into commands.</summary>
public interface IIssuerOfCommand
{
    /// <summary>The given commands, followed by its own.</summary>
    ICommand[] Issue(ICommand[] prevs);
}
