namespace Client.Scenes.Fight;

/// <summary>A phase began.</summary>
public sealed class InductionBeginOfFightPhase : InductionBase
{
    public FightPhase BeginPhase;

    public InductionBeginOfFightPhase() { }
    public InductionBeginOfFightPhase(FightPhase beginPhase) => BeginPhase = beginPhase;

    public override InductionId Id => InductionId.BeginOfFightPhase;

    public override bool IsInducing(AbilityContext ability, IFightContext context) => NotBuilt.Answer(false);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("BeginPhase", ref BeginPhase);
    }
}
