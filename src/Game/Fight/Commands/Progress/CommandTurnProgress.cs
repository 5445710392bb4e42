namespace Client.Scenes.Fight;

/// <summary>Moves the turn on, and tells abilities what begins.</summary>
public sealed class CommandTurnProgress : CommandBase
{
    public TurnProgressId Progress;

    public CommandTurnProgress() { }
    public CommandTurnProgress(TurnProgressId progress) => Progress = progress;

    public override CommandId Id => CommandId.TurnProgress;

    protected override void Fields(IForm f) => f.Enum("Progress", ref Progress);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, next:{Progress}";
}
