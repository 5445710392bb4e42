namespace Client.Scenes.Fight;

/// <summary>Lines triggered abilities up for invocation.</summary>
public sealed class CommandRegistActives : CommandBase
{
    public override CommandId Id => CommandId.RegistActives;

    protected override void Execute(ModelFight model, FightContext context)
    {
        context.AbilityManager?.RegistActiveList();
        context.SetCheckProgress(context.AbilityManager?.HasActive == true ? CheckProgressId.AutoAbility_Invoke_TpFAuto : CheckProgressId.AutoAbility_End);
    }
}
