namespace Client.Scenes.Fight;

/// <summary>Moves the invocation of an ability on.</summary>
public sealed class CommandAbilityProgress : CommandBase
{
    public AbilityProgressId Progress;

    public CommandAbilityProgress() { }
    public CommandAbilityProgress(AbilityProgressId progress) => Progress = progress;

    public override CommandId Id => CommandId.AbilityProgress;

    protected override void Fields(IForm f) => f.Known("Progress", ref Progress);

    protected override void Execute(ModelFight model, FightContext context) => context.SetAbilityProgress(Progress);

    public override string ToString() => $"{base.ToString()}, next:{Progress}";
}
