namespace Client.Scenes.Fight;

/// <summary>A battle ended.</summary>
public sealed class InductionEndOfBattle : InductionBase
{
    public override InductionId Id => InductionId.EndOfBattle;

    public override bool Answers(TriggerType type) => type == TriggerType.EndOfBattle;

    protected override bool Meets(AbilityContext ability, IFightContext context) => InTurn(ability);
}
