namespace Client.Scenes.Fight;

/// <summary>A battle ended.</summary>
public sealed class InductionEndOfBattle : InductionBase
{
    public override InductionId Id => InductionId.EndOfBattle;

    public override bool IsInducing(AbilityContext ability, IFightContext context) => NotBuilt.Answer(false);
}
