namespace Client.Scenes.Fight;

/// <summary>A step of a battle began.</summary>
public sealed class InductionBeginOfBattleStep : InductionBase
{
    public BattleStep BeginStep;

    public InductionBeginOfBattleStep() { }
    public InductionBeginOfBattleStep(BattleStep beginStep) => BeginStep = beginStep;

    public override InductionId Id => InductionId.BeginOfBattleStep;

    public override bool IsInducing(AbilityContext ability, IFightContext context) => NotBuilt.Answer(false);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("BeginStep", ref BeginStep);
    }
}
