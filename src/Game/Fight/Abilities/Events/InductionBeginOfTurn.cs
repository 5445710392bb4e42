namespace Client.Scenes.Fight;

/// <summary>A turn began.</summary>
public sealed class InductionBeginOfTurn : InductionBase
{
    public override InductionId Id => InductionId.BeginOfTurn;

    public override bool Answers(TriggerType type) => type == TriggerType.BeginOfTurn;

    protected override bool Meets(AbilityContext ability, IFightContext context) => InTurn(ability);
}
