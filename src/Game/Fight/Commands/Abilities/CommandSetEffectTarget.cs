namespace Client.Scenes.Fight;

/// <summary>Takes the cards, then the circles, chosen for an effect.</summary>
public sealed class CommandSetEffectTarget : CommandBase
{
    public IssuerOfCommandData Data = new();

    public CommandSetEffectTarget() { }
    public CommandSetEffectTarget(IssuerOfCommandData data) => Data = data;
    public CommandSetEffectTarget(UnitContext[] targets) : this(new IssuerOfCommandData(targets)) { }
    public CommandSetEffectTarget(UnitContext[] targets, CircleId[] circleIds) : this(new IssuerOfCommandData(targets) { CircleIds = circleIds }) { }

    public override CommandId Id => CommandId.SetEffectTarget;

    protected override void Fields(IForm f) => f.Record("Data", ref Data);

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (InvokedAbility(context) is not { } ability || ability.GetShouldResolveAbilityEffect() is not { } effect) return;
        effect.SetCommandTarget(Data);
        context.SetAbilityProgress(effect.NeedChoiceCircleIds ? AbilityProgressId.Effect_SelectCircle : effect.NeedOptionSelect ? AbilityProgressId.Effect_SelectOption : PayOrResolve(ability));
    }

    public override string ToString() => $"{base.ToString()}, Data:{Data}";
}
