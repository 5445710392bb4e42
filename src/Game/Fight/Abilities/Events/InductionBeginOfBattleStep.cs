namespace Client.Scenes.Fight;

/// <summary>A step of a battle began.</summary>
public sealed class InductionBeginOfBattleStep : InductionBase
{
    public BattleStep BeginStep;

    public InductionBeginOfBattleStep() { }
    public InductionBeginOfBattleStep(BattleStep beginStep) => BeginStep = beginStep;

    public override InductionId Id => InductionId.BeginOfBattleStep;

    public override bool Answers(TriggerType type) => BeginStep switch
    {
        BattleStep.Start => type == TriggerType.BeginOfStartStep,
        BattleStep.Attack => type == TriggerType.BeginOfAttackStep,
        BattleStep.Drive => type == TriggerType.BeginOfDriveStep,
        BattleStep.Damage => type == TriggerType.BeginOfDamageStep,
        BattleStep.Close => type == TriggerType.BeginOfCloseStep,
        _ => false,
    };

    protected override bool Meets(AbilityContext ability, IFightContext context) => InTurn(ability);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("BeginStep", ref BeginStep);
    }
}
