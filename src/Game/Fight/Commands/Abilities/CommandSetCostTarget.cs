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

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (InvokedAbility(context) is not { } ability) return;
        ability.OnCostTargetSelect(Data);
        context.SetAbilityProgress(!ability.IsAllSelectedCosts ? AbilityProgressId.Cost_SelectTarget : ability.NeedChooseEffectBeforeCostPay ? AbilityProgressId.Cost_Pay : AbilityProgressId.Effect_Start);
    }

    public override string ToString() => $"{base.ToString()}, Data:{Data}";
}
