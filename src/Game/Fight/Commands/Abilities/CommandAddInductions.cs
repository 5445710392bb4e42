namespace Client.Scenes.Fight;

/// <summary>Informs abilities of events that no other command reports.</summary>
public sealed class CommandAddInductions : CommandBase
{
    public IInduction[] Inductions = [];

    public CommandAddInductions() { }
    public CommandAddInductions(IInduction[] inductions) => Inductions = inductions;

    public override CommandId Id => CommandId.AddInductions;

    protected override void Fields(IForm f) => f.Items("Inductions", ref Inductions, TriggeredContext.Induction);

    protected override void Execute(ModelFight model, FightContext context) => AddInductions(context, Inductions);

    public override string ToString() => $"{base.ToString()} Inductions";
}
