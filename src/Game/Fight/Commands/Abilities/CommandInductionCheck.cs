namespace Client.Scenes.Fight;

/// <summary>Finds the automatic abilities that recent events trigger.</summary>
public sealed class CommandInductionCheck : CommandBase
{
    public override CommandId Id => CommandId.InductionCheck;

    protected override void Execute(ModelFight model, FightContext context)
    {
        context.AbilityManager?.InductionCheck(context);
        context.AbilityManager?.ClearInduction();
        context.SetCheckProgress(CheckProgressId.AutoAbility_Start);
    }
}
