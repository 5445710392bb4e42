namespace Client.Scenes.Fight;

/// <summary>Moves a check timing on.</summary>
public sealed class CommandCheckProgress : CommandBase
{
    public CheckProgressId Progress;

    public CommandCheckProgress() { }
    public CommandCheckProgress(CheckProgressId progress) => Progress = progress;

    public override CommandId Id => CommandId.CheckProgress;

    protected override void Fields(IForm f) => f.Enum("Progress", ref Progress);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, next:{Progress}";
}
