namespace Client.Scenes.Fight;

/// <summary>Ends a check: no ability is waiting any more.</summary>
public sealed class CommandEndOfAutoAbilities : CommandBase
{
    public override CommandId Id => CommandId.EndOfAutoAbilities;

    protected override void Execute(ModelFight model, FightContext context)
    {
        context.AbilityManager?.ClearActives();
        context.AbilityManager?.ClearInducedList();
        context.AbilityManager?.ClearInduction();
        context.SetCheckProgress(CheckProgressId.None);
    }
}
