namespace Client.Scenes.Fight;

/// <summary>Ends an invocation, finished or cancelled.</summary>
public sealed class CommandFinalizeInvoke : CommandBase
{
    public override CommandId Id => CommandId.FinalizeInvoke;

    protected override void Execute(ModelFight model, FightContext context)
    {
        model.HideAbilityInfo();
        context.ResetAbilityProgress();
        var (abilities, ability) = (context.AbilityManager, InvokedAbility(context));
        abilities?.ClearPoolCommands();
        abilities?.RemoveInvocatingAbility();
        if (ability == null) return;

        abilities!.RemoveForActives(ability);
        if (ability.ShouldUseExternalReference) abilities.RemoveRefValue(ability.OwnerId);
        if (ValidUnit(context, ability.OwnerId) is not { } owner) return;
        if (ability.IsTimedTrigger) owner.RemoveGivenAbility(ability.Id);
        if (ability.IsInvocation) owner.AbilityPlayer!.CollectedData.IncAbilityCounter(owner.Id);
    }
}
