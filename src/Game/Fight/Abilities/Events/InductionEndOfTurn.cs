namespace Client.Scenes.Fight;

/// <summary>A turn ended.</summary>
public sealed class InductionEndOfTurn : InductionBase
{
    public override InductionId Id => InductionId.EndOfTurn;

    public override bool Answers(TriggerType type) => type == TriggerType.EndOfTurn;

    protected override bool Meets(AbilityContext ability, IFightContext context) => InTurn(ability);
}
