namespace Client.Scenes.Fight;

/// <summary>Stores what a later effect counts or refers to.</summary>
public sealed class CommandSetRefParam : CommandBase
{
    public override CommandId Id => CommandId.SetRefParam;

    public override void Redo(IFightContext context, ModelFight? model)
    {
        if (InvokedAbility(context) is { } ability && ability.GetShouldResolveAbilityEffect() is { } effect)
            context.AbilityManager!.SetRef(effect.Execution, ability);
    }
}
