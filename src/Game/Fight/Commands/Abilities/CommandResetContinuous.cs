namespace Client.Scenes.Fight;

/// <summary>Applies the continuous abilities again.</summary>
public sealed class CommandResetContinuous : CommandBase
{
    public override CommandId Id => CommandId.ResetContinuous;

    protected override void Execute(ModelFight model, FightContext context) => context.AbilityManager?.RedoContinuos(context, model);
}
