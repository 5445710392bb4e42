namespace Client.Scenes.Fight;

/// <summary>A turn ended.</summary>
public sealed class InductionEndOfTurn : InductionBase
{
    public override InductionId Id => InductionId.EndOfTurn;

    public override bool IsInducing(AbilityContext ability, IFightContext context) => NotBuilt.Answer(false);
}
