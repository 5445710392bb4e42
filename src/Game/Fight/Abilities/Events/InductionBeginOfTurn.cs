namespace Client.Scenes.Fight;

/// <summary>A turn began.</summary>
public sealed class InductionBeginOfTurn : InductionBase
{
    public override InductionId Id => InductionId.BeginOfTurn;

    public override bool IsInducing(AbilityContext ability, IFightContext context) => NotBuilt.Answer(false);
}
