namespace Client.Scenes.Fight;

/// <summary>What is done, and to which cards.</summary>
public sealed partial class ExecutionContext : IFormed
{
    public ExecutionType Type = ExecutionType.Default;
    public IssuerOfCommandData IssuerData = new();

    public void Fields(IForm f)
    {
        f.Enum("Type", ref Type);
        f.Record("IssuerData", ref IssuerData);
    }
}

/// <summary>What must hold.</summary>
public sealed partial class ConditionContext
{
    public ConditionType Type = ConditionType.Default;
}
