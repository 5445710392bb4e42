namespace Client.Scenes.Fight;

/// <summary>Moves a check timing on.</summary>
public sealed class CommandCheckProgress : CommandBase
{
    public CheckProgressId Progress;

    public CommandCheckProgress() { }
    public CommandCheckProgress(CheckProgressId progress) => Progress = progress;

    public override CommandId Id => CommandId.CheckProgress;

    protected override void Fields(IForm f) => f.Known("Progress", ref Progress);

    protected override void Execute(ModelFight model, FightContext context) => context.SetCheckProgress(Progress);

    public override string ToString() => $"{base.ToString()}, next:{Progress}";
}
