namespace Client.Scenes.Fight;

/// <summary>Counts an effect as resolved.</summary>
public sealed class CommandEndOfEffect : CommandBase
{
    public override CommandId Id => CommandId.EndOfEffect;

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (InvokedAbility(context) is not { } ability) return;
        ability.OnResolveEffect();
        context.SetAbilityProgress(ability.IsAllResolveEffects ? AbilityProgressId.Invoke_End : AbilityProgressId.Effect_Start);
    }
}
