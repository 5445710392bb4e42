namespace Client.Scenes.Fight;

/// <summary>Takes the cards chosen for the next cost.</summary>
public sealed class CommandSetCostTarget : CommandBase
{
    public IssuerOfCommandData Data = new();

    public CommandSetCostTarget() { }
    public CommandSetCostTarget(IssuerOfCommandData data) => Data = data;
    public CommandSetCostTarget(UnitContext[] targets) : this(new IssuerOfCommandData(targets)) { }

    public override CommandId Id => CommandId.SetCostTaget;

    protected override void Fields(IForm f) => f.Record("Data", ref Data);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, Data:{Data}";
}
