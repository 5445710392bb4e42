namespace Client.Scenes.Fight;

/// <summary>Moves the invocation of an ability on.</summary>
public sealed class CommandAbilityProgress : CommandBase
{
    public AbilityProgressId Progress;

    public CommandAbilityProgress() { }
    public CommandAbilityProgress(AbilityProgressId progress) => Progress = progress;

    public override CommandId Id => CommandId.AbilityProgress;

    protected override void Fields(IForm f) => f.Enum("Progress", ref Progress);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, next:{Progress}";
}
