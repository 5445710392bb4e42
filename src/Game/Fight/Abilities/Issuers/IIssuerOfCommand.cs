namespace Client.Scenes.Fight;

/// <summary>Turns one cost or one effect into commands. Everything has been chosen already; it only builds them.</summary>
public interface IIssuerOfCommand
{
    void SetUp(ExecutionContext execution, AbilityContext ability, IFightContext context, bool isCost);
    /// <summary>Empty when there is nothing to do.</summary>
    ICommand[] Issue();
    /// <summary>The given commands, followed by its own.</summary>
    ICommand[] Issue(ICommand[] prevs);
}
