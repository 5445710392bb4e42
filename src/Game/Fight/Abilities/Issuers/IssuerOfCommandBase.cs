namespace Client.Scenes.Fight;

public abstract class IssuerOfCommandBase : IIssuerOfCommand
{
    protected ExecutionContext Execution { get; private set; } = null!;
    protected AbilityContext Ability { get; private set; } = null!;
    protected IFightContext Context { get; private set; } = null!;
    protected bool IsCost { get; private set; }

    public void SetUp(ExecutionContext execution, AbilityContext ability, IFightContext context, bool isCost) => (Execution, Ability, Context, IsCost) = (execution, ability, context, isCost);

    public abstract ICommand[] Issue();
    public virtual ICommand[] Issue(ICommand[] prevs) => [.. prevs, .. Issue()];
}
