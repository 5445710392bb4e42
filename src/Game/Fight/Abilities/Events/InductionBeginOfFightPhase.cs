namespace Client.Scenes.Fight;

/// <summary>A phase began.</summary>
public sealed class InductionBeginOfFightPhase : InductionBase
{
    public FightPhase BeginPhase;

    public InductionBeginOfFightPhase() { }
    public InductionBeginOfFightPhase(FightPhase beginPhase) => BeginPhase = beginPhase;

    public override InductionId Id => InductionId.BeginOfFightPhase;

    public override bool Answers(TriggerType type) => BeginPhase switch
    {
        FightPhase.Stand => type == TriggerType.BeginOfStandPhase,
        FightPhase.Draw => type == TriggerType.BeginOfDrawPhase,
        FightPhase.Ride => type == TriggerType.BeginOfRidePhase,
        FightPhase.Main => type == TriggerType.BeginOfMainPhase,
        FightPhase.End => type == TriggerType.BeginOfEndPhase,
        _ => false,
    };

    protected override bool Meets(AbilityContext ability, IFightContext context) => InTurn(ability);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("BeginPhase", ref BeginPhase);
    }
}
