namespace Client.Scenes.Fight;

/// <summary>Takes the option chosen for an effect.</summary>
public sealed class CommandSetEffectOption : CommandBase
{
    public int Option = -1;

    public CommandSetEffectOption() { }
    public CommandSetEffectOption(int option) => Option = option;

    public override CommandId Id => CommandId.SetEffectOption;

    protected override void Fields(IForm f) => f.Int("Option", ref Option);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, Option:{Option}";
}
